// The parts above the application shell, those that others build on first. Each makes itself known when it loads.
import './Script/data/CommonRes.ts';
import './Script/user/UserCenter.ts';
import './Script/user/activities/ActivityManager.ts';
import './Script/activity/missions/ActivitySevenMissionIncentives.ts';
import './Script/user/login/LoginManager.ts';
import './Script/user/login/LoginModule.ts';
import './Script/level/data/PVETopicDataManager.ts';
import './Script/home/guide/NewbieGuideManager.ts';
import './Script/home/guide/PlayerGuideDataManager.ts';
import './Script/battle/PVPGameManager.ts';
import './Script/battle/questions/PVPTopicCreateManager.ts';
import './Script/placement/RatingManagerV2.ts';
import './Script/rewards/achievements/AchievementDataManager.ts';
import './Script/activity/CompoundADManager.ts';
import './Script/parents/photo/openPhotograph.ts';
import './Script/book/WrongQuestionSetDataManager.ts';
import './Script/birds/ActivitySaveBird.ts';
