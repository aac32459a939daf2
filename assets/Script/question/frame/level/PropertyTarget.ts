import { assets, Component, Sprite, SpriteFrame } from '#engine';
import { ResourceManager } from '../../../app/assets/ResourceManager.ts';
import { themeBackgrounds, themesWithHills } from '../../../data/questions/themes.ts';
import { questionType } from '../../../data/questions/topicTypes.ts';

/** Parts of a level that look otherwise where its questions have a theme. */
export enum TargetKey {
  PVESceneBG = 'PVESceneBG',
  /** The hills, which a scene of its own has no room for. */
  PVESceneBottomNode = 'PVESceneBottomNode',
}

/** Gives its node the look of a question type's theme, and its own back for a type without one. */
export class PropertyTarget extends Component {
  targetKey = TargetKey.PVESceneBG;

  private own: string | undefined;
  private wanted = '';

  updateTopicTheme(type: number): void {
    const theme = questionType(type)?.theme;
    this.own ??= this.wanted = this.getComponent(Sprite)?.picture ?? '';
    if (this.targetKey === TargetKey.PVESceneBG)
      void this.loadImg(theme ? themeBackgrounds[theme] : this.own);
    else this.node.active = !theme || themesWithHills.has(theme);
  }

  /** The picture so far stays until the new one is there: at once if it was preloaded. The latest request wins. */
  async loadImg(path: string): Promise<void> {
    if (path === this.wanted) return;
    this.wanted = path;
    const picture =
      assets.get(path, 'spriteFrame') ?? (await ResourceManager.Instance.PreloadLoadCache(path));
    const sprite = this.getComponent(Sprite);
    if (!(picture instanceof SpriteFrame) || !sprite || path !== this.wanted || !this.isValid) return;
    sprite.spriteFrame = picture;
    ResourceManager.keepAssets(this.node, picture);
  }
}
