import type { Line, SoundBook } from '#engine/audio/index';

const say = (text: string): Line => ({ say: text });

const GRADES = { '1_1': '幼儿园', '2_1': '一年级', '2_2': '二年级', '2_3': '三年级' };
const TERMS = { 1: '上学期', 2: '下学期' };

/** The names of the grades and terms that a child can choose. */
const grades = Object.fromEntries(
  Object.entries(GRADES).flatMap(([grade, name]) =>
    Object.entries(TERMS).map(([term, half]) => [
      `Audio/Rating/grade_${grade}_${term}`,
      say(grade === '1_1' ? name : name + half),
    ]),
  ),
);

/** What is said, by path. */
export const lines: SoundBook = {
  'Audio/Index/【家长验证】这里需要爸爸妈妈才能打开哦': say('这里需要爸爸妈妈才能打开哦'),
  'Audio/Index/game_touch_subject_1': say('点一点题目，再听一遍吧'),
  'Audio/Index/game_touch_subject_2': say('想一想，哪个才是正确答案呢？'),

  'Audio/PVE/game_experience_tips': say('完成练习，就能收集能量石哦'),
  'Audio/PVE/game_experience_tips_2': say('再加把劲，马上就要升级啦！'),
  'Audio/PVE/game_rating_start': say('小测试开始啦，加油！'),
  'Audio/PVE/game_no_level': say('后面的关卡还在准备中哦'),
  'Audio/PVP/pvp音效/pvp_no_tickets': say('今天的挑战券用完了，明天等你来挑战哦！'),
  'Audio/PVP/pvp音效/there_are_no_more_challenges': say('今天没有挑战机会啦，明天再来吧！'),
  'Audio/PVP/pvp音效/there_are_not_many_challenges_left': say('挑战机会不多啦，要加油哦！'),

  ...grades,
  'Audio/Rating/rating_test_start': say('口算小测试，请你自己来回答哦！'),
  'Audio/Rating/请做个自我介绍': say('请做个自我介绍吧！'),
  'Audio/Rating/嗯嗯我记住啦': say('嗯嗯，我记住啦！'),
  'Audio/Rating/你现在上几年级呢': say('你现在上几年级呢？'),
  'Audio/Rating/我们从哪里开始练习呢': say('我们从哪里开始练习呢？'),
  'Audio/Rating/做几个测试题跳过简单的部分': say('做几个测试题，跳过简单的部分。'),
  'Audio/Rating/从最简单的关卡开始练习': say('从最简单的关卡开始练习。'),
  'Audio/Rating/Hi，我是绿豆！见到你很开心！': say('嗨，我是绿豆！见到你很开心！'),

  'Audio/Guide/JumpStatus': say('这里是你现在的关卡哦'),
  'Audio/Guide/GradeGate': say('选一个年级，去新的地方看看吧！'),
  'Audio/Guide/JumpLevel': say('已经学会了？可以从这里开始哦！'),

  'Audio/Activity/参加1次王者对战': say('参加一次王者对战'),
  'Audio/Activity/查看1次口算册': say('查看一次口算册'),
  'Audio/Activity/观看1次知识点讲解视频': say('观看一次知识点讲解视频'),
  'Audio/Activity/看~那是它的手！马上就可以找到它啦！': say('看，那是它的手！马上就可以找到它啦！'),
  'Audio/Activity/快看！那是什么？': say('快看！那是什么？'),
  'Audio/Activity/快看~它露出了脑袋！继续完成任务去寻找它吧！': say(
    '快看，它露出了脑袋！继续完成任务去寻找它吧！',
  ),
  'Audio/Activity/练习正确率达到80%': say('练习正确率达到百分之八十'),
  'Audio/Activity/你可以摸摸它哦~': say('你可以摸摸它哦！'),
  'Audio/Activity/使用1次拍照判题': say('使用一次拍照判题'),
  'Audio/Activity/它跑到丛林里去了！累计完成7个任务，就能找到它啦！': say(
    '它跑到丛林里去了！累计完成六个任务，就能找到它啦！',
  ),
  'Audio/Activity/完成1关口算练习': say('完成一关口算练习'),
  'Audio/Activity/王者对战获得胜利': say('王者对战获得胜利'),
  'Audio/Activity/学习时长满3分钟': say('学习时长满三分钟'),
  'Audio/Activity/累计完成7个任务，就能找到它啦！': say('累计完成六个任务，就能找到它啦！'),
  'Audio/Activity/提醒登录领取': say('请爸爸妈妈帮你登录，就可以领取啦！'),
  'Audio/Activity/任务未解锁': say('这个任务还没有解锁哦'),

  'Audio/flame/have_record': say('太棒了，今天的火苗点燃啦！明天也要来练习哦！'),
  'Audio/flame/no_record': say('完成一次练习，就能点燃今天的火苗哦！'),
  'Audio/CourseDirectory/TimeNotReached': say('时间还没到，再等一等哦'),
  'Audio/CourseDirectory/ConditionNotMet': say('先完成前面的练习，就能打开这里啦'),

  // The second line begins four seconds after the first.
  'Audio/PVE/topic_106/plot_second_world': say('毛毛虫的数字不见啦！'),
  'Audio/PVE/topic_106/plot_third_world': say('快把数字卡片送给它吧！'),

  'Audio/PVE/topic107/鼓励配音': say('没关系，再试一次，一定可以的！'),
  'Audio/PVE/topic107/开场剧情1': say('小鸟别怕！'),
  'Audio/PVE/topic107/开场剧情2': say('选择正确答案，就可以帮助小鸟回家！'),
  'Audio/PVE/topic107/开场剧情3': say('算一算，选出正确答案，送小鸟回家吧！'),
  'Audio/PVE/topic107/选择正确答案': say('选择正确答案，就可以帮助小鸟回家啦！'),
  'Audio/PVE/topic107/答错题目': say('答错题目，会失去拯救小鸟的机会哦！一共有五次答错机会！'),
  'Audio/PVE/topic107/转备好了吗': say('准备好了吗？'),

  'Audio/PVE/topic_109/topic_109_des': say('电路断开了，快来帮我修好它吧！'),
  'Audio/PVE/topic_109/topic_109_wrong_1': say('哎呀，再想一想！'),
  'Audio/PVE/topic_109/topic_109_wrong_2': say('差一点点，再试一次！'),
  'Audio/PVE/topic_109/topic_109_right_1': say('答对啦！'),
  'Audio/PVE/topic_109/topic_109_right_2': say('真厉害！'),
  'Audio/PVE/topic_109/topic_109_guide_1': say('先算出第一步吧！'),
  'Audio/PVE/topic_109/topic_109_guide_2': say('再算出最后的答案吧！'),

  'Audio/PVE/topic_124/wrong_voice_1': say('再想一想哦！'),
  'Audio/PVE/topic_124/wrong_voice_2': say('差一点点，再试试！'),
  'Audio/PVE/topic_124/right_voice_1': say('太棒了！'),
  'Audio/PVE/topic_124/right_voice_2': say('答对啦，真厉害！'),
};
