import { Align, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Glory, TitleRibbon } from './badges.tsx';

const WIDTH = 704;
export const SHELF = 330;
const INK = '#7a4a22';

export interface CupProps {
  /** 0 for preschool, 1 to 3 for school. */
  grade: number;
  text: string;
  won?: boolean;
}

export const cupPicture = (grade: number) => `Texture/cups/cup-${grade}` as PicturePath;

/** Two cups on their shelf. */
export function CupRow({ cups, ...place }: NodeProps & { cups: readonly CupProps[] }) {
  return (
    <sprite name="CupListItem" picture="Texture/cups/shelf" width={WIDTH} height={SHELF} {...place}>
      {cups.map(({ grade, text, won = true }, i) => (
        <node name={`Item${i}`} width={320} height={SHELF} x={i ? 166 : -166}>
          {won && <sprite picture="Texture/achievements/glow" scale={0.72} y={24} opacity={170} />}
          <sprite
            name="cup"
            picture={cupPicture(grade)}
            width={225}
            height={240}
            grayscale={!won}
            y={20}
            opacity={won ? 255 : 215}
          />
          <sprite name="bg_des" picture="Texture/cups/plaque" width={300} height={54} y={-125}>
            <label
              name="des"
              text={text}
              size={30}
              width={272}
              height={44}
              shrink
              color={won ? INK : '#a58a68'}
              y={2}
            />
          </sprite>
        </node>
      ))}
    </sprite>
  );
}

export function GradeTabs({
  selected = 0,
  grades = [0, 1, 2, 3],
  ...place
}: NodeProps & { selected?: number; grades?: readonly number[] }) {
  return (
    <layout name="toggleContainer" type="row" resize="container" spacingX={12} {...place}>
      {grades.map((grade) => (
        <sprite
          name="Toggle"
          picture={`Texture/cups/tab-${grade}${grade === selected ? '' : '-off'}` as PicturePath}
        />
      ))}
    </layout>
  );
}

export function Wall() {
  return (
    <sprite name="model" picture="Texture/cups/wall" type="simple">
      <Align left={0} right={0} top={0} bottom={0} />
    </sprite>
  );
}

/** A cup by itself, in a glory when it is won. */
export function CupCard({ grade, text, won = true, date = '' }: CupProps & { date?: string }) {
  return (
    <>
      {won && (
        <node name="light">
          <Glory y={110} />
          <figure source="Figures/celebration" animation="play" y={90} />
        </node>
      )}
      <sprite name="sprCup" picture={cupPicture(grade)} scale={1.75} grayscale={!won} y={130} />
      <TitleRibbon text={text} width={630} y={-240} />
      <label name="date" text={date} size={38} color="#ffffff" y={-336} />
      <label text="点击关闭" size={34} color="#ffffff" opacity={210} y={-440} />
    </>
  );
}
