/*
 * Plays a search for an opponent who is drawn by chance on this device. The name is put into
 * PVPGameManager at the start and read back for the meeting of the two players. After the search,
 * sucMatch shows the opponent, plays the versus animation and opens the battle, which has been
 * loading since the start. This popup closes once the battle has come; cancelling, or a battle
 * that fails to come, leads through goBack instead.
 */
import { Figure, Label, type Node, type Prefab, playOnce, Sprite } from '#engine';
import { beginGame } from '../../app/playing.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { hookCheckPoint } from '../../data/log/PathTracing.ts';
import { PopupResPath } from '../../data/paths.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { TaskName } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVPGameManager } from '../PVPGameManager.ts';
import { opponentHead } from '../pictures.ts';
import { PVPTopicCreateManager } from '../questions/PVPTopicCreateManager.ts';
import { gradeName, rankTag, tapped } from '../reports.ts';

const PREFIXES = [
  ...['快乐的', '勇敢的', '智慧的', '聪明的', '强大的', '坚韧的', '好奇的'],
  ...['乖巧的', '跳跃的', '飞奔的', '活泼的', '大笑的', '喜悦的'],
];
const SUFFIXES = [
  ...['芒果', '香蕉', '西瓜', '柠檬', '考拉', '小孩', '葡萄'],
  ...['草莓', '青菜', '桃子', '苹果', '樱桃', '熊猫'],
];
const HEADS = 19;
/** Seconds of the search, and for which the child reads that someone was found. */
const SEARCH = { least: 1, most: 3 };
const FOUND = 1;

const draw = (low: number, high: number) => CommonTools.Instance.randomNum(low, high, true);
/**
 * The draw serves as an index, so it must be whole; for a list of 13 words the bounds are 0 and
 * 12.
 */
const pick = (words: readonly string[]) => words[draw(0, words.length - 1)]!;

/** Looks for an opponent, who is made up here, and leads into the battle. */
export class PVPStartMatchPopup extends PopupBaseView {
  MatchSuccess!: Prefab;
  MatchVS!: Prefab;
  /** The players who pass by, with the way back; and then the one who was found. */
  searching!: Node;
  found!: Sprite;
  stage!: Node;

  protected override onLoad(): void {
    super.onLoad();
    beginGame(this);
  }

  protected override start(): void {
    const { matchpage_searching } = AudioClips.Instance;
    void AudioController.Instance.playEffect(matchpage_searching);
    AudioController.Instance.stopBackgroundMusic();
    const seconds = CommonTools.Instance.randomNum(SEARCH.least, SEARCH.most);
    this.scheduleOnce(() => this.sucMatch(), seconds);
    ActivityManager.Instance.tryCompleteTask(TaskName.JoinKingBattle);
    // Head and name are set before the search can end, since introduce reads the name from the
    // manager.
    PVPGameManager.Instance.AIHeadId = draw(1, HEADS);
    PVPGameManager.Instance.AIName = this.createAIName();
    // The battle stands there when the opponent is found.
    void PopupManager.Instance.LoadCache(PopupResPath.PVPBattlePopup);
    // Neither load is awaited: the search and the greeting give them time, and the search ends on
    // its own schedule.
    void PVPTopicCreateManager.Instance.load();
  }

  createAIName(): string {
    // 13 beginnings and 13 endings give 169 names.
    return pick(PREFIXES) + pick(SUFFIXES);
  }

  @hookCheckPoint
  async sucMatch(): Promise<void> {
    AudioController.Instance.stopEffect();
    console.log('匹配成功');
    // The way back is hidden along with the passing players, so the child can no longer cancel by
    // it once someone is found.
    this.searching.active = false;
    this.found.node.active = true;
    this.found.picture = opponentHead();
    this.stage.addChild(this.MatchSuccess.instantiate());
    await this.wait(FOUND);
    void AudioController.Instance.playOneShot(AudioClips.Instance.matchpage_matched);
    const versus = this.node.addChild(this.MatchVS.instantiate());
    this.introduce(versus.getChildByName('View_1')!);
    await playOnce(versus.getComponentInChildren(Figure), 'animation');
    // The popup may have gone while the animation ran; a battle opened then would appear to a
    // child who has already left.
    if (!this.isValid) return;
    // The popup stays open until this callback, so a slow battle leaves the meeting in view
    // instead of a bare page. Without a battle the child returns to where the search began.
    PopupManager.Instance.Popup(PopupResPath.PVPBattlePopup, 'PVPBattlePopup', (battle) =>
      battle ? this.close() : this.goBack(),
    );
  }

  @hookCheckPoint
  cancelMatching(): void {
    tapped('王者对战等待匹配', '取消匹配', { custom_state: gradeName() });
    tapped('王者对战_匹配对手页', '王者对战_匹配对手页_取消匹配', {
      grade: gradeName(),
      custom_state: rankTag(),
    });
    this.goBack();
  }

  private goBack(): void {
    // The music was stopped in start, so each way out that does not lead to a battle has to start
    // it again.
    void AudioController.Instance.playBackgroundMusic(AudioClips.Instance.backgroundMusic_main);
    // Ends the sound of the search, which a cancelled search would otherwise leave playing.
    AudioController.Instance.stopEffect();
    this.close();
  }

  private introduce(view: Node): void {
    const { ucId } = UserCenter.Instance.userModel;
    const at = (path: string) => view.getChildByName(path)!;
    // Without a ucId the label keeps the text it has from the prefab.
    if (ucId) at('Sprite_Headdi-001/Label_playerName').getComponent(Label)!.text = ucId;
    at('Sprite_Headdi/Label_name1').getComponent(Label)!.text = PVPGameManager.Instance.AIName;
    at('Sprite_Headdi/Sprite_Head').getComponent(Sprite)!.picture = opponentHead();
  }
}
