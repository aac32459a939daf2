import { fonts } from './assets/fonts.ts';
import { DESIGN_WIDTH, director } from './core/director.ts';
import { frame } from './core/frame.ts';
import type { Margins } from './core/Place.ts';
import { display } from './display.ts';
import { fitWindow, unsafeUnits } from './fit.ts';
import { keepTapsApart } from './input/pageTaps.ts';
import { touches } from './input/touch.ts';
import { turnWheel } from './input/wheel.ts';
import { Pace } from './Pace.ts';
import { Screen } from './pixi/screen.ts';
import { Sides } from './Sides.ts';
import { renewTexts } from './widgets/TextPainter.ts';

/** Page pixels that a line of the mouse wheel stands for. */
const LINE = 34;

/** Page pixels of the window in which the device's notch, corners and lines lie. */
function safeArea(): Margins {
  const probe = document.createElement('div');
  probe.style.cssText =
    'position:fixed;visibility:hidden;padding:env(safe-area-inset-top,0px) 0 env(safe-area-inset-bottom,0px)';
  document.body.append(probe);
  const { paddingTop, paddingBottom } = getComputedStyle(probe);
  probe.remove();
  return { top: Number.parseFloat(paddingTop) || 0, bottom: Number.parseFloat(paddingBottom) || 0 };
}

/** Runs the game on a canvas that fills its parent element; with `runs` off, the caller advances and draws each frame. */
export async function openPage(canvas: HTMLCanvasElement, { runs = true } = {}): Promise<void> {
  const [screen] = await Promise.all([Screen.open(canvas), fonts.loadFirst()]);
  const sides = screen.edges && new Sides(canvas, screen.edges);
  let fit = fitWindow(1, 1);
  let beyond = director.beyond;

  const resize = () => {
    const density = window.devicePixelRatio || 1;
    const { width: across, height: up } = window.screen;
    const deviceShape = Math.max(across, up) / Math.min(across, up);
    fit = fitWindow(window.innerWidth, window.innerHeight, density, deviceShape);
    const { left, top, width, height, scale } = fit;
    Object.assign(canvas.style, {
      left: `${left}px`,
      top: `${top}px`,
      width: `${width}px`,
      height: `${height}px`,
    });
    const resolution = Math.min(density, 3);
    sides?.place(fit, window.innerWidth);
    beyond = unsafeUnits(fit, window.innerHeight, safeArea());
    screen.resize(width, height, resolution, scale, beyond.bottom);
    director.resize(DESIGN_WIDTH, height / scale - beyond.top - beyond.bottom, beyond);
    const textResolution = Math.max(1, resolution * scale);
    if (textResolution === display.textResolution) return;
    display.textResolution = textResolution;
    renewTexts();
  };
  resize();
  window.addEventListener('resize', () => {
    resize();
    // A canvas is empty after its size changed, and not every frame of the screen is ours.
    display.render?.();
  });

  screen.show(director.world);
  display.render = () => {
    screen.render();
    sides?.follow(director.canvas);
  };

  const place = (event: MouseEvent) => ({
    x: (event.clientX - fit.left) / fit.scale,
    y: (fit.height - (event.clientY - fit.top)) / fit.scale - beyond.bottom,
  });
  takeInput(canvas, place);
  canvas.addEventListener(
    'wheel',
    (event) => {
      // Some browsers count in lines.
      const step = (event.deltaMode === WheelEvent.DOM_DELTA_LINE ? LINE : 1) / fit.scale;
      turnWheel(place(event), event.deltaX * step, event.deltaY * step);
    },
    { passive: true },
  );
  if (runs) runFrames();
}

function takeInput(
  canvas: HTMLCanvasElement,
  place: (event: PointerEvent) => { x: number; y: number },
): void {
  canvas.style.touchAction = 'none';
  keepTapsApart(canvas, place);
  canvas.addEventListener('pointerdown', (event) => {
    if (event.button !== 0) return;
    canvas.setPointerCapture(event.pointerId);
    const at = place(event);
    touches.start(event.pointerId, at.x, at.y);
  });
  canvas.addEventListener('pointermove', (event) => {
    const at = place(event);
    touches.move(event.pointerId, at.x, at.y);
  });
  canvas.addEventListener('pointerup', (event) => {
    const at = place(event);
    touches.end(event.pointerId, at.x, at.y);
  });
  canvas.addEventListener('pointercancel', (event) => touches.cancel(event.pointerId));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  window.addEventListener('keydown', (event) => director.events.emit('key-down', event.key));
}

/** Frames in which a new scene puts itself together: so long the last picture of the one before stays. */
const ASSEMBLY = 2;

/** At most 60 frames a second; out of sight the game stands still, and goes on where it was. */
function runFrames(): void {
  const pace = new Pace();
  let last = performance.now();
  let assembled = 0;
  const run = (now: number) => {
    requestAnimationFrame(run);
    if (!pace.takes(now)) return;
    const elapsed = Math.max(0, now - last);
    last = now;
    if (frame.isHeld) return;
    frame.advance(elapsed / 1000);
    if (frame.count > assembled) display.render?.();
  };
  requestAnimationFrame(run);
  director.events.on('scene-launched', () => {
    assembled = frame.count + ASSEMBLY;
  });
  window.addEventListener('online', () => director.events.emit('online'));
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) director.hide('page');
    else director.show('page');
  });
  director.events.on('hide', () => touches.cancelAll());
  director.events.on('show', () => {
    last = performance.now();
  });
}
