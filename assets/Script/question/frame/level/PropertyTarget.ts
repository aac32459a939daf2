import { Align, Component, Sprite, SpriteFrame } from '#engine';
import { ResourceManager } from '../../../app/assets/ResourceManager.ts';
import { themeBackgrounds, themesWithHills } from '../../../data/questions/themes.ts';
import { questionType } from '../../../data/questions/topicTypes.ts';

/** Parts of a level that look otherwise where its questions have a theme. */
export enum TargetKey {
  PVESceneBG = 'PVESceneBG',
  /** The hills, which a scene of its own has no room for. */
  PVESceneBottomNode = 'PVESceneBottomNode',
}

const OUT_OF_SIGHT = -2000;

/** Gives its node the look of a question type's theme. */
export class PropertyTarget extends Component {
  targetKey = TargetKey.PVESceneBG;

  private wanted = '';

  updateTopicTheme(type: number): void {
    const theme = questionType(type)?.theme;
    if (!theme) return;
    if (this.targetKey === TargetKey.PVESceneBG) void this.loadImg(themeBackgrounds[theme]);
    else if (!themesWithHills.has(theme)) this.getComponent(Align)!.bottom = OUT_OF_SIGHT;
  }

  /** The picture so far stays until the new one is there; the latest request wins. */
  async loadImg(path: string): Promise<void> {
    this.wanted = path;
    const picture = await ResourceManager.Instance.PreloadLoadCache(path);
    const sprite = this.getComponent(Sprite);
    if (!(picture instanceof SpriteFrame) || !sprite || path !== this.wanted || !this.isValid) return;
    sprite.spriteFrame = picture;
    ResourceManager.keepAssets(this.node, picture);
  }
}
