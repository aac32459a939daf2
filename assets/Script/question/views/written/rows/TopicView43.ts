import type { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { TextView } from './TextView.ts';

/** A chain of sums, in as many rows as it takes. */
export class TopicView43 extends TextView {
  protected override write(factory: FormulaFactoryHorizontal): void {
    factory.createMultiLine(this.nativeString);
  }
}
