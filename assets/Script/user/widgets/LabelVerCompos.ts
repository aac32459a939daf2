import { Component, Label } from '#engine';
import { Const } from '../../app/Const.ts';
import { isH5 } from '../../data/platform.ts';
import { tumi } from '../../net/tumi.ts';

/** Writes the version into its node's label, as in "4.18.0|1589|1"; the web build has no patch number. */
export class LabelVerCompos extends Component {
  protected override onLoad(): void {
    const { applicationVersion, applicationBuildVersion } = tumi.deviceInfo;
    const parts = isH5
      ? [applicationVersion, applicationBuildVersion]
      : [applicationVersion, Const.PATCHING_VERSION, applicationBuildVersion];
    this.getComponent(Label)!.text = parts.join('|');
  }
}
