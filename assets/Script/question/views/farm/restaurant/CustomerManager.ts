import { Component, type Prefab } from '#engine';
import { Customer } from './Customer.ts';

/** From the front of the queue to the place behind it. */
const SPACE = 250;

/** The queue at the stall: one customer for each question, and the next one behind it. */
export class CustomerManager extends Component {
  pbCustomer!: Prefab;

  /** The front one first. */
  readonly customerQueue: Customer[] = [];
  private skinIndex = 0;

  get front(): Customer | undefined {
    return this.customerQueue[0];
  }

  /** Who waits comes to the front, or somebody new comes in; settles when it has shown how many it wants. */
  async serve(amount: number, hasNext: boolean): Promise<void> {
    const isWaiting = !!this.front;
    const customer = this.front ?? this.initNewCustomer(true);
    customer.amount = amount;
    const asking = isWaiting ? customer.moveIn(SPACE) : customer.jumpIn(true);
    if (hasNext) void this.followUp(isWaiting ? 0 : 0.2);
    await asking;
  }

  initNewCustomer(isFirst = false): Customer {
    const node = this.node.addChild(this.pbCustomer.instantiate());
    node.x = isFirst ? 0 : SPACE;
    const customer = node.getComponent(Customer)!;
    customer.setSkin(this.skinIndex++);
    this.customerQueue.push(customer);
    return customer;
  }

  /** The front one makes way. */
  leave(): Customer | undefined {
    return this.customerQueue.shift();
  }

  private async followUp(seconds: number): Promise<void> {
    if (seconds) await this.wait(seconds);
    await this.initNewCustomer().jumpIn(false);
  }
}
