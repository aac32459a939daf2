import { Label, Node } from '#engine';
import { formulaElement } from '#script/question/frame/formula/FormulaFactory';
import { FormulaFactoryHorizontal } from '#script/question/frame/formula/FormulaFactoryHorizontal';
import { seatBoxes } from '#script/question/frame/formula/seatBoxes';
import { type, written } from '../written.tsx';

const TEXT = '小明有12本书，又买了35本，现在一共有?本，送给小红?本后还有40本。';

export default written('读一读，填一填。', (container, view) => {
  const factory = new FormulaFactoryHorizontal();
  const label = new Node('Scratch').addComponent(Label);
  const { strs, ...size } = factory.createMultiLine2(TEXT, label, container);
  factory.createMultiLine('12+35=?-20=?');
  for (const line of factory.lines) container.addChild(line);
  for (const row of strs) {
    const line = formulaElement('SimpleLine');
    for (const token of row) line.addChild(factory.createSimpleNode(token, false, size));
    container.addChild(line);
  }
  seatBoxes(view, factory.answerBoxArr, ['47', '27', '47', '7']);
  type(view, '4');
});
