import { beforeAll, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { Node, SpriteFrame } from '#engine';
import { touches } from '#engine/input/touch';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { UIIndex } from '../../app/layers/UIIndex.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { beginGame, endGame } from '../../app/playing.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { PhotoCondition } from '../../net/api/wrongBook.ts';
import { loadPopups, Parent } from '../../user/settings/testing/parent.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { openPhotograph } from './openPhotograph.ts';
import { gradeOfPage, type RecognisedItem, wrongTopic } from './recognition.ts';
import type { ScanView } from './ScanView.ts';

const kind1 = (answer: string): RecognisedItem => ({ itemCoord: BOX, answer, expressionType: '1' });
const BOX = { x: 100, y: 200, width: 180, height: 60 };

test.each([
  ['12+5=17', '1', { type: 1, topic: '12+5=?', answer: '17' }],
  ['17=12+5', 1, { type: 1, topic: '17=12+?', answer: '5' }],
  ['9>7', '3', { type: 4, topic: '9?7', answer: '>' }],
  ['100-40=60', '1', { type: 1, topic: '100-40=?', answer: '60' }],
  ['99+2=101', '1', undefined],
  ['3×4=12', '1', undefined],
  ['-3+5=2', '1', undefined],
  ['10-(2+3)=5', '1', undefined],
  ['3+-2=1', '1', undefined],
  ['12+5=17', '0', undefined],
  ['', '1', undefined],
])('%s of kind %s becomes a question of the book, or none', (answer, expressionType, made) => {
  const topic = wrongTopic({ itemCoord: BOX, answer, expressionType }, 2);
  expect(topic).toEqual(made && { ...made, chapter: 'book', topicId: 0, grade: 2, unit: 1 });
});

test('the grade stands in the page’s key', () => {
  const keys = ['book_g0_211_1_abcd', 'book_g3_1', 'book_g1_1', 'book_g7_1', 'book', undefined];
  expect(keys.map(gradeOfPage)).toEqual([0, 3, 1, 1, 1, 1]);
});

describe('a photographed page', () => {
  let parent: Parent;
  let toasts: string[];
  let camera: unknown;
  let uploaded: unknown;
  const judged = vi.spyOn(ApiServiceManager, 'CalculateOCR');
  const reported = vi.spyOn(ApiServiceManager, 'reportWrongQuestion');
  const counted = vi.spyOn(ApiServiceManager, 'reportBookStatistics');
  const checkHaveAchievementReward = vi.fn();
  const condition = vi.spyOn(ApiServiceManager, 'checkPicJudgementCondition');

  const scan = () => parent.stage.find('ScanView').getComponent<ScanView>('ScanView')!;
  const dismissals = async () =>
    (await parent.asked()).filter((call) => call === 'shootExpressionBookDismiss').length;
  const isOpen = () => PopupManager.Instance.isPopupHas('ScanView');

  beforeAll(() => loadPopups(PopupResPath.ScanView));
  beforeEach(() => {
    parent = new Parent({
      'calculate.CalculateGameHandler/shootExpressionBook': () => camera,
      'net.CalculateGameHandler/uploadFile': () => uploaded,
    });
    parent.logIn();
    checkHaveAchievementReward.mockReset();
    services.AchievementDataManager = { checkHaveAchievementReward, clearUserCache: () => {} } as never;
    toasts = [];
    camera = { photoPath: 'blob:photo', qrcodeContent: 'book_g2_86_1_abcd' };
    uploaded = { url: 'http://photos/a.jpg' };
    condition.mockResolvedValue({ status: true, provider: { name: 'DEEP_BLUE' } });
    vi.spyOn(ApiServiceManager, 'getQRcodeConfig').mockResolvedValue({
      data: { pageKey: 'book_g2_86_1_abcd' },
    } as never);
    reported.mockReset().mockResolvedValue(undefined as never);
    counted.mockReset().mockResolvedValue({ data: {} } as never);
    judged.mockReset();
    vi.spyOn(ToastManager.Instance, 'showToast').mockImplementation(async (text) => void toasts.push(text));
    vi.spyOn(ResourceManager.Instance, 'loadAndGetRemoteSpriteFrame').mockImplementation(
      async (_url, sprite) => {
        sprite?.node.setSize(1500, 2000);
        return new SpriteFrame();
      },
    );
  });

  const photograph = async () => {
    await openPhotograph();
    await parent.stage.advance(0.5);
  };

  it('is marked; what is wrong goes into the book, what can’t be read does not', async () => {
    const items = ['YES', 'NO', 'NA', 'EMPTY'].map((item, i) => ({
      ...kind1(`${i + 1}+1=${i + 2}`),
      item,
      expressionAnalysis: item === 'NO' ? '2+1=3' : '',
    }));
    judged.mockResolvedValue({ data: items } as never);
    await photograph();
    const view = scan();
    expect([view.correct_label, view.error_label, view.query_label].map(({ text }) => text)).toEqual([
      '1题',
      '1题',
      '2题',
    ]);
    expect(counted.mock.calls).toEqual([[25, 'book_g2_86_1_abcd']]);
    expect(reported.mock.calls[0]![0]).toMatchObject([
      { topic: '2+1=?', answer: '3', grade: 2, chapter: 'book' },
    ]);
    expect(toasts).toEqual(['错题已上传!']);
    // Centre of the box, from the middle of a photograph of 1500 x 2000.
    const frame = view.photoSprite_node.getChildByName('Frame')!;
    expect([frame.x, frame.y]).toEqual([-560, 770]);
    expect(await dismissals()).toBe(1);
  });

  /** A promise that the test settles. */
  const later = <T>() => {
    let settle!: (value: T) => void;
    const promise = new Promise<T>((resolve) => (settle = resolve));
    return { promise, settle };
  };
  const cameras = async () => (await parent.asked()).filter((call) => call === 'shootExpressionBook').length;

  it('opens one camera however often it is tapped, and whatever opens by itself meanwhile', async () => {
    const allowed = later<PhotoCondition>();
    condition.mockReturnValue(allowed.promise);
    const taps = [openPhotograph(), openPhotograph()];
    await parent.stage.advance(2);
    UIManager.Instance.pushView(new Node('Badge').addComponent(PopupBaseView), UIIndex.QUEUE);
    allowed.settle({ status: true });
    await Promise.all(taps);
    await parent.stage.advance(0.5);
    await openPhotograph();
    expect([await cameras(), isOpen()]).toEqual([1, true]);
  });

  it('waits until nobody plays any more, where the camera was closed before the answer', async () => {
    const game = parent.stage.show(new Node('Game')).addComponent(PopupBaseView);
    const config = later<never>();
    vi.spyOn(ApiServiceManager, 'getQRcodeConfig').mockReturnValue(config.promise);
    await photograph();
    beginGame(game);
    config.settle({ data: { pageKey: 'book_g2_86_1_abcd' } } as never);
    await parent.stage.advance(5);
    expect(isOpen()).toBe(false);
    endGame(game);
    await parent.stage.advance(1);
    expect([isOpen(), await dismissals()]).toEqual([true, 1]);
  });

  it('that was left for another camera is shown all the same: behind the other page, or when there is none', async () => {
    const configs = [later<never>(), later<never>()];
    const config = vi.spyOn(ApiServiceManager, 'getQRcodeConfig');
    for (const { promise } of configs) config.mockReturnValueOnce(promise);
    await photograph();
    await parent.stage.advance(1);
    await photograph();
    const [first, second] = configs.map(
      ({ settle }) =>
        () =>
          settle({} as never),
    );
    first!();
    await parent.stage.advance(2);
    expect(isOpen()).toBe(false);
    second!();
    await parent.stage.advance(1);
    expect([isOpen(), judged.mock.calls.length]).toEqual([true, 1]);
    scan().btn_back();
    await parent.stage.advance(1);
    expect([isOpen(), judged.mock.calls.length]).toEqual([true, 2]);
    scan().btn_back();

    const unread = later<never>();
    config.mockReturnValueOnce(unread.promise);
    await photograph();
    await parent.stage.advance(1);
    camera = JSON.stringify({ code: 499 });
    await photograph();
    unread.settle({} as never);
    await parent.stage.advance(1);
    expect([isOpen(), judged.mock.calls.length]).toEqual([true, 3]);
  });

  it.each([
    ['whose answer can’t be read', () => 'broken', ['打开相机失败，请检查相机权限是否已禁用']],
    ['that the app closes in silence', () => new Promise(() => {}), []],
  ])('is shown after another camera %s', async (_, answer, told) => {
    const config = later<never>();
    vi.spyOn(ApiServiceManager, 'getQRcodeConfig').mockReturnValueOnce(config.promise);
    await photograph();
    await parent.stage.advance(1);
    camera = answer();
    await photograph();
    config.settle({} as never);
    // Only who sees the game can touch it.
    await parent.stage.advance(1);
    touches.start(1, 300, 300);
    touches.end(1, 300, 300);
    await parent.stage.advance(1);
    expect([isOpen(), toasts]).toEqual([true, told]);
  });

  it('is let go when somebody else has logged in before the answer', async () => {
    const config = later<never>();
    vi.spyOn(ApiServiceManager, 'getQRcodeConfig').mockReturnValue(config.promise);
    await photograph();
    UserCenter.Instance.userModel.ucId = 'another';
    config.settle({} as never);
    expect([await dismissals(), isOpen()]).toEqual([1, false]);
  });

  it('that is closed before its report is answered gives its badge all the same', async () => {
    const report = later<never>();
    counted.mockReturnValue(report.promise);
    judged.mockResolvedValue({ data: [{ ...kind1('1+1=2'), item: 'YES' }] } as never);
    await photograph();
    scan().btn_back();
    await parent.stage.advance(0.1);
    expect(checkHaveAchievementReward).not.toHaveBeenCalled();
    report.settle({ data: { achievements: [] } } as never);
    await parent.stage.advance(0.1);
    expect(checkHaveAchievementReward.mock.calls).toEqual([[{ data: { achievements: [] } }]]);
  });

  it('leaves nothing of its photograph in memory', async () => {
    await photograph();
    const loaded = vi.mocked(ResourceManager.Instance.loadAndGetRemoteSpriteFrame).mock.results.at(-1)!;
    const picture: SpriteFrame = await loaded.value;
    scan().btn_back();
    await parent.stage.advance(0.1);
    expect(picture.isValid).toBe(false);
  });

  it('asks for a rating once the news of its mistakes has gone', async () => {
    const toast = vi.spyOn(ToastManager.Instance, 'isShown').mockReturnValue(true);
    judged.mockResolvedValue({ data: [{ ...kind1('1+1=3'), item: 'NO' }] } as never);
    await photograph();
    expect([toasts, scan().Evaluate.active]).toEqual([['错题已上传!'], false]);
    toast.mockReturnValue(false);
    await parent.stage.advance(0.3);
    expect(scan().Evaluate.active).toBe(true);
  });

  it.each([
    ['an expired login', () => (uploaded = { code: 1001 }), '登录已过期,请重新登录', false],
    ['no photograph', () => (camera = {}), '加载识别页失败，请重拍', false],
  ])('with %s ends in a sentence', async (_, prepare, sentence, stays) => {
    prepare();
    const login = vi.fn();
    eventCenter.once(TumiCustomEvent.OpenNativeLoginPage, login, parent);
    await photograph();
    expect([toasts, isOpen()]).toEqual([[sentence], stays]);
    expect(await dismissals()).toBe(1);
  });

  it('is left without one by who goes back from the camera', async () => {
    camera = JSON.stringify({ code: 499 });
    await photograph();
    expect([toasts, isOpen()]).toEqual([['没有拍照，想拍的时候再来吧'], false]);
  });

  it.each([
    ['the upload', () => (uploaded = undefined), '图片上传错误'],
    ['the judge', () => judged.mockRejectedValue(new Error('offline')), '请求接口异常'],
    [
      'the hour’s limit',
      () =>
        judged.mockResolvedValue({
          data: null,
          subCode: 'INVOKE_TOO_FREQUENCY',
          message: '休息一会儿',
        } as never),
      '休息一会儿',
    ],
  ])('says what stopped it: %s', async (_, prepare, sentence) => {
    prepare();
    await photograph();
    expect([scan().popup_node_0.active, scan().popup_node_0_label.text]).toEqual([true, sentence]);
    await parent.stage.tap('popup_0/Panel/close');
    expect(isOpen()).toBe(false);
  });

  it('that shows no exercises asks for another one', async () => {
    judged.mockResolvedValue({ data: [] } as never);
    await photograph();
    expect(scan().popup_node_1.active).toBe(true);
  });

  it('is not even taken where the day’s photographs are used up', async () => {
    condition.mockResolvedValue({ status: false, dsc: '明天再来' });
    await photograph();
    const view = scan();
    expect([view.popup_node_0_label.text, view.popup_node_0_sureNode.active]).toEqual(['明天再来', false]);
    expect(judged).not.toHaveBeenCalled();
  });
});
