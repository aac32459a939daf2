// The parts above the application shell that others call upward. Each makes itself known when it loads.
import './Script/data/CommonRes.ts';
import './Script/activity/missions/ActivitySevenMissionIncentives.ts';
import './Script/user/login/LoginModule.ts';
import './Script/level/data/PVETopicDataManager.ts';
import './Script/home/guide/NewbieGuideManager.ts';
import './Script/battle/PVPGameManager.ts';
import './Script/battle/questions/PVPTopicCreateManager.ts';
import './Script/placement/RatingManagerV2.ts';
import './Script/rewards/achievements/AchievementDataManager.ts';
import './Script/activity/CompoundADManager.ts';
import './Script/parents/photo/openPhotograph.ts';
import './Script/book/WrongQuestionSetDataManager.ts';
import './Script/birds/ActivitySaveBird.ts';
