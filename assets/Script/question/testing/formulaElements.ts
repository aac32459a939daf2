import { defineResources } from '../../../resources/index.ts';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';

/** To be awaited before a view that writes formulas is shown. */
export async function loadFormulaElements(): Promise<void> {
  defineResources();
  await ResourceManager.Instance.loadFormulaElements('Prefabs/TopicViews/FormulaElement');
}
