import { Component } from '../core/Component.ts';

/** Base for what stands on the items of a virtual list. */
export class ListItem extends Component {
  /** Place in the list, as it is shown now. */
  index = -1;
}
