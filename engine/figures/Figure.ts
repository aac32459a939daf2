import type { Container, Sprite as PixiSprite } from 'pixi.js';
import { assets, type SpriteFrame } from '../assets/index.ts';
import { attempt } from '../core/attempt.ts';
import { RADIANS } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { wait } from '../core/wait.ts';
import { display } from '../display.ts';
import { textureOf } from '../pixi/textures.ts';
import { Painter } from '../widgets/Painter.ts';
import { FigureData } from './FigureData.ts';
import { Playing, type PlayOptions } from './Playing.ts';
import { type Layer, type Limb, Rig } from './Rig.ts';
import { Track } from './Track.ts';

/** Seconds after which a figure that hasn't come is played without it. */
const PATIENCE = 5;

/** A node that goes along with a part, such as a hand or a sign. */
export interface Attached {
  readonly part: string;
  readonly node: Node;
}

/** Plays an animated character or effect on its node. Without a display, time and notices go on all the same. */
export class Figure extends Painter {
  /** An animation begins. One listener each: the next one takes its place. */
  onStart: ((playing: Playing) => void) | null = null;
  /** An animation, or one pass of a repeating one, is through. Never of one that was replaced. */
  onComplete: ((playing: Playing) => void) | null = null;
  /** An animation reaches one of its events. */
  onEvent: ((name: string, playing: Playing) => void) | null = null;
  /** Speed of everything; 0 stands still. */
  timeScale = 1;

  private shown: FigureData | null = null;
  private held: FigureData | null = null;
  private loaded = false;
  /** The node's box is the figure's at rest, and follows the next figure. */
  private natural = false;
  /** Ends the notices of pictures that come or go. */
  private forget: (() => void) | null = null;
  private wanted = '';
  private rig: Rig | null = null;
  private dressed = '';
  private readonly tracks: Track[] = [];
  private layers: readonly Layer[] = [];
  private mixes = new Map<string, number>();
  private hooked: Attached[] = [];
  private readonly missed = new Set<string>();

  /** The figure's path, such as "Figures/mascot". What is played before it is loaded begins then. */
  get source(): string {
    return this.wanted;
  }

  set source(path: string) {
    if (path === this.wanted) return;
    this.data = path ? assets.get(path, 'figure') : null;
    this.wanted = path;
    if (path && !this.shown) void this.load(path);
  }

  get data(): FigureData | null {
    return this.shown;
  }

  /** Another figure ends all that the former one played. */
  set data(data: FigureData | null) {
    if (data === this.shown) return;
    if (this.shown) {
      this.stop();
      this.dressed = '';
    }
    this.shown = data;
    this.wanted = data?.name ?? '';
    if (this.loaded) this.hold(data);
    this.rig = data && new Rig(data.plan);
    this.layers = [];
    if (data) for (const track of this.tracks) for (const playing of track.all) this.equip(playing);
    this.dress();
    this.measure();
    this.redraw();
  }

  /** The set of pictures that it wears; empty or "default" for the figure's own. */
  get skin(): string {
    return this.dressed;
  }

  set skin(name: string) {
    this.dressed = name;
    this.dress();
    if (this.body) this.colour(this.body);
    this.pose();
  }

  /** What plays on the first track; setting it plays it. */
  get animation(): string {
    return this.current()?.name ?? '';
  }

  set animation(name: string) {
    if (name) this.play(name);
    else this.stop();
  }

  /** Plays an animation at once, in place of all that its track held. */
  play(name: string, options: PlayOptions = {}): Playing {
    const track = this.trackOf(options);
    const before = track.playing;
    track.clear();
    const playing = this.enter(track, name, options);
    this.passOver(before, playing);
    this.look();
    return playing;
  }

  /** Plays an animation after all that its track holds; behind a repeating one, when its present pass is through. */
  queue(name: string, options: PlayOptions = {}): Playing {
    const track = this.trackOf(options);
    const playing = this.enter(track, name, options);
    if (track.playing === playing) this.look();
    return playing;
  }

  /** Shows one moment of an animation and stands still; the next `play` moves again. */
  freeze(name: string, time: number): Playing {
    return this.play(name, { loop: false, from: time, timeScale: 0, mix: 0 });
  }

  /** Ends one track, or all; the pose stays. What plays next doesn't pass over from it. */
  stop(track?: number): void {
    const ended = track === undefined ? this.tracks : [this.tracks[track]];
    for (const one of ended) one?.clear();
    this.rig?.mix(0);
  }

