import { KnowledgeTrophy } from '../../../assets/resources/Prefabs/pieces/achievements/badges.tsx';
import { over } from '../over.tsx';

export default over(<KnowledgeTrophy title="完成12个知识点练习" />);
