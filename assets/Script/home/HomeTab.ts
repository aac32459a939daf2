import { Component, type Prefab } from '#engine';

/** Shows the home page, as long as the main scene has no other tabs. */
export class HomeTab extends Component {
  page!: Prefab;

  protected override onLoad(): void {
    this.node.addChild(this.page.instantiate());
  }
}
