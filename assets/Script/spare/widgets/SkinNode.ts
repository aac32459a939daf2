import { BaseView } from '../../app/views/BaseView.ts';

export enum ChangeSkinTypeEnum {
  /** Of the node's picture. */
  SkinSpriteFrame = 1,
}

/** Marks a node that takes part in a change of skin. */
export class SkinNode extends BaseView {
  ChangeSkinType = ChangeSkinTypeEnum.SkinSpriteFrame;

  /** The screen around it binds its buttons. */
  protected override onLoad(): void {}
}
