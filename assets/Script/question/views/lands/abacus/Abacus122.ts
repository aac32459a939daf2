import { Component, type Node, type Prefab } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import type { Run } from '../../../frame/Run.ts';
import { Bead122 } from './Bead122.ts';
import { BEAD_HEIGHT, BEAD_IN_INTERVAL, BeadSpineSkin, Operator } from './TopicDefine122.ts';

/** Beads that a rod has room for; more are smaller. */
const ROOM = 10;
/** From the top bead to the next one that leaves. */
const NEXT = 0.1;

/** What the beads show: a number, or two and what is done with them. */
export interface Sum {
  operator: Operator | null;
  first: number;
  second: number;
}

/** A rod for the ones and one for the tens, to which beads fly. */
export class Abacus122 extends Component {
  beadPfb!: Prefab;
  onesContainer!: Node;
  tensContainer!: Node;

  private run!: Run;
  /** From below, on the ones rod and the tens rod. */
  private rods: [ones: Bead122[], tens: Bead122[]] = [[], []];

  init(run: Run, { operator, first, second }: Sum): void {
    this.run = run;
    for (const bead of this.rods.flat()) if (bead.isValid) bead.node.destroy();
    this.rods = [[], []];
    const below = operator === Operator.Minus ? first - second : first;
    const ones = (below % 10) + (second % 10);
    const tens = Math.trunc(below / 10) + Math.trunc(second / 10);
    const scale = Math.min(1, ROOM / Math.max(ones, tens));
    this.onesContainer.scale = scale;
    this.tensContainer.scale = scale;
  }

  /** Both numbers one after another; of a difference the whole, and then what is taken away. */
  async playBeadsIn({ operator, first, second }: Sum): Promise<void> {
    if (operator !== Operator.Minus) {
      await this.flyBeads(first, BeadSpineSkin.Yellow);
      await this.flyBeads(second, BeadSpineSkin.Blue);
      return;
    }
    void this.flyBeads(first - second, BeadSpineSkin.Yellow);
    await this.run.wait(Math.max(...this.rods.map((rod) => rod.length)) * BEAD_IN_INTERVAL);
    await this.flyBeads(second, BeadSpineSkin.Blue);
    await this.run.wait(1);
    this.divideBeads(second);
  }

  preview({ operator, first, second }: Sum): void {
    this.addBeads(operator === Operator.Minus ? first - second : first, BeadSpineSkin.Yellow);
    this.addBeads(second, BeadSpineSkin.Blue);
    for (const bead of this.rods.flat()) bead.place();
    if (operator === Operator.Minus) this.divideBeads(second, true);
  }

  /** From above the beads leave; those that were taken away are gone at once. */
  async playRight(): Promise<void> {
    const stay = this.rods.map((rod) => rod.filter((bead) => !bead.isSubtrahend()));
    for (const bead of this.rods.flat()) if (bead.isSubtrahend()) bead.node.destroy();
    const leave = async (bead: Bead122, i: number, rod: Bead122[]) => {
      await this.run.wait((rod.length - i - 1) * NEXT);
      await bead.playRight(this.run);
    };
    await Promise.all(stay.flatMap((rod) => rod.map(leave)));
  }

  async playWrong(leaves: boolean): Promise<void> {
    await Promise.all(this.rods.flat().map((bead) => bead.playWrong(this.run, leaves)));
  }

  private async flyBeads(num: number, skin: BeadSpineSkin): Promise<void> {
    const [ones, tens] = this.addBeads(num, skin);
    await Promise.all([
      ...ones.map((bead, i) => bead.playIn(this.run, 1, i * BEAD_IN_INTERVAL)),
      ...tens.map((bead, i) => bead.playIn(this.run, -1, i * BEAD_IN_INTERVAL)),
    ]);
  }

  /** Beads that wait beyond the edge. */
  private addBeads(num: number, skin: BeadSpineSkin): [ones: Bead122[], tens: Bead122[]] {
    const add = (rod: Bead122[], container: Node, count: number, skin: BeadSpineSkin) => {
      const added = Array.from({ length: count }, (_, i) => {
        const node = container.addChild(this.beadPfb.instantiate()).setPosition(9999, 0);
        const bead = node.getComponent(Bead122)!;
        bead.targetPos = { x: 0, y: (rod.length + i) * BEAD_HEIGHT };
        bead.spine.skin = skin;
        return bead;
      });
      rod.push(...added);
      return added;
    };
    const [ones, tens] = this.rods;
    return [
      add(ones, this.onesContainer, num % 10, skin),
      add(tens, this.tensContainer, Math.trunc(num / 10), BeadSpineSkin.Red),
    ];
  }

  /** The top beads are taken away. */
  private divideBeads(num: number, instant = false): void {
    const [ones, tens] = this.rods;
    const { topic122BeadPullAway, topic122BeadEmpty } = AudioClips.Instance;
    if (num && !instant) {
      void AudioController.Instance.playOneShot(topic122BeadPullAway);
      void this.run.wait(0.6).then(() => AudioController.Instance.playOneShot(topic122BeadEmpty));
    }
    for (const bead of ones.slice(ones.length - (num % 10))) bead.playSubtract(instant);
    for (const bead of tens.slice(tens.length - Math.trunc(num / 10))) bead.playSubtract(instant);
  }
}
