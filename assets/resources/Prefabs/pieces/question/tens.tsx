import { type NodeProps, Prefab } from '#engine';
import { TenFrame } from '#script/question/views/basic/tens/TenFrame';

const slot = new Prefab('Slot', <sprite name="Slot" picture="Texture/art/slot" width={72} height={72} />);
const gold = new Prefab(
  'Gold',
  <sprite name="Gold" picture="Texture/art/slot-gold" width={72} height={72} />,
);
const apple = new Prefab(
  'Apple',
  <sprite name="Apple" picture="Texture/fruit/apple" width={58} height={58} />,
);
const gone = new Prefab('Gone', <sprite name="Gone" picture="Texture/art/ghost" width={54} height={54} />);
const arrow = new Prefab('Arrow', <sprite name="Arrow" picture="Texture/art/arrow" />);

/** Apples in a frame of ten. */
export function Apples(place: NodeProps) {
  return (
    <node name="apples" {...place}>
      <TenFrame
        slot_prefab={slot}
        gold_prefab={gold}
        thing_prefab={apple}
        gone_prefab={gone}
        arrow_prefab={arrow}
      />
    </node>
  );
}

/** What makes ten, or the ten itself. */
export function GoldPlate({ text, ...place }: NodeProps & { text: string }) {
  return (
    <sprite name="Ten" picture="Texture/art/gold" width={112} height={80} {...place}>
      <label name="label" text={text} size={58} y={3} color="#5b3a1e" />
    </sprite>
  );
}
