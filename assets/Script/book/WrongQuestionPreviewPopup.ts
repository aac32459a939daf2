import { Align, Button, type ClickEvent, frame, Label, type Prefab, type ScrollView } from '#engine';
import { PopupBaseView } from '../app/popups/PopupBaseView.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import type { Topic } from '../data/questions/Topic.ts';
import { CommonTools } from '../data/tools/CommonTools.ts';
import { tumi } from '../net/tumi.ts';
import { byForm } from './shelves.ts';
import { WrongQuestionPreviewListController } from './WrongQuestionPreviewListController.ts';
import { WrongQuestionSetDataManager } from './WrongQuestionSetDataManager.ts';

const TEXT = { on: '#23BDEB', off: '#72D0ED' };
/** Questions are there so far before they come into sight. */
const AHEAD = 400;

/** Solved questions of one knowledge point, to be looked at page by page. */
export class WrongQuestionPreviewPopup extends PopupBaseView {
  ListPrefabItem!: Prefab;
  ShowMaxTopicNum = 10;
  scrollView!: ScrollView;

  _currentTopicList: Topic[][] = [];
  _currentIndex = 0;

  /** Of the page, from top to bottom, and those that are still to be built. */
  private rows: WrongQuestionPreviewListController[] = [];
  private waiting: WrongQuestionPreviewListController[] = [];
  private isBuilding = false;
  /** Until then further taps count for nothing. */
  private openAt = 0;

  protected override onLoad(): void {
    super.onLoad();
    track('$AppViewScreen', '页面浏览');
    const { currentPreviewListConfigItem: row } = WrongQuestionSetDataManager.Instance;
    this.SetText('TopBar/Title', row?.tpoicName ?? '');
    this.fillPages();
    this.node.on('size-changed', this.fit, this);
  }

  /** Cards have another shape on a tablet, and fewer of them make a page. */
  private fit(): void {
    if (this.ShowMaxTopicNum === pageSize()) return;
    const first = this._currentIndex * this.ShowMaxTopicNum;
    this._currentIndex = Math.floor(first / pageSize());
    this.fillPages();
  }

  private fillPages(): void {
    const { currentPreviewListConfigItem: row, form2TypeData } = WrongQuestionSetDataManager.Instance;
    this.ShowMaxTopicNum = pageSize();
    const topics = byForm(row?.topicList ?? [], form2TypeData);
    this._currentTopicList = this.splitTopicArray(topics, this.ShowMaxTopicNum);
    this.GetGameObject('Bottom')!.active = this._currentTopicList.length > 1;
    if (this._currentTopicList.length < 2) this.leaveNoRoomBelow();
    this.refreshTopicList();
  }

  /** Only what is near is drawn, and what isn't there yet is built one after another. */
  protected override update(): void {
    for (const row of this.rows) row.topicContainer.shown = this.isNear(row);
    const [next] = this.waiting;
    if (!next || this.isBuilding || !this.isNear(next)) return;
    this.waiting.shift();
    this.isBuilding = true;
    void next.show().then(() => {
      this.isBuilding = false;
    });
  }

  private isNear({ node }: WrongQuestionPreviewListController): boolean {
    const { view, content, offset } = this.scrollView;
    const { y, height } = node.boxInParent;
    const top = content.box.y + content.box.height - (y + height) - offset.y;
    return top < view.height + AHEAD && top + height > -AHEAD;
  }

  splitTopicArray(topics: readonly Topic[], size: number): Topic[][] {
    const pages = Math.ceil(topics.length / size);
    return Array.from({ length: pages }, (_, page) => topics.slice(page * size, (page + 1) * size));
  }

  refreshTopicList(): void {
    const { _currentIndex: page, _currentTopicList: pages, scrollView } = this;
    this.enable('BeforePage', page > 0);
    this.enable('NextPage', page === 0 || page < pages.length - 1);
    scrollView.stopScrolling();
    for (const row of [...scrollView.content.children]) row.destroy();
    this.rows = (pages[page] ?? []).map((topic, i) => {
      const node = scrollView.content.addChild(this.ListPrefabItem.instantiate());
      const row = node.getComponent(WrongQuestionPreviewListController)!;
      row.initTopicData(topic, i + 1, this.resLoader);
      return row;
    });
    this.waiting = [...this.rows];
    scrollView.scrollToTop(0.1);
  }

  override onBtnClicked({ target }: ClickEvent): void {
    void AudioController.Instance.playCommonEffect();
    if (frame.time < this.openAt) return;
    this.openAt = frame.time + 1;
    if (target.name === 'BackBtn') this.close();
    else if (target.name === 'NextPage') this.turn(1, '点击“下一页”');
    else if (target.name === 'BeforePage') this.turn(-1, '点击“上一页”');
  }

  private turn(step: number, state: string): void {
    const page = this._currentIndex + step;
    if (!this._currentTopicList[page]) return;
    track('$AppClick', state);
    this._currentIndex = page;
    this.refreshTopicList();
  }

  private enable(name: string, isEnabled: boolean): void {
    const node = this.GetGameObject(name)!;
    node.getComponent(Button)!.interactable = isEnabled;
    node.getChildByName('Content')!.getComponent(Label)!.color = isEnabled ? TEXT.on : TEXT.off;
  }

  private leaveNoRoomBelow(): void {
    const center = this.GetGameObject('Center')!;
    center.getComponent(Align)!.bottom = 0;
    for (const align of center.getComponentsInChildren(Align)) align.updateAlignment();
  }
}

const pageSize = () => (CommonTools.Instance.getIsPad() ? 5 : 10);

const track = (event: string, custom_state: string) =>
  tumi.sensors.trackEvent(event, {
    $screen_name: '知识点内错题展示页',
    $element_name: '错题集',
    custom_state,
  });
