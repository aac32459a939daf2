import { RankPanel } from '../../pieces/battle/rankView.tsx';

export default <RankPanel name="View_victory01" title="战无不胜" ribbon="Texture/art/ribbon" rays />;
