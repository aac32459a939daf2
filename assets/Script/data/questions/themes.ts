import type { Theme } from './QuestionType.ts';

/** The picture behind a themed level. */
export const themeBackgrounds: Readonly<Record<Theme, string>> = {
  fireworks: 'topic_theme/topic_97/TopicView97_Bg',
  restaurant: 'topic_theme/topic_98/bg_topic_98',
  farm: 'topic_theme/topic_99/img_bg_99',
  garden: 'topic_theme/topic_106/topicview_bg_106',
  tree: 'topic_theme/topic_107/tree-bg',
  circuit: 'topic_theme/topic_109/bg_topic_109',
  meadow: 'topic_theme/topic_100/bg_100',
  burrows: 'topic_theme/topic_118/bg_118',
  abacus: 'topic_theme/topic_122/bg_122',
};
