import { Align, Component, Graphics } from '#engine';
import {
  ExerciseFrame,
  MARK,
  type Verdict,
  VerdictSign,
} from '../../assets/resources/Prefabs/pieces/study/photo.tsx';

const [WIDTH, HEIGHT] = [664, 940];

/** A sheet of paper on a table. */
class Paper extends Component {
  protected override onLoad(): void {
    const pen = this.getComponent(Graphics)!;
    const area = (colour: string, x: number, y: number, width: number, height: number) => {
      pen.fillColor = colour;
      pen.rect(x - width / 2, y - height / 2, width, height).fill();
    };
    area('#b88a5c', 0, 0, 768, 2000);
    for (let i = 0; i < 9; i++) area('#ac7d50', 0, i * 210 - 840, 768, 5);
    area('#00000022', 8, -10, WIDTH + 6, HEIGHT + 6);
    area('#f7f5ee', 0, 0, WIDTH, HEIGHT);
    area('#cfd6da', 0, HEIGHT / 2 - 150, WIDTH - 90, 3);
  }
}

interface Exercise {
  text: string;
  answer: string;
  verdict: Verdict;
  /** Its explanation opens by a tap. */
  explained?: boolean;
}

const EXERCISES: Exercise[] = [
  { text: '8+5=', answer: '13', verdict: 'right' },
  { text: '9+4=', answer: '13', verdict: 'right' },
  { text: '7+6=', answer: '14', verdict: 'wrong', explained: true },
  { text: '15-8=', answer: '7', verdict: 'right' },
  { text: '6+9=', answer: '15', verdict: 'right' },
  { text: '12-5=', answer: '7', verdict: 'right' },
  { text: '8+8=', answer: '16', verdict: 'right' },
  { text: '14-6=', answer: '9', verdict: 'wrong', explained: true },
  { text: '5+7=', answer: '12', verdict: 'right' },
  { text: '11-4=', answer: '', verdict: 'unsure' },
  { text: '9+9=', answer: '18', verdict: 'right' },
  { text: '13-7=', answer: '6', verdict: 'right' },
  { text: '4+8=', answer: '12', verdict: 'right' },
  { text: '16-9=', answer: '7', verdict: 'right' },
];

/** A page as a parent would photograph it, with the verdicts upon it once it is judged. */
export const worksheet = (judged = true) => (
  <node name="photoSprite">
    <Align centerX={0} centerY={0} />
    <graphics>
      <Paper />
    </graphics>
    <node angle={0}>
      <label text="20以内的加减法" size={34} color="#44403c" x={-150} y={HEIGHT / 2 - 66} />
      <label text="姓名____  用时____" size={24} color="#77716b" x={-150} y={HEIGHT / 2 - 114} />
      {EXERCISES.map(({ text, answer, verdict, explained }, i) => {
        const [x, y] = [(i % 2) * 310 - 160, 250 - Math.floor(i / 2) * 98];
        return (
          <node x={x} y={y}>
            <label text={text} size={42} color="#3c3835" anchorX={1} x={4} />
            <label
              text={answer}
              size={46}
              color="#3a63a8"
              anchorX={0}
              x={14}
              y={(i % 3) - 1}
              angle={(i % 5) - 2}
            />
            {judged && explained && <ExerciseFrame x={-26} width={208} height={70} />}
            {judged && <VerdictSign verdict={verdict} x={(explained ? 78 : 74) + MARK / 2} />}
          </node>
        );
      })}
    </node>
  </node>
);
