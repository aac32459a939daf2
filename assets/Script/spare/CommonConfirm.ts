import { Component, type Label } from '#engine';

export interface IConfirmParam {
  text: string;
  /** A button is there only if it has a caption. */
  leftText?: string;
  rightText?: string;
  leftCallBack?: () => void;
  rightCallBack?: () => void;
}

/** A question with up to two buttons. Each button is the parent of its caption; neither closes anything. */
export class CommonConfirm extends Component {
  labelText!: Label;
  labelLeft!: Label;
  labelRight!: Label;

  private param: IConfirmParam | null = null;

  bindData(param: IConfirmParam): void {
    this.param = param;
    this.labelText.text = param.text;
    this.showButton(this.labelLeft, param.leftText);
    this.showButton(this.labelRight, param.rightText);
  }

  onClickLeft(): void {
    this.param?.leftCallBack?.();
  }

  onClickRight(): void {
    this.param?.rightCallBack?.();
  }

  private showButton(label: Label, caption = ''): void {
    label.text = caption;
    if (label.node.parent) label.node.parent.active = caption !== '';
  }
}
