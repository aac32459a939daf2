import { Align, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Actor, height, INK, Stage, tablet } from './scene.tsx';

/** Rows from below: the lowest is the longest, each further one has one fewer. */
function triangle(count: number): number[] {
  let longest = 1;
  while ((longest * (longest + 1)) / 2 < count) longest++;
  const rows: number[] = [];
  for (let left = count, row = longest; left > 0; left -= row, row--) rows.push(Math.min(left, row));
  return rows;
}

function Triangle({
  count,
  picture,
  size,
  step,
  centred,
}: {
  count: number;
  picture: PicturePath;
  size: number;
  step: number;
  centred?: boolean;
}) {
  const rows = triangle(count);
  const down = centred ? ((rows.length - 1) * step) / 2 : 0;
  return (
    <node>
      {rows.flatMap((row, i) =>
        Array.from({ length: row }, (_, k) => (
          <sprite
            picture={picture}
            width={size}
            height={size}
            x={(k - (row - 1) / 2) * step}
            y={i * step - down}
          />
        )),
      )}
    </node>
  );
}

function Plate({ count, food, ...place }: NodeProps & { count: number; food: PicturePath }) {
  return (
    <Actor source="plate" animation="idle" part="example" {...place}>
      <node>
        <node y={10}>
          <Triangle count={count} picture={food} size={78} step={80} />
        </node>
      </node>
    </Actor>
  );
}

/** What the customer thinks of. */
function Thought({ count, ...place }: NodeProps & { count: number }) {
  const size = count <= 3 ? 0.6 : count <= 6 ? 0.8 : 1;
  const [second, first] = count <= 3 ? [64, 28] : count <= 6 ? [28, -4] : [4, -28];
  return (
    <node {...place}>
      <sprite picture="Texture/restaurant/thought-small" scale={0.6} x={-40} y={first} />
      <sprite picture="Texture/restaurant/thought-small" x={-17} y={second} />
      <sprite picture="Texture/restaurant/thought-big" scale={size} x={24} y={128} />
      <node x={24} y={132}>
        <Triangle count={count} picture="Texture/restaurant/dot" size={42} step={44} centred />
      </node>
    </node>
  );
}

const size = tablet ? 0.78 : 1;
const spare = Math.max(0, height - 1365);
const TRAY = tablet ? 236 : 300 + spare * 0.14;
/** The line on which the customers stand. */
const floor = -height / 2 + TRAY + (tablet ? 34 : 56) + spare * 0.3;
const counter = floor + 316 * size;

function Food({ picture }: { picture: PicturePath }) {
  return (
    <node>
      <node y={10}>
        <Triangle count={5} picture={picture} size={78} step={80} />
      </node>
    </node>
  );
}

/** Seconds after which the customer has the plate that the cook throws. */
const AWAY = 0.72;

function Stall({ since, food }: { since: number; food: PicturePath }) {
  return (
    <>
      <sprite picture="Texture/backdrop/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <sprite picture="Texture/scenery/cloud-1" x={-210} y={height / 2 - 250} />
      <sprite picture="Texture/scenery/cloud-2" x={250} y={height / 2 - 216} />
      <sprite picture="Texture/farm-land/meadow" y={counter - 560} />
      <node y={counter} scale={size}>
        {spare > 150 && <sprite picture="Texture/restaurant/sign" y={536} />}
        <sprite picture="Texture/restaurant/stall-back" y={178} />
        {since < 0 ? (
          <Actor source="cook" animation="idle" x={-232} y={-8} />
        ) : (
          <Actor
            source="cook"
            animation="right"
            at={Math.min(1.6, since)}
            still
            part="example"
            x={-232}
            y={-8}
          >
            <Food picture={food} />
          </Actor>
        )}
      </node>
    </>
  );
}

/** A question, or so many seconds after its right answer. */
export function Order({ since = -1 }: { since?: number }) {
  const food = 'Texture/food/cupcake';
  const served = since - AWAY;
  return (
    <Stage title="" done={2} all={5} tray={TRAY} land={<Stall since={since} food={food} />} speech={<node />}>
      <node y={counter} scale={size}>
        {since < 0 && (
          <sprite picture="Texture/art/bubble" width={456} height={116} x={88} y={264}>
            <label
              text={'客人想吃几个？\n点一点盘子！'}
              size={38}
              align="left"
              wrap={330}
              x={-34}
              color={INK.given}
            />
            <sprite picture="Texture/art/speaker" x={176} />
          </sprite>
        )}
        <sprite picture="Texture/restaurant/awning" y={412} />
        <sprite picture="Texture/restaurant/stall-counter" y={-148} />
      </node>
      <node y={floor} scale={size}>
        <Actor source="customer" skin="blue" animation="idle2" at={0.9} x={184} />
        {served >= 0 ? (
          <Actor
            source="customer"
            skin="red"
            animation={served < 2 ? 'right' : 'out1'}
            at={served < 2 ? served : served - 2}
            still
            part="ld_panzi"
            x={-66}
          >
            <Food picture={food} />
          </Actor>
        ) : (
          <Actor source="customer" skin="red" animation="idle" x={-66} />
        )}
        {since < 0 && <Thought count={5} x={10} y={226} />}
      </node>
      {[3, 5, 4].map((count, i) =>
        since >= 0 && count === 5 ? (
          <node />
        ) : (
          <Plate
            count={count}
            food={food}
            x={(i - 1) * 252}
            y={-height / 2 + (tablet ? 62 : 78) + spare * 0.07}
            scale={size}
          />
        ),
      )}
    </Stage>
  );
}
