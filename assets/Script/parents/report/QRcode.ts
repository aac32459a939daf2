import encodeQR from 'qr';
import { Component, Graphics } from '#engine';

/** Draws a text as a code over its node. */
export class QRcode extends Component {
  draw(content: string): void {
    const { width, height } = this.node;
    const pen = this.node.getOrAddComponent(Graphics);
    // The generator's own margin of one module is cut off: the node is what the code fills.
    const rows = encodeQR(content, 'raw', { ecc: 'high', border: 1 }).slice(1, -1);
    const modules = rows.length;
    const [tileW, tileH] = [width / modules, height / modules];
    const span = (i: number, tile: number) => Math.ceil((i + 1) * tile) - Math.floor(i * tile);
    pen.fillColor = '#000000';
    rows.forEach((row, fromTop) => {
      const j = modules - 1 - fromTop;
      row.slice(1, -1).forEach((isDark, i) => {
        if (!isDark) return;
        const x = Math.round(i * tileW) - width / 2;
        const y = Math.round(j * tileH) - height / 2;
        pen.rect(x, y, span(i, tileW), span(j, tileH)).fill();
      });
    });
  }
}
