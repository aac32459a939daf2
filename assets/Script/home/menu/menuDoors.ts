import type { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import type { Travel } from '../../data/Travel.ts';
import { homePage } from '../map/homePage.ts';

/** What a button of the menu leads to. */
export interface MenuDoor {
  /** What analytics call it. */
  element: string;
  /** The popup that the game needs for it. */
  page: string;
  /** A guest is asked to log in first. */
  needsAccount?: boolean;
  /** Opens by itself once the guest has logged in. */
  waitsForLogin?: boolean;
  /** The app around the game shows what is behind it; the web build has none that could. */
  needsApp?: boolean;
  open(): void;
}

interface VideoList extends PopupBaseView {
  SetReferrer(referrer: string): void;
}

interface Navigation extends PopupBaseView {
  updateUIData(travel: Travel): void;
}

const { TeachingVideoList, WrongQuestionSetLisPopup, PageBookPrint, ScanView, UnitChiocePopup } =
  PopupResPath;

const popups = PopupManager.Instance;

/** By the names of the buttons. */
export const menuDoors: Readonly<Record<string, MenuDoor>> = {
  KonwledgeVideo: {
    element: '知识点讲解',
    page: TeachingVideoList,
    needsAccount: true,
    needsApp: true,
    open: () =>
      popups.Popup<VideoList>(TeachingVideoList, 'TeachingVideoList', (list) =>
        list?.SetReferrer('主页入口'),
      ),
  },
  WrongQuestionSet: {
    element: '错题本',
    page: WrongQuestionSetLisPopup,
    needsAccount: true,
    open: () => popups.Popup(WrongQuestionSetLisPopup, 'WrongQuestionSetListPopup'),
  },
  BookPrint: {
    element: '口算册',
    page: PageBookPrint,
    needsAccount: true,
    waitsForLogin: true,
    needsApp: true,
    open: () => popups.Popup(PageBookPrint, 'PageBookPrint'),
  },
  Photograph: {
    element: '拍照判题',
    page: ScanView,
    needsAccount: true,
    needsApp: true,
    open: () => services.openPhotograph(),
  },
  KnowledgeBtn: {
    element: '知识点导航',
    page: UnitChiocePopup,
    open: () => {
      const travel = homePage()?.getCurrentTravel();
      if (travel)
        popups.Popup<Navigation>(UnitChiocePopup, 'UnitChiocePopup', (popup) => popup?.updateUIData(travel));
    },
  },
};
