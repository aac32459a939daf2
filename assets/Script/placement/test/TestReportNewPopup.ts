/*
 * Turns the answers of the placement test into one start point and shows it in a list of names.
 * Loading ranks the records and takes label, names and `startPlace` from the last of them; `start`
 * then scrolls to that place and celebrates there when the scrolling time is over. Rendering,
 * scrolling and celebrating all go by `startPlace`, so it has to be set first. OK leads on to the
 * home page of the main scene.
 */
import type { Label, Node, VirtualList } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import { SceneName } from '../../data/paths.ts';
import { registered } from '../../data/services.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { tumi } from '../../net/tumi.ts';
import type { ItemTestReportKnowledge } from './ItemTestReportKnowledge.ts';
import { RatingTestModel } from './RatingTestModel.ts';
import { rankPoints, type TestedPoint } from './startPoint.ts';

const SCREEN = '定级告知页';
/** Names that the list shows at least. */
const FEWEST = 5;
/** Seconds in which the list runs up to the start point. */
const SCROLL = 1;

/** Where the child begins, on the way that it has behind it. */
export class TestReportNewPopup extends PopupBaseView {
  lblKnowledgePoint!: Label;
  listKnowledge!: VirtualList;

  testKnowledge: TestedPoint[] = [];
  maxKnowledgePointName = '';
  knowledgePointNameArray: string[] = [];
  /**
   * Index in the names, -1 while there is no start point: then no row counts as reached, and
   * `start` neither scrolls nor celebrates.
   */
  private startPlace = -1;

  @hookCheckPoint
  protected override onLoad(): void {
    super.onLoad();
    this.testKnowledge = rankPoints(RatingTestModel.Instance.records);
    const start = this.testKnowledge.at(-1);
    // Without answers there is nothing to rank, and label and list stay as they are.
    if (start) this.showStart(start);
    void SceneManager.Instance.getLoadingViewPrefab('LoadingView');
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN });
  }

  /** The list has its size by now. */
  protected override start(): void {
    if (this.startPlace < 0) return;
    this.listKnowledge.scrollToItem(this.startPlace, SCROLL, this.middle);
    this.scheduleOnce(() => this.celebrate(), SCROLL);
  }

  onListItemRender(item: Node, index: number): void {
    const point = item.getComponent<ItemTestReportKnowledge>('ItemTestReportKnowledge');
    point?.updateData(this.knowledgePointNameArray[index] ?? '', index <= this.startPlace);
  }

  @hookCheckPoint
  async onTapOK(): Promise<void> {
    void AudioController.Instance.playCommonEffect();
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: 'OK' });
    // Has to be set before the change of scene below.
    if (registered.MainScene) registered.MainScene.initialPage = COREPAGE.HomePage;
    await SceneManager.Instance.gotoSceneByName(SceneName.MainScene);
  }

  private showStart({ content }: TestedPoint): void {
    this.maxKnowledgePointName = content;
    this.lblKnowledgePoint.text = content;
    const names = travelTable.knowledgePointNameArr;
    this.startPlace = names.indexOf(content);
    // Goes one name beyond the start point, but not below FEWEST: place 7 gives 9 names, place 1
    // gives 5 rather than 3. A name that the table lacks has place -1 and gives the first 5.
    this.knowledgePointNameArray = names.slice(0, Math.max(this.startPlace + 2, FEWEST));
    this.listKnowledge.itemCount = this.knowledgePointNameArray.length;
  }

  /** The start point comes to stand in the middle of the list. */
  private get middle(): number {
    return this.listKnowledge.scrollView.view.height / 2 - 50;
  }

  private celebrate(): void {
    const item = this.listKnowledge.itemAt(this.startPlace);
    if (!item) return;
    item.siblingIndex = -1;
    item.getComponent<ItemTestReportKnowledge>('ItemTestReportKnowledge')?.hightLight();
    void AudioController.Instance.playOneShot(AudioClips.Instance.rating_14);
  }
}