  /** Ends everything and stands at rest. */
  reset(): void {
    this.stop();
    this.layers = [];
    this.pose();
  }

  /** What a track plays, or the final pose of which it shows. */
  current(track = 0): Playing | null {
    return this.tracks[track]?.playing ?? null;
  }

  /** Seconds of an animation; 0 where there is none of that name. */
  duration(name: string): number {
    return this.shown?.animations.get(name)?.duration ?? 0;
  }

  /** Passes over from one animation to the other within so many seconds. */
  setMix(from: string, to: string, seconds: number): void {
    this.mixes.set(`${from}>${to}`, seconds);
  }

  get sockets(): readonly Attached[] {
    return this.hooked;
  }

  /** Lets a node follow a part's place, angle and size. */
  attach(part: string, node: Node): void {
    this.detach(node);
    this.hooked.push({ part, node });
    if (this.rig && !this.rig.find(part)) console.error(`figure "${this.wanted}" has no part "${part}"`);
    this.pose();
  }

  detach(node: Node): void {
    this.hooked = this.hooked.filter((socket) => socket.node !== node);
  }

  createBody(): Container | null {
    const { pixi } = display;
    if (!pixi || !this.rig) return null;
    const body = new pixi.Container({ children: this.rig.limbs.map(() => new pixi.Sprite()) });
    body.tint = this.color;
    this.colour(body);
    this.pose(body);
    return body;
  }

  refit(): void {
    const box = this.shown?.box;
    if (box && (this.node.width !== box.width || this.node.height !== box.height)) this.natural = false;
  }

  override _copyTo(twin: Figure): void {
    super._copyTo(twin);
    twin.timeScale = this.timeScale;
    if (this.shown) twin.data = this.shown;
    else twin.source = this.wanted;
    if (this.dressed !== twin.dressed) twin.skin = this.dressed;
  }

  protected override onLoad(): void {
    this.loaded = true;
    this.hold(this.shown);
  }

  protected override update(dt: number): void {
    const time = dt * this.timeScale;
    for (const track of this.tracks) if (this.rig) track.advance(time);
    this.rig?.advance(time);
    this.look();
  }

  protected override onDestroy(): void {
    this.loaded = false;
    this.hold(null);
  }

  override _dispose(): void {
    super._dispose();
    for (const track of this.tracks) track.abandon();
    this.hooked = [];
  }

  private async load(path: string): Promise<void> {
    const loading = assets.load(path, 'figure');
    const data = await Promise.race([loading, wait(PATIENCE)]);
    if (this.wanted !== path || this.shown || !this.isValid) return;
    // Without a figure its animations still end, so that nothing waits for ever.
    const stand = new FigureData(path, { parts: {}, animations: {} });
    this.data = data ?? stand;
    const late = data === undefined && (await loading);
    if (late && this.shown === stand && this.isValid) this.comeLate(late);
  }

  /** What repeats goes on, and of what is through the end is seen. */
  private comeLate(data: FigureData): void {
    const played = this.tracks.map(({ all }) => all.at(-1));
    const { skin } = this;
    this.data = data;
    this.skin = skin;
    for (const playing of played) {
      if (!playing) continue;
      const { name, options } = playing;
      const repeats = options.loop ?? data.animations.get(name)?.loop;
      const end = { from: this.duration(name), timeScale: 0, mix: 0 };
      this.play(name, { ...options, on: {}, ...(!repeats && end) });
    }
  }

  private hold(data: FigureData | null): void {
    data?.addRef();
    this.held?.decRef();
    this.held = data;
    this.forget?.();
    this.forget = data?.onChange(() => this.redraw()) ?? null;
  }

  /** Without a size of its own the node takes the figure's, so that it can be touched and laid out. */
  private measure(): void {
    const { node, shown } = this;
    if (!shown || !(this.natural || (node.width === 0 && node.height === 0))) return;
    const { x, y, width, height } = shown.box;
    if (!width || !height) return;
    node.setSize(width, height).setAnchor(-x / width, -y / height);
    this.natural = true;
  }

  private trackOf({ track = 0 }: PlayOptions): Track {
    while (this.tracks.length <= track)
      this.tracks.push(new Track(this.notices, (from, to) => this.passOver(from, to)));
    return this.tracks[track]!;
  }

