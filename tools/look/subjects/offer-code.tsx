import encode from 'qr';
import { Component, Graphics } from '#engine';
import { CodePopup } from '../../../assets/resources/Prefabs/pieces/achievements/offers.tsx';
import { over } from '../over.tsx';

/** Draws a code that leads nowhere. */
class Code extends Component {
  protected override onLoad(): void {
    const cells = encode('https://example.org', 'raw');
    const size = 380 / cells.length;
    const pen = this.getComponent(Graphics)!;
    pen.fillColor = '#2c3a2a';
    for (const [row, line] of cells.entries())
      for (const [column, isDark] of line.entries())
        if (isDark) pen.rect(column * size - 190, 190 - (row + 1) * size, size + 0.3, size + 0.3);
    pen.fill();
  }
}

export default over(
  <CodePopup>
    <graphics width={380} height={380}>
      <Code />
    </graphics>
  </CodePopup>,
  { y: -90 },
);
