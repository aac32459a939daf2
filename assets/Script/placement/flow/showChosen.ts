import type { Label, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

interface Choice {
  sprBG: Sprite;
  sfSelect: PicturePath;
  sfUnSelect: PicturePath;
  lblGrade: Label;
}

export function showChosen({ sprBG, sfSelect, sfUnSelect, lblGrade }: Choice, select: boolean): void {
  sprBG.picture = select ? sfSelect : sfUnSelect;
  lblGrade.color = select ? '#F2F9FF' : '#75C3FF';
}
