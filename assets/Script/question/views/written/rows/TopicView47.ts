import type { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { TextView } from './TextView.ts';

/** A number is read; the child writes it, a blank for each part of the answer. */
export class TopicView47 extends TextView {
  protected override write(factory: FormulaFactoryHorizontal): void {
    factory.createSimpleLine(['读作: ', this.nativeString]);
    factory.createSimpleLine(['写作: ', ...this.answers.map(() => '?')]);
  }
}
