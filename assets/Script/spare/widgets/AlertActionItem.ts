import { Component, Node } from '#engine';

export enum AlertActionStyle {
  Default = 0,
  Light = 1,
}

/** What one button of an alert says and does. */
export class AlertActionItem extends Component {
  title = '';
  action: (() => void) | null = null;
  style = AlertActionStyle.Default;

  static create(title: string, action: () => void): AlertActionItem {
    return Object.assign(new Node('AlertActionItem').addComponent(AlertActionItem), { title, action });
  }
}
