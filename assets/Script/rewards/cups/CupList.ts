/*
 * Fetches the child's cups once, groups them by grade and shows one grade at a time on shelves of
 * two. The answer fills the groups first, then one tab is made or reused for each group, and the
 * shelves are filled for the grade to begin with. A tap on a tab goes from its node to its grade
 * key and from there to the cups. Shelf rows move between the list and a store of spare ones, so
 * changing tabs creates new rows only when the store is empty.
 */
import { copyNode, type Node, type Prefab, type ScrollView, Sprite, Toggle } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { fillScreen } from '../../app/widgets/fillScreen.ts';
import { getGrade, getGradeKey } from '../../data/grades.ts';
import { Utils } from '../../data/tools/Utils.ts';
import { type Cup, requestCupList } from '../../net/api/learning.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { CupListItem } from './CupListItem.ts';
import { cupsByGrade, latestGrade } from './cups.ts';

interface TabPictures {
  focus: PicturePath;
  unfocus: PicturePath;
}

/** By grade type and grade, each counted from 0. */
export interface CupTabImgCfgGradeType {
  items: { items: TabPictures[] }[];
}

const SCREEN = '陈列柜页面';

/** The cabinet: a cup for each knowledge point, two on a shelf, and a tab for each grade. */
export class CupList extends PopupBaseView {
  model!: Node;
  listNode!: Node;
  itemPfb!: Prefab;
  emptyNode!: Node;
  /** Its first child is the tab that the others are made of. */
  toggleContainer!: Node;
  tabImgCfg!: CupTabImgCfgGradeType;
  scrollView!: ScrollView;

  private groups = new Map<string, Cup[]>();
  private readonly tabs = new Map<Node, string>();
  /**
   * Rows that are off the list. They have no parent, so the popup's end does not reach them and
   * onDestroy has to destroy them itself.
   */
  private readonly spare: Node[] = [];
  /** From now on it is the child who changes the tab. */
  private isFilled = false;

  protected override start(): void {
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN });
    void this.initData();
    this.adaptBg();
    this.node.on('size-changed', this.adaptBg, this);
  }

  protected override onDestroy(): void {
    for (const row of this.spare) row.destroy();
    super.onDestroy();
  }

  getGradeKey(gradeType: number, grade: number): string {
    return getGradeKey(gradeType, grade);
  }

  getGrade(key: unknown) {
    return getGrade(key);
  }

  adaptBg(): void {
    fillScreen(this.model);
  }

  async initData(): Promise<void> {
    try {
      const cups = await requestCupList();
      // The popup can be closed while the request is under way, and its nodes must not be touched
      // after that.
      if (!this.isValid) return;
      this.groups = cupsByGrade(cups);
      this.initUI();
    } catch (error) {
      UserCenter.UpLoadKeywordLog(error, 'initData');
    }
  }

  initUI(): void {
    this.emptyNode.active = !this.groups.size;
    this.toggleContainer.active = !!this.groups.size;
    const template = this.toggleContainer.children[0];
    if (!template) return;
    const latest = latestGrade([...this.groups.values()].flat());
    for (const [i, [grade, cups]] of [...this.groups].entries()) {
      // The template itself serves as the first tab; three grades need two copies of it.
      const tab = this.toggleContainer.children[i] ?? this.addTab(template);
      this.tabs.set(tab, grade);
      this.showGrade(tab, grade);
      // One tab gets past this line: that of the grade won last or, as long as no cup is won, the
      // first.
      if (latest ? grade !== latest : i > 0) continue;
      tab.getComponent(Toggle)!.isChecked = true;
      this.initTabContent(cups);
    }
    this.isFilled = true;
  }

  initTabContent(cups: readonly Cup[]): void {
    // Works on a copy, since removing rows changes the list of children. Reversed, because pop
    // takes from the end: rows A, B are stored as B, A, and A comes out first again.
    for (const row of [...this.listNode.children].reverse()) {
      row.removeFromParent();
      this.spare.push(row);
    }
    for (const pair of Utils.chunk(cups, 2)) {
      const row = this.listNode.addChild(this.spare.pop() ?? this.itemPfb.instantiate());
      row.getComponent(CupListItem)!.init(pair);
    }
  }

  onClickTab(toggle: Toggle): void {
    // Checking a tab from initUI must not play the sound or fill the shelves a second time.
    if (!this.isFilled) return;
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.initTabContent(this.groups.get(this.tabs.get(toggle.node) ?? '') ?? []);
    this.scheduleOnce(() => this.scrollView.scrollToTop());
  }

  override onTapClose(): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: '点击返回' });
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    this.close();
  }

  private addTab(template: Node): Node {
    const tab = this.toggleContainer.addChild(copyNode(template));
    // The template may already be checked when it is copied, namely if the first grade is the one
    // to begin with.
    tab.getComponent(Toggle)!.isChecked = false;
    return tab;
  }

  private showGrade(tab: Node, key: string): void {
    const { gradeType, grade } = getGrade(key)!;
    // Grade types and grades count from 1, the pictures from 0: type 2, grade 3 is
    // items[1].items[2]. Without an entry the tab keeps the pictures it has.
    const pictures = this.tabImgCfg.items[gradeType - 1]?.items[grade - 1];
    if (!pictures) return;
    tab.getChildByName('unfocus')!.getComponent(Sprite)!.picture = pictures.unfocus;
    tab.getChildByName('Checkmark/focus')!.getComponent(Sprite)!.picture = pictures.focus;
  }
}
