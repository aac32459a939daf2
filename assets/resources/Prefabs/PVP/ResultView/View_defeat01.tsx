import { RankPanel } from '../../pieces/battle/rankView.tsx';

export default (
  <RankPanel name="View_defeat01" title="再接再厉" ribbon="Texture/art/ribbon-blue" rays={false} />
);