  private enter(track: Track, name: string, options: PlayOptions): Playing {
    const playing = new Playing(name, options);
    if (!this.isValid || !this.node.isValid) {
      playing._abandon();
      return playing;
    }
    this.equip(playing);
    track.add(playing);
    return playing;
  }

  /** Finds the animation of that name; an unknown one is through at once. */
  private equip(playing: Playing): void {
    const { data } = this;
    if (!data) return;
    playing.animation = data.animations.get(playing.name) ?? null;
    if (playing.animation) return;
    if (data.animations.size && !this.missed.has(playing.name))
      console.error(`figure "${data.name}" has no animation "${playing.name}"`);
    this.missed.add(playing.name);
    playing._pass();
  }

  private passOver(from: Playing | null, to: Playing): void {
    if (!from) return;
    const mix = to.options.mix ?? this.mixes.get(`${from.name}>${to.name}`) ?? this.data?.plan.mix ?? 0;
    this.rig?.mix(mix);
  }

  private dress(): void {
    const { rig, data, dressed } = this;
    const skin = data?.plan.skins?.[dressed];
    if (data?.animations.size && dressed && dressed !== 'default' && !skin)
      console.error(`figure "${data.name}" has no skin "${dressed}"`);
    rig?.dress(skin ?? {});
  }

  private colour(body: Container): void {
    this.rig?.limbs.forEach(({ look, part }, i) => {
      body.children[i]!.tint = look?.tint ?? part.tint ?? '#ffffff';
    });
  }

  /** Shows what the tracks play now; empty tracks leave the pose as it is. */
  private look(): void {
    const layers: Layer[] = [];
    for (const track of this.tracks) {
      const { playing } = track;
      if (playing?.animation) layers.push({ animation: playing.animation, time: playing.moment });
    }
    if (layers.length) this.layers = layers;
    this.pose();
  }

  private pose(body = this.body): void {
    const { rig } = this;
    if (!rig || (!body && !this.hooked.length)) return;
    rig.pose(this.layers);
    if (body)
      rig.limbs.forEach((limb, i) => {
        draw(limb, this.shown?.picture(limb.pose.picture), body.children[i] as PixiSprite);
      });
    for (const { part, node } of this.hooked) {
      const limb = rig.find(part);
      if (limb && node.isValid && node.parent) follow(node, limb, this.node);
    }
  }

  private readonly notices = {
    started: (playing: Playing) => attempt(this, 'onStart', () => this.onStart?.(playing)),
    completed: (playing: Playing) => attempt(this, 'onComplete', () => this.onComplete?.(playing)),
    event: (name: string, playing: Playing) => {
      attempt(this, 'onEvent', () => playing.options.on?.[name]?.());
      attempt(this, 'onEvent', () => this.onEvent?.(name, playing));
    },
  };
}

function draw(limb: Limb, frame: SpriteFrame | undefined, sprite: PixiSprite): void {
  const { part, matrix, opacity } = limb;
  sprite.visible = !!frame && opacity > 0;
  if (!frame || !sprite.visible) return;
  const { a, b, c, d, tx, ty } = matrix;
  sprite.texture = textureOf(frame);
  sprite.anchor.set(part.anchorX ?? 0.5, 1 - (part.anchorY ?? 0.5));
  sprite.position.set(tx, -ty);
  sprite.scale.set(Math.hypot(a, b), Math.hypot(c, d));
  sprite.skew.set(Math.atan2(-c, d), Math.atan2(-b, a));
  sprite.alpha = opacity;
}

/** Puts a node where a part stands, whatever the node hangs on. */
function follow(node: Node, { matrix: { a, b, c, d, tx, ty } }: Limb, owner: Node): void {
  const angle = Math.atan2(b, a) / RADIANS;
  const scaleX = Math.hypot(a, b);
  const scaleY = Math.hypot(c, d) * (a * d - b * c < 0 ? -1 : 1);
  if (node.parent === owner) {
    node.setPosition(tx, ty).setScale(scaleX, scaleY).angle = angle;
    return;
  }
  const scale = owner.worldScale;
  node.worldAngle = owner.worldAngle + (scale.x * scale.y < 0 ? -angle : angle);
  node.worldScale = { x: scale.x * scaleX, y: scale.y * scaleY };
  node.worldPosition = owner.toWorld(tx, ty);
}
