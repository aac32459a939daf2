import type { Button, ClickEvent, Node, PageView, Prefab, ScrollView } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { GradeType } from '../../data/grades.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { tumi } from '../../net/tumi.ts';
import { homePage } from '../map/homePage.ts';
import { ListKnowlegeItem } from './ListKnowlegeItem.ts';
import { UnitItemNew } from './UnitItemNew.ts';

const SCREEN = '知识点导航弹窗';
/** Of a row, with the gap below it. */
const ROW_HEIGHT = 100;
/** Rows that are seen without scrolling. */
const ROWS_IN_VIEW = 5;
/** Of the panel around them. */
const FRAME = 330;

const ascending = (ids: Iterable<number>) => [...ids].sort((a, b) => a - b);

/** Leads to any knowledge point of the grade on the map: its units are pages, with a list below. */
export class UnitChiocePopup extends PopupBaseView {
  UnitItemPrefab!: Prefab;
  KnowledgePrefab!: Prefab;
  bg!: Node;
  pageView!: PageView;
  scrollView!: ScrollView;
  list!: Node;
  leftBtn!: Button;
  rightBtn!: Button;

  protected override onLoad(): void {
    super.onLoad();
    this.pageView.node.on('page-turned', this.onPageChangeCallBack, this);
  }

  updateUIData(travel: Travel): void {
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN });
    const { gradeType, gradeId, unitId } = travel;
    const grade = gradeType === GradeType.preSchool ? 0 : gradeId;
    const units = PVETopicDataManager.Instance.getUnitByGrade(grade);
    if (!units) {
      const place = ['gradeType: ', gradeType, ', gradeId: ', gradeId, ', unitId: ', unitId];
      QZLog.error(LOG_TAG.UnitChiocePopup, 'updateUIData()->unitMap is null!', ...place);
      return;
    }
    const ids = ascending(units.keys());
    this.pageView.removeAllPages();
    for (const id of ids) {
      const page = this.UnitItemPrefab.instantiate();
      this.pageView.addPage(page);
      const showList = (unit: number) => this.RefreshKnowledgeList(grade, unit, travel);
      page.getComponent(UnitItemNew)!.updateUI(id, units.get(id)!.unitName, showList);
    }
    this.scheduleOnce(() => {
      this.pageView.scrollToPage(Math.max(0, ids.indexOf(unitId)), 0);
      this.RefreshKnowledgeList(grade, unitId, travel);
    });
  }

  RefreshKnowledgeList(grade: number, unitId: number, { knowledgePointId }: Travel): void {
    const points = PVETopicDataManager.Instance.getKnwoledgeList(grade, unitId) ?? new Map();
    for (const row of [...this.list.children]) row.destroy();
    const ids = ascending(points.keys());
    ids.forEach((id, i) => {
      const row = this.list.addChild(this.KnowledgePrefab.instantiate()).getComponent(ListKnowlegeItem)!;
      const { knowledgePointName, idx } = points.get(id)!;
      row.updateUI(i + 1, id === knowledgePointId, id, knowledgePointName, () => this.choose(idx));
    });
    this.bg.height = FRAME + Math.min(ids.length, ROWS_IN_VIEW) * ROW_HEIGHT;
    this.scrollView.scrollToTop();
    const chosen = ids.indexOf(knowledgePointId);
    if (chosen >= ROWS_IN_VIEW) this.scheduleOnce(() => this.scrollView.scrollTo({ y: chosen * ROW_HEIGHT }));
  }

  override onBtnClicked({ target }: ClickEvent, _data: string): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    if (target.name === 'Btn_Close') this.close();
    else if (target.name === 'LeftBtn') this.turn('左切换按钮', this.pageBefore);
    else if (target.name === 'RightBtn') this.turn('右切换按钮', this.pageNext);
  }

  pageNext(): void {
    this.turnTo(this.pageView.currentPage + 1);
  }

  pageBefore(): void {
    this.turnTo(this.pageView.currentPage - 1);
  }

  onPageChangeCallBack(): void {
    const { pages, currentPage } = this.pageView;
    this.leftBtn.interactable = currentPage > 0;
    this.rightBtn.interactable = currentPage < pages.length - 1;
    pages[currentPage]?.getComponent(UnitItemNew)?.refreshBtn2();
  }

  private turn(element: string, act: () => void): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: element });
    act.call(this);
  }

  private turnTo(page: number): void {
    if (!this.pageView.pages[page]) return;
    this.pageView.scrollToPage(page);
    this.onPageChangeCallBack();
  }

  /** The map moves to the knowledge point's first travel. */
  private choose(travelIdx: number): void {
    const page = homePage();
    const layer = page?.travelIdxToLayerMap.get(travelIdx);
    if (page && layer) {
      page.forceFocusToLayer(layer);
      page.forceFocusKnowlodgeLayer(layer);
    }
    this.close();
  }
}
