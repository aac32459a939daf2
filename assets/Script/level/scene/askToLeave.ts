import { DialogIp } from '../../app/popups/Dialog.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import type { Travel } from '../../data/Travel.ts';
import type { QuestionControllerBase } from '../play/QuestionControllerBase.ts';
import { sceneReports } from './sceneReports.ts';

/** What a scene of questions does when the child has decided. */
interface Ways {
  continueGameBtn(): void;
  exitGameBtn(): void;
}

/** The back button of a run of questions: everything stands still until the child has decided. */
export function askToLeave(
  scene: Ways,
  controller: QuestionControllerBase,
  travel: Travel | undefined,
): void {
  sceneReports.tappedBack(travel);
  void AudioController.Instance.playCommonEffect();
  controller.askInDialog((dialog) => {
    sceneReports.sawExitDialog(travel);
    const button = (text: string, then: () => void) => () => {
      sceneReports.tappedInExitDialog(text, travel);
      dialog.close();
      then();
    };
    dialog
      .setIp(DialogIp.MungSad)
      .setTitle('确认退出本关吗?')
      .setMessage('现在退出的话，将会没有成绩哦～')
      .setNegativeButton(
        '退出',
        button('退出', () => scene.exitGameBtn()),
      )
      .setPositiveButton(
        '继续练习',
        button('继续练习', () => scene.continueGameBtn()),
      );
  });
}
