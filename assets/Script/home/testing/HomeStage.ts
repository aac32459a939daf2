import { vi } from 'vitest';
import { build, Label } from '#engine';
import mainScene from '../../../Scene/NewMainScene.tsx';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import type { Grade } from '../../data/grades.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import type { PVEModel } from '../../user/progress/PVEModel.ts';
import { Parent } from '../../user/settings/testing/parent.ts';
import { homePage } from '../map/homePage.ts';
import { MainScene } from '../scene/MainScene.ts';
import { childAt } from './climber.ts';

/** A child in the main scene. */
export class HomeStage extends Parent {
  readonly toasts: string[] = [];

  constructor() {
    super();
    vi.restoreAllMocks();
    for (const kind of ['debug', 'log', 'info', 'warn'] as const)
      vi.spyOn(console, kind).mockImplementation(() => {});
    vi.spyOn(ToastManager.Instance, 'showToast').mockImplementation(async (text) => {
      this.toasts.push(text);
    });
    MainScene.initialPage = COREPAGE.HomePage;
  }

  /** It has passed so many travels of its grade. */
  async enter(grade: Grade, passed: number, prepare: (progress: PVEModel) => void = () => {}): Promise<void> {
    prepare(childAt(grade, passed));
    const scene = build(mainScene);
    scene.setSize(this.stage.canvas.width, this.stage.canvas.height);
    this.stage.show(scene);
    await this.stage.until(() => homePage()?.goldNode);
    await this.stage.advance(0.6);
  }

  text(path: string): string {
    return this.stage.find(path).getComponent(Label)!.text;
  }
}
