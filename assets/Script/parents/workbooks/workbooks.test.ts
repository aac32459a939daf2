import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { workbookRows } from '#curriculum/packaged/workbooks';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { CfgBookPrints } from '../../data/config/configs.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { DomainMgr } from '../../net/transport/DomainMgr.ts';
import { loadPopups, Parent } from '../../user/settings/testing/parent.ts';
import type { PageBookPrint } from './PageBookPrint.ts';
import type { PageLoadingPDF } from './PageLoadingPDF.ts';

let parent: Parent;
let toasts: string[];
let systemVersion = 34;

const removeFolder = vi.fn();

beforeAll(async () => {
  await loadPopups(
    PopupResPath.PageBookPrint,
    PopupResPath.BookPrintChapterPopup,
    PopupResPath.PageLoadingPDF,
    PopupResPath.Dialog,
  );
  for (const row of workbookRows()) CfgBookPrints[row.id] = { ...row };
  services.appFolder = { path: '/app/', removeFolder };
});
beforeEach(() => {
  parent = new Parent({
    'base.GameBaseHandler/getDeviceInfo': () => ({ deviceSystemVersionCode: systemVersion }),
  });
  toasts = [];
  vi.spyOn(ToastManager.Instance, 'showToast').mockImplementation(async (text) => void toasts.push(text));
});

const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);
const openPage = () => parent.open<PageBookPrint>(PopupResPath.PageBookPrint, 'PageBookPrint');

describe('the workbooks', () => {
  const firstTitle = (page: PageBookPrint) => page.listBottomKnowledge.itemAt(0)!.getChildByName('Title')!;
  const textOf = (node: { getComponent(type: string): unknown }) =>
    (node.getComponent('Label') as { text: string }).text;

  it('open where the parent last chose to be', async () => {
    const page = await openPage();
    expect([
      page.btnChooseGrade.text,
      page.listHorizontalChapter.itemCount,
      page.listBottomKnowledge.itemCount,
    ]).toEqual(['幼儿园上', 2, 5]);
    expect(removeFolder).toHaveBeenCalledWith('pdfCache/');
    await parent.stage.tap('btnChooseGrade');
    await parent.stage.advance(0.5);
    const grades = page.gradeContainer.children;
    await parent.stage.tap(grades[4]!);
    expect(toasts).toEqual(['该年级暂未开放']);
    await parent.stage.tap(grades[1]!);
    await parent.stage.tap(page.termContainer.children[1]!);
    expect(page.btnChooseGrade.text).toBe('幼儿园上');
    await parent.stage.tap('Confirm');
    await parent.stage.advance(0.6);
    expect([page.btnChooseGrade.text, page.listHorizontalChapter.itemCount, page.topPopup.active]).toEqual([
      '一年级下',
      6,
      false,
    ]);
    expect(LocalDataManager.Instance.getSingleValue('BookPrintLastChoose')).toBe('1-2');
    page.close();
    expect((await openPage()).btnChooseGrade.text).toBe('一年级下');
  });

  it('change their chapter once by the list of all', async () => {
    const page = await openPage();
    await parent.stage.tap('SwitchChapter');
    await parent.stage.advance(0.7);
    const rows = () => parent.stage.find('BookPrintChapterPopup/fit/Body/Panel/List/view/content').children;
    expect(rows()).toHaveLength(2);
    await parent.stage.tap(rows()[1]!);
    await parent.stage.tap(rows()[0]!);
    expect([page.currentChapterId, textOf(firstTitle(page))]).toEqual([2, '分开数一数']);
    await parent.stage.advance(0.3);
    expect(isOpen('BookPrintChapterPopup')).toBe(false);
  });

  it.each([
    [23, '提示：该功能不支持安卓7.0以下的系统使用', false],
    [24, undefined, true],
  ])('on Android of API level %i', async (version, told, opens) => {
    systemVersion = version;
    vi.spyOn(ApiServiceManager, 'download').mockImplementation(() => {});
    await openPage();
    await parent.stage.tap('Preview');
    await parent.stage.advance(0.7);
    expect([isOpen('PageLoadingPDF'), isOpen('Dialog')]).toEqual([opens, !!told]);
  });
});

describe('a download', () => {
  const own = 'https://books.example/g1/G1-1-1-1.pdf';
  type Download = Parameters<typeof ApiServiceManager.download>;
  let asked: Download[];

  const start = async () => {
    asked = [];
    vi.spyOn(ApiServiceManager, 'download').mockImplementation((...call) => void asked.push(call));
    const popup = await parent.open<PageLoadingPDF>(PopupResPath.PageLoadingPDF, 'PageLoadingPDF');
    await popup.updateData({ ...CfgBookPrints[1]!, pdfUrl: own });
    return popup;
  };
  const fail = async (realUrl?: string) => {
    asked.at(-1)![4](realUrl ? { url: asked.at(-1)![0], realUrl } : undefined);
    await parent.stage.advance(0.2);
  };

  it('shows how far it is, and gives the sheet to the viewer', async () => {
    const preview = vi.spyOn(ApiServiceManager, 'previewPDF').mockResolvedValue();
    const popup = await start();
    asked[0]![2](0.456);
    await parent.stage.advance(0.2);
    expect([popup.labelProgress.text, asked[0]![1]]).toEqual(['46%', '/app/pdfCache/G1-1-1-1.pdf']);
    asked[0]![3](asked[0]![1], { url: own });
    await parent.stage.advance(0.2);
    expect([toasts, preview.mock.calls[0]![0], isOpen('PageLoadingPDF')]).toEqual([
      ['下载成功'],
      '/app/pdfCache/G1-1-1-1.pdf',
      false,
    ]);
    preview.mock.calls[0]![2]!({ code: 404 });
    expect(toasts[1]).toMatch('打不开');
  });

  it('goes to other domains six times at most', async () => {
    await start();
    await fail(own);
    expect([asked.length, toasts, isOpen('PageLoadingPDF')]).toEqual([1, ['下载失败'], false]);
    await start();
    for (let i = 0; i < 7; i++) await fail(`https://mirror${i}.example/G1-1-1-1.pdf`);
    expect([asked.length, toasts.length]).toEqual([7, 2]);
  });

  it('comes back from a domain that once helped and helps no more', async () => {
    DomainMgr.Instance.setAccessibleDomain('books.example', 'mirror.example');
    await start();
    expect(asked[0]![0]).toBe('https://mirror.example/g1/G1-1-1-1.pdf');
    await fail('https://mirror.example/g1/G1-1-1-1.pdf');
    expect(asked[1]![0]).toBe(own);
    await fail(own);
    await start();
    expect(asked[0]![0]).toBe(own);
  });

  it('can be given up after three seconds, and then shows nothing more', async () => {
    const cancel = vi.spyOn(ApiServiceManager, 'cancelAllDownload').mockImplementation(() => {});
    const popup = await start();
    expect(popup.btnClose.active).toBe(false);
    await parent.stage.advance(3);
    await parent.stage.tap('btnClose');
    await fail();
    expect([cancel.mock.calls.length, toasts, isOpen('PageLoadingPDF')]).toEqual([1, [], false]);
  });
});
