import { Align, Component } from '#engine';
import { PopupManager } from '#script/app/popups/PopupManager';
import { Grade } from '#script/data/grades';
import { childAt } from '#script/home/testing/climber';
import { UserCenter } from '#script/user/UserCenter';

/** Opens a page as parents see it whose child has passed so many travels of first grade. */
class Open extends Component {
  path = '';
  view = '';
  passed = 0;
  /** What else the page needs. */
  more = { prepare: () => {} };

  protected override onLoad(): void {
    const progress = childAt(Grade.PrimarySchool1, this.passed, 2);
    for (const [idx, record] of progress.playerTravelDatas) record.incorrectQuestionNumber = idx % 4;
    Object.assign(UserCenter.Instance.userModel, { _isUserJoined: true, ucId: '80213345' });
    this.more.prepare();
  }

  protected override start(): void {
    PopupManager.Instance.Popup(this.path, this.view);
  }
}

export const forParents = (path: string, view: string, prepare = () => {}, passed = 9) => (
  <node name="ForParents">
    <Align left={0} right={0} top={0} bottom={0} />
    <Open path={path} view={view} passed={passed} more={{ prepare }} />
  </node>
);
