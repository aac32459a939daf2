import { Component, type Label, type Node, type Sprite, tween } from '#engine';

const LOOKS = {
  passed: { star: '#FFD738', ground: '#70DA82', text: '#ffffff' },
  ahead: { star: '#E9ECF0', ground: '#E9ECF0', text: '#9AA7B2' },
};
const HERE = '#25BFFF';

/** A knowledge point on the way up to where the child begins. */
export class ItemTestReportKnowledge extends Component {
  lblKnowledgePoint!: Label;
  sprBorder!: Node;
  sprStar!: Sprite;
  sprTextBg!: Sprite;

  updateData(name: string, isPassed: boolean): void {
    this.lblKnowledgePoint.text = name;
    this.sprBorder.active = false;
    this.node.scale = 1;
    this.switchState(isPassed);
  }

  switchState(isPassed: boolean): void {
    const { star, ground, text } = LOOKS[isPassed ? 'passed' : 'ahead'];
    this.sprStar.color = star;
    this.sprTextBg.color = ground;
    this.lblKnowledgePoint.color = text;
  }

  hightLight(): void {
    this.sprBorder.active = true;
    this.sprTextBg.color = HERE;
    tween(this.node).to(0.25, { scale: 1.2 }).to(0.1, { scale: 1.1 }).start();
  }
}
