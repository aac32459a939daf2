// What the paths below sound like.
import '../../../resources/Audio/index.ts';
import { Singleton } from '../../data/Singleton.ts';

/** The clip catalogue: a screen names a sound by its field here, whose value is the clip's path. */
export class AudioClips extends Singleton {
  /**
   * Fields belong to the instance, so a clip is read as `AudioClips.Instance.clickMap`, not from
   * the class. `this` is the class the getter is read from, and `GetInstance` is inherited from
   * `Singleton`.
   */
  static get Instance(): AudioClips {
    return this.GetInstance(AudioClips);
  }

  // Buttons, the map and its islands
  readonly commonEffect = 'Audio/选择地图按钮';
  /**
   * The same path as `commonEffect`. The two fields can be pointed at different clips later
   * without touching the screens that use them, but code that compares or stores paths can't tell
   * which of the two was meant.
   */
  readonly clickMap = 'Audio/选择地图按钮';
  readonly clickStartLevel = 'Audio/开始闯关按钮';
  readonly bgmGradeGate = 'Audio/bgm_grade_gate';
  readonly islandChange = 'Audio/islandChange';
  readonly islandUp = 'Audio/islandUp';

  // Parent gate, count-down, combos
  readonly parentVerifyEnter = 'Audio/Index/【家长验证】这里需要爸爸妈妈才能打开哦';
  /**
   * The path has no underscore between number and word, so it can't be derived from the field's
   * name. That holds for many fields here: go through the field and don't build paths from names.
   */
  readonly pve_321_go = 'Audio/Index/321go';
  /**
   * From here to `pve_answer_right_combo_5` the number in the field is the number in the path.
   * There are fields for 2 to 5, so a name put together from a combo count has to be kept in that
   * range: a count of 6 would read undefined.
   */
  readonly pve_answer_right_combo_2 = 'Audio/Index/combo_2';
  readonly pve_answer_right_combo_3 = 'Audio/Index/combo_3';
  readonly pve_answer_right_combo_4 = 'Audio/Index/combo_4';
  readonly pve_answer_right_combo_5 = 'Audio/Index/combo_5';
  readonly game_touch_subject_1 = 'Audio/Index/game_touch_subject_1';
  readonly game_touch_subject_2 = 'Audio/Index/game_touch_subject_2';

  // Level play and common music
  readonly map_bgm = 'Audio/PVE/gamepve_bgm_2';
  /**
   * The map's music is number 2 of a pair whose number 1 is listed below as `gamepve_bgm_1`. This
   * field is named after its use and that one after its file, so a search for the file name finds
   * this one by its value.
   */
  readonly pve_bgm = 'Audio/PVE/pvemain_challenge';
  /**
   * The path is spelled 'bankgrand'. It is a lookup key, so its spelling can't be changed here
   * alone.
   */
  readonly backgroundMusic_main = 'Audio/PVE/homepage_bankgrand';
  readonly gamepve_bgm_1 = 'Audio/PVE/gamepve_bgm_1';
  readonly clickNumber = 'Audio/PVE/normalclick';
  readonly clickDelete = 'Audio/PVE/delclick';
  readonly pve_answer_right = 'Audio/PVE/game_right';
  /**
   * `game_wrong` in the king battle group ends in the same file name but lies in another folder.
   * The last part of a path is therefore not enough to identify a clip.
   */
  readonly pve_answer_wrong = 'Audio/PVE/game_wrong';
  readonly pve_complete = 'Audio/PVE/闯关成功';
  readonly pve_fail_no_star = 'Audio/PVE/no_star_2';
  readonly pve_treasure_appears = 'Audio/PVE/treasure_appears';
  readonly pve_treasure_open = 'Audio/PVE/treasure_open';
  readonly game_experience_tips = 'Audio/PVE/game_experience_tips';
  readonly game_experience_tips_2 = 'Audio/PVE/game_experience_tips_2';
  readonly game_rating_start = 'Audio/PVE/game_rating_start';
  readonly game_no_level = 'Audio/PVE/game_no_level';
  readonly segment_up_level = 'Audio/PVE/segment_up_level';
  readonly ufoIn = 'Audio/PVE/ufo_in';
  readonly ufoOut = 'Audio/PVE/ufo_out';
  readonly ufoTakeIn = 'Audio/PVE/ufo_take_in';
  readonly ufoRight = 'Audio/PVE/ufo_right';
  readonly ufoWrong = 'Audio/PVE/ufo_wrong';

  // King battle
  readonly pvpfight_king_hill = 'Audio/PVP/pvp音效/pvpfight_king_hill';
  /**
   * The folder name mixes Latin and Chinese characters. Both are part of the key for this whole
   * group, so the path has to stay in the same encoding and form wherever it is copied.
   */
  readonly pvpfight_king_fireball = 'Audio/PVP/pvp音效/pvpfight_king_fireball';
  readonly pvpfight_king_broken = 'Audio/PVP/pvp音效/pvpfight_king_broken';
  readonly pvpfight_king_bigSkill = 'Audio/PVP/pvp音效/释放大招';
  readonly pvpfight_cover_broken = 'Audio/PVP/pvp音效/pvpfight_cover_broken';
  readonly pvpbadgechange_down = 'Audio/PVP/pvp音效/pvpbadgechange_down';
  readonly pvpbadgechange_up = 'Audio/PVP/pvp音效/pvpbadgechange_up';
  readonly pvpbadgepage_drawfail = 'Audio/PVP/pvp音效/pvpbadgepage_drawfail';
  readonly pvpbadgepage_win = 'Audio/PVP/pvp音效/pvpbadgepage_win';
  readonly matchpage_matched = 'Audio/PVP/pvp音效/matchpage_matched';
  readonly matchpage_searching = 'Audio/PVP/pvp音效/matchpage_searching';
  /**
   * Easily confused with `homepage_click_pveetr` below, which differs by the leading 'pvp' and has
   * a clip of its own. `homepage_click_pvpetr` is a third one, differing from that by a single
   * letter.
   */
  readonly pvphomepage_click_pveetr = 'Audio/PVP/pvp音效/pvphomepage_click_pveetr';
  readonly pvp_no_tickets = 'Audio/PVP/pvp音效/pvp_no_tickets';
  readonly homepage_click_pveetr = 'Audio/PVP/pvp音效/homepage_click_pveetr';
  readonly homepage_click_pvpetr = 'Audio/PVP/pvp音效/homepage_click_pvpetr';
  readonly there_are_no_more_challenges = 'Audio/PVP/pvp音效/there_are_no_more_challenges';
  readonly there_are_not_many_challenges_left = 'Audio/PVP/pvp音效/there_are_not_many_challenges_left';
  readonly game_end_1 = 'Audio/PVP/pvp音效/game_end_1';
  readonly game_end_2 = 'Audio/PVP/pvp音效/game_end_2';
  readonly game_in = 'Audio/PVP/pvp音效/game_in';
  readonly game_wrong = 'Audio/PVP/pvp音效/game_wrong';

  // Monster battle
  readonly battleBossBecomeStronger = 'Audio/Battle/boss_become_stronger';
  readonly battleBossStrongerAttack = 'Audio/Battle/boss_stronger_attack';
  readonly battleBossStrongerBeattack = 'Audio/Battle/boss_stronger_beattack';
  /**
   * This field has an underscore where its neighbours go on with a capital letter, so a name built
   * as 'battleBoss' plus 'Taunt' reads undefined.
   */
  readonly battleBoss_taunt = 'Audio/Battle/boss_taunt';
  readonly battleBossAttack = 'Audio/Battle/boss_attack';
  readonly battleBossIsdead = 'Audio/Battle/boss_isdead';
  readonly battleBossBeattack = 'Audio/Battle/boss_beattack';
  /**
   * From here on the clips are those without 'boss' in the path. They cover taunt, attack and
   * isdead; `battleBossBeattack` has no counterpart among them, so swapping the prefix doesn't
   * work for every action.
   */
  readonly battleTaunt = 'Audio/Battle/taunt';
  readonly battleAttack = 'Audio/Battle/attack';
  readonly battleIsdead = 'Audio/Battle/isdead';

  // A level's result
  readonly result_success_bgm = 'Audio/PVEResult/背景音';
  readonly result_success_kidsHappys = 'Audio/PVEResult/kidsHappys';
  readonly result_failed_bgm = 'Audio/PVEResult/未通关音效';
  readonly result_high_flg = 'Audio/PVEResult/标签闪光';
  readonly result_text = 'Audio/PVEResult/超神文件出现时';
  /**
   * The paths write the star count as a Chinese word, and for two it is 两, not the plain numeral
   * 二. A count is therefore turned into a clip through the field: 2 gives `result_star2` and so
   * '两星'. There is no field for 0 stars.
   */
  readonly result_star1 = 'Audio/PVEResult/一星';
  readonly result_star2 = 'Audio/PVEResult/两星';
  readonly result_star3 = 'Audio/PVEResult/三星';

  // Placement test
  readonly rating_introduce = 'Audio/Rating/请做个自我介绍';
  /**
   * The numbered fields of this group start at 8 and run without a gap to 14. The number is no
   * index from zero, and the introduction above has none.
   */
  readonly rating_8 = 'Audio/Rating/嗯嗯我记住啦';
  readonly rating_9 = 'Audio/Rating/你现在上几年级呢';
  readonly rating_10 = 'Audio/Rating/我们从哪里开始练习呢';
  readonly rating_11 = 'Audio/Rating/做几个测试题跳过简单的部分';
  readonly rating_12 = 'Audio/Rating/从最简单的关卡开始练习';
  /**
   * The comma and the exclamation marks are the full-width Chinese ones. Their ASCII look-alikes
   * would make a different key, so copy the path instead of typing it.
   */
  readonly rating_13 = 'Audio/Rating/Hi，我是绿豆！见到你很开心！';
  /**
   * Named after the scrolling of a list, while the paths of 8 to 13 are worded as spoken
   * sentences.
   */
  readonly rating_14 = 'Audio/Rating/列表滚动';

  // Guides
  readonly jumpStatus = 'Audio/Guide/JumpStatus';
  /**
   * The last part of the path begins with a capital in this group, the field with a small letter.
   * Where paths are case-sensitive, the two can't be exchanged.
   */
  readonly gradeGate = 'Audio/Guide/GradeGate';
  readonly jumpLevel = 'Audio/Guide/JumpLevel';

  // Seven missions
  readonly activity_1 = 'Audio/Activity/进度条';
  /**
   * The numbers up to 31 are labels and don't give an order of play: appearances, spoken lines and
   * mission names are mixed. `activityFlowers` stands between 28 and 29 without a number, so a
   * loop over numbers misses it.
   */
  readonly activity_2 = 'Audio/Activity/蓝色动物出现';
  readonly activity_3 = 'Audio/Activity/蓝色动物拱头';
  readonly activity_4 = 'Audio/Activity/蓝色动物露出头';
  readonly activity_5 = 'Audio/Activity/蓝色动物摸头';
  readonly activity_6 = 'Audio/Activity/蓝色动物跑进丛林';
  readonly activity_7 = 'Audio/Activity/蓝色动物现身';
  readonly activity_8 = 'Audio/Activity/蓝色动物站立挥手';
  readonly activity_9 = 'Audio/Activity/蓝色动物站立摸屁股';
  readonly activity_10 = 'Audio/Activity/绿豆出现';
  readonly activity_11 = 'Audio/Activity/缩头转场挥手';
  /**
   * The first of the clips named after a mission. The others are 13, 14, 18, 20 and 22 to 24; the
   * numbers between them are lines about the animal, so the missions can't be picked by one range.
   */
  readonly activity_12 = 'Audio/Activity/参加1次王者对战';
  readonly activity_13 = 'Audio/Activity/查看1次口算册';
  readonly activity_14 = 'Audio/Activity/观看1次知识点讲解视频';
  readonly activity_15 = 'Audio/Activity/看~那是它的手！马上就可以找到它啦！';
  /**
   * The question mark is full-width and so an ordinary character of the name. An ASCII one would
   * begin the query if the path became part of a URL.
   */
  readonly activity_16 = 'Audio/Activity/快看！那是什么？';
  readonly activity_17 = 'Audio/Activity/快看~它露出了脑袋！继续完成任务去寻找它吧！';
  /**
   * The percent sign belongs to the name. In a URL it has to be written as %25, since a bare one
   * at the end is a malformed escape, on which `decodeURIComponent` throws.
   */
  readonly activity_18 = 'Audio/Activity/练习正确率达到80%';
  readonly activity_19 = 'Audio/Activity/你可以摸摸它哦~';
  readonly activity_20 = 'Audio/Activity/使用1次拍照判题';
  readonly activity_21 = 'Audio/Activity/它跑到丛林里去了！累计完成7个任务，就能找到它啦！';
  readonly activity_22 = 'Audio/Activity/完成1关口算练习';
  readonly activity_23 = 'Audio/Activity/王者对战获得胜利';
  readonly activity_24 = 'Audio/Activity/学习时长满3分钟';
  /**
   * The wording is the second sentence of `activity_21` without the first, so playing both in a
   * row would say it twice.
   */
  readonly activity_25 = 'Audio/Activity/累计完成7个任务，就能找到它啦！';
  readonly activity_26 = 'Audio/Activity/提醒登录领取';
  readonly activity_27 = 'Audio/Activity/任务未解锁';
  readonly activity_28 = 'Audio/Activity/蓝色动物剧情';
  readonly activityFlowers = 'Audio/Activity/花开';
  /**
   * The three greetings number themselves from 1 in the path, so the field's number is 28 higher:
   * 29 is greeting 1 and 31 is greeting 3.
   */
  readonly activity_29 = 'Audio/Activity/打招呼1';
  readonly activity_30 = 'Audio/Activity/打招呼2';
  readonly activity_31 = 'Audio/Activity/打招呼3';

  // Achievements
  readonly achivement_achivementpopup_open = 'Audio/Achivement/achivementpopup_open';
  /**
   * 'Achivement' is spelled this way in the field, the folder and the file name. Changing the
   * spelling in one of them breaks either the callers or the lookup.
   */
  readonly achivement_achivementpopup_coin_drop = 'Audio/Achivement/coin_drop';
  readonly achivement_achivementpopup_coin_get = 'Audio/Achivement/coin_get';

  // Practice streak
  readonly flameBurn = 'Audio/flame/burn';
  readonly flameHaveRecord = 'Audio/flame/have_record';
  readonly flameIgnite = 'Audio/flame/ignite';
  readonly flameNoRecord = 'Audio/flame/no_record';

  // Treasure box
  readonly boxDown = 'Audio/OpenBox/box-down';
  /**
   * The files of this group are written with hyphens, which a field name can't contain without
   * quotes, hence the camel case on the left.
   */
  readonly boxOpen = 'Audio/OpenBox/box-open';
  readonly boxShine = 'Audio/OpenBox/box-shine';
  readonly cardFlip = 'Audio/OpenBox/card-flip';
  readonly cardShine = 'Audio/OpenBox/card-shine';

  // Home page
  readonly diamondInsert = 'Audio/PageHome/diamond-insert';
  /**
   * In the same folder as the hyphenated 'diamond-insert', yet in camel case: even within one
   * folder no single rule leads from field to path.
   */
  readonly upStair = 'Audio/PageHome/upStair';

  // Activity page
  readonly competition = 'Audio/PageActivity/competition';

  // Course directory
  readonly timeNotReached = 'Audio/CourseDirectory/TimeNotReached';
  readonly conditionNotMet = 'Audio/CourseDirectory/ConditionNotMet';

  // Type 97: fireworks
  readonly topic97_bgm = 'Audio/PVE/topic_97/烟花_音乐';
  /**
   * The part before the underscore changes within this type: the fireworks clips start with 烟花,
   * those for a right or wrong answer with 礼花.
   */
  readonly topic97_firework1 = 'Audio/PVE/topic_97/烟花_烟花1';
  readonly topic97_firework2 = 'Audio/PVE/topic_97/烟花_烟花2';
  readonly topic97_fly = 'Audio/PVE/topic_97/烟花_烟花升空';
  readonly topic97_bomb = 'Audio/PVE/topic_97/烟花_爆竹爆炸';
  readonly topic97_mung = 'Audio/PVE/topic_97/烟花_绿豆烟花';
  readonly topic97_right = 'Audio/PVE/topic_97/礼花_答对';
  readonly topic97_wrong = 'Audio/PVE/topic_97/礼花_答错';

  // Type 98: shop queue
  readonly topic98_bgm = 'Audio/PVE/topic_98/购物游戏_循环音乐';
  readonly topic98_answer_right = 'Audio/PVE/topic_98/音效_答对';
  readonly topic98_answer_wrong = 'Audio/PVE/topic_98/音效_答错';
  /**
   * A right answer has three clips in this type: the plain effect `topic98_answer_right`, this one
   * named after 绿豆, and the next named after 毛球. Pick by who is to be heard, not by the word
   * 'right'.
   */
  readonly topic98_character_answer_right = 'Audio/PVE/topic_98/1_答对_绿豆';
  readonly topic98_customer_answer_right = 'Audio/PVE/topic_98/2_答对_毛球';
  readonly topic98_skip = 'Audio/PVE/topic_98/5_跳过_毛球';
  readonly topic98_bubble = 'Audio/PVE/topic_98/音效_气泡出现';
  readonly topic98_customer_enter = 'Audio/PVE/topic_98/音效_毛球进入';

  // Type 99: farm
  readonly topic99_bgm = 'Audio/PVE/topic_99/bgm';
  readonly topic99_click_bottle = 'Audio/PVE/topic_99/click_bottle';
  readonly topic99_grow_cabbage = 'Audio/PVE/topic_99/grow_cabbage';
  readonly topic99_grow_carrot = 'Audio/PVE/topic_99/grow_carrot';
  readonly topic99_grow_purple_carrot = 'Audio/PVE/topic_99/grow_purple_carrot';
  readonly topic99_harvest = 'Audio/PVE/topic_99/harvest';
  /**
   * Types 100, 109, 122 and 124 have a clip called 'wrong' as well; the folder alone keeps them
   * apart.
   */
  readonly topic99_wrong = 'Audio/PVE/topic_99/wrong';

  // Type 100: farm boards
  readonly topic100_wrong = 'Audio/PVE/topic_100/wrong';

  // Type 106: caterpillar
  readonly topic106_bgm = 'Audio/PVE/topic_106/bgm';
  readonly topic106_crawlaway = 'Audio/PVE/topic_106/crawlaway';
  readonly topic106_crawl = 'Audio/PVE/topic_106/crawl';
  readonly topic106_down = 'Audio/PVE/topic_106/down';
  readonly topic106_fly = 'Audio/PVE/topic_106/fly';
  readonly topic106_jump = 'Audio/PVE/topic_106/jump';
  readonly topic106_right = 'Audio/PVE/topic_106/right';
  /**
   * A second clip for a right answer: `topic106_right` is 'right' and this one is 'right2', so the
   * two names aren't interchangeable.
   */
  readonly topic106_correct = 'Audio/PVE/topic_106/right2';

  // Type 107: tree climb
  readonly topic107_3 = 'Audio/PVE/topic107/鼓励配音';
  /**
   * This type's folder has no underscore before the number, unlike 'topic_106' and 'topic_109'.
   * The fields run from 3 to 25 without 9, 17 and 21, so a loop over them meets undefined. For the
   * opening story, parts 1 to 3 are fields 4 to 6.
   */
  readonly topic107_4 = 'Audio/PVE/topic107/开场剧情1';
  readonly topic107_5 = 'Audio/PVE/topic107/开场剧情2';
  readonly topic107_6 = 'Audio/PVE/topic107/开场剧情3';
  /**
   * The file name notes that the first second is enough. The field carries nothing but the path,
   * so a shorter playing time has to be set where the clip is played.
   */
  readonly topic107_7 = 'Audio/PVE/topic107/鸟妈妈担心（前1s即可）';
  readonly topic107_8 = 'Audio/PVE/topic107/跳跃成功（第一个hei）';
  readonly topic107_10 = 'Audio/PVE/topic107/跳跃失败（第2遍）';
  /**
   * The two endings are separate clips: this is the perfect one and the next the encouraging one.
   * Fields 19 and 20 add to the perfect ending, as their paths tell.
   */
  readonly topic107_11 = 'Audio/PVE/topic107/完美结局';
  readonly topic107_12 = 'Audio/PVE/topic107/鼓励结局';
  readonly topic107_13 = 'Audio/PVE/topic107/开场剧情_大风吹';
  readonly topic107_14 = 'Audio/PVE/topic107/开场剧情_绿豆着急来回走';
  readonly topic107_15 = 'Audio/PVE/topic107/开场剧情_小鸟滑落转场';
  readonly topic107_16 = 'Audio/PVE/topic107/绿豆答错';
  readonly topic107_18 = 'Audio/PVE/topic107/绿豆答对（果冻树冠音）V2';
  readonly topic107_19 = 'Audio/PVE/topic107/完美结局_彩带飘';
  readonly topic107_20 = 'Audio/PVE/topic107/完美结局绿豆笑';
  readonly topic107_22 = 'Audio/PVE/topic107/小鸟飞到绿豆头V2';
  readonly topic107_23 = 'Audio/PVE/topic107/选择正确答案';
  readonly topic107_24 = 'Audio/PVE/topic107/答错题目';
  readonly topic107_25 = 'Audio/PVE/topic107/转备好了吗';
  readonly topic107_bgm = 'Audio/PVE/topic107/bgm';

  // Type 109: electric circuit
  readonly topic109Des = 'Audio/PVE/topic_109/topic_109_des';
  readonly topic109Wrong1 = 'Audio/PVE/topic_109/topic_109_wrong_1';
  readonly topic109Wrong2 = 'Audio/PVE/topic_109/topic_109_wrong_2';
  /**
   * Three sets share this beginning: `topic109Right1` and `topic109Right2`, the same names with
   * 'Box' or 'Music' added, and the plain `topic109Right`. The first variant has a box clip but no
   * music, so the suffixes can't be added to either number freely.
   */
  readonly topic109Right1 = 'Audio/PVE/topic_109/topic_109_right_1';
  readonly topic109Right2 = 'Audio/PVE/topic_109/topic_109_right_2';
  readonly topic109Guide1 = 'Audio/PVE/topic_109/topic_109_guide_1';
  readonly topic109Guide2 = 'Audio/PVE/topic_109/topic_109_guide_2';
  readonly topic109Bgm = 'Audio/PVE/topic_109/bgm';
  readonly topic109CircuitBroken = 'Audio/PVE/topic_109/circuit_broken';
  readonly topic109ElectronBroken = 'Audio/PVE/topic_109/electron_broken';
  readonly topic109Right2Music = 'Audio/PVE/topic_109/right_2_music';
  readonly topic109Right2Box = 'Audio/PVE/topic_109/right_2_box';
  readonly topic109TopicIn = 'Audio/PVE/topic_109/topic_in';
  readonly topic109Right1Box = 'Audio/PVE/topic_109/right_1_box';
  readonly topic109GBeanIn = 'Audio/PVE/topic_109/gbean_in';
  readonly topic109Right = 'Audio/PVE/topic_109/right';
  readonly topic109Wrong = 'Audio/PVE/topic_109/wrong';
  readonly topic109BulbBroken = 'Audio/PVE/topic_109/bulb_broken';

  // Type 110: fruit frames
  readonly topic110Chick = 'Audio/PVE/topic_110/110_click';
  readonly topic110Fruit = 'Audio/PVE/topic_110/110_fruit';
  readonly topic110PaoPao = 'Audio/PVE/topic_110/110_paopao';
  readonly topic110Right = 'Audio/PVE/topic_110/110_right';
  readonly topic110Wrong = 'Audio/PVE/topic_110/110_wrong';
  readonly topic110HeMaShow = 'Audio/PVE/topic_110/110_show';
  readonly topic110TopicShow = 'Audio/PVE/topic_110/110_topic_show';
  readonly topic110ShipEat1 = 'Audio/PVE/topic_110/110_ship_eat_1';
  readonly topic110ShipEat2 = 'Audio/PVE/topic_110/110_ship_eat_2';
  readonly topic110ShipEat3 = 'Audio/PVE/topic_110/110_ship_eat_3';
  /**
   * The music puts the type number last, while the other clips of this type put it first.
   */
  readonly topic110Bgm = 'Audio/PVE/topic_110/bgm_110';

  // Type 113: animal lands
  readonly topic113Bgm = 'Audio/PVE/topic_113/bgm_113';
  /**
   * Here the number comes last in every path of the type.
   */
  readonly topic113Whistle = 'Audio/PVE/topic_113/whistle_113';
  readonly topic113Right = 'Audio/PVE/topic_113/right_113';
  readonly topic113Wrong = 'Audio/PVE/topic_113/wrong_113';
  readonly topic113Cow = 'Audio/PVE/topic_113/cow_113';
  readonly topic113Pig = 'Audio/PVE/topic_113/pig_113';
  /**
   * This path really ends in 'chick', whereas `topic110Chick` and `topic114Chick` lead to files
   * called 'click'. The same ending of a field doesn't mean the same kind of sound.
   */
  readonly topic113Chick = 'Audio/PVE/topic_113/chick_113';

  // Type 114: car course
  readonly topic114Bgm = 'Audio/PVE/topic_114/bgm_114';
  readonly topic114Right = 'Audio/PVE/topic_114/114_right';
  readonly topic114Wrong = 'Audio/PVE/topic_114/114_wrong';
  readonly topic114Chick = 'Audio/PVE/topic_114/114_click';
  readonly topic114Show = 'Audio/PVE/topic_114/114_show';
  readonly topic114Brake = 'Audio/PVE/topic_114/114_brake';
  readonly topic114Go = 'Audio/PVE/topic_114/114_go';
  readonly topic114Whistle = 'Audio/PVE/topic_114/114_whistle';
  readonly topic114Course = 'Audio/PVE/topic_114/114_course';
  /**
   * These five add a three-letter code to the general course clip above. The field has the code
   * with a capital first letter, the path in small letters: 'czc' is reached through
   * `topic114CourseCzc`.
   */
  readonly topic114CourseCzc = 'Audio/PVE/topic_114/114_course_czc';
  readonly topic114CourseJhc = 'Audio/PVE/topic_114/114_course_jhc';
  readonly topic114CourseJkc = 'Audio/PVE/topic_114/114_course_jkc';
  readonly topic114CourseLxc = 'Audio/PVE/topic_114/114_course_lxc';
  readonly topic114CourseTlj = 'Audio/PVE/topic_114/114_course_tlj';

  // Type 117: conveyor
  readonly topic117Bgm = 'Audio/PVE/topic_117/bgm_117';
  readonly topic117Right = 'Audio/PVE/topic_117/117_right';
  readonly topic117Wrong = 'Audio/PVE/topic_117/117_wrong';
  readonly topic117ClickEffect = 'Audio/PVE/topic_117/117_click_effect';
  readonly topic117FruiteShowEffect = 'Audio/PVE/topic_117/117_fruite_show_effect';
  readonly topic117MoveEffect = 'Audio/PVE/topic_117/117_move_effect';
  readonly topic117LihuaEffect = 'Audio/PVE/topic_117/117_lihua_effect';
  /**
   * Not the same clip as `topic117Right`: with and without 'Effect' are two files, for right as
   * well as for wrong answers. Type 118 makes the same distinction.
   */
  readonly topic117RightEffect = 'Audio/PVE/topic_117/117_right_effect';
  readonly topic117TopicShowEffect = 'Audio/PVE/topic_117/117_topic_show_effect';
  readonly topic117WrongEffect = 'Audio/PVE/topic_117/117_wrong_effect';

  // Type 118: gophers
  readonly topic118Bgm = 'Audio/PVE/topic_118/bgm';
  readonly topic118Right1 = 'Audio/PVE/topic_118/right_1';
  readonly topic118Right2 = 'Audio/PVE/topic_118/right_2';
  readonly topic118Wrong1 = 'Audio/PVE/topic_118/wrong_1';
  readonly topic118Wrong2 = 'Audio/PVE/topic_118/wrong_2';
  readonly topic118RightEffect = 'Audio/PVE/topic_118/right_effect';
  readonly topic118WrongEffect = 'Audio/PVE/topic_118/wrong_effect';
  readonly topic118IntoGround = 'Audio/PVE/topic_118/into_ground';
  readonly topic118OutGround = 'Audio/PVE/topic_118/out_ground';

  // Type 120: football
  readonly topic_120_bgm = 'Audio/PVE/topic_120/bgm';
  /**
   * Unlike the types around it, this one has an underscore before the type number in its fields
   * and bare numbers after it. What a clip is for can be read from its path alone.
   */
  readonly topic_120_1 = 'Audio/PVE/topic_120/答错音效绿豆pose';
  readonly topic_120_2 = 'Audio/PVE/topic_120/答对蓄力踢球';
  readonly topic_120_3 = 'Audio/PVE/topic_120/答对一次蓄力';
  readonly topic_120_4 = 'Audio/PVE/topic_120/弹簧声1';
  /**
   * The second of two spring sounds, whose own numbers 1 and 2 are fields 4 and 5.
   */
  readonly topic_120_5 = 'Audio/PVE/topic_120/弹簧声2';
  readonly topic_120_6 = 'Audio/PVE/topic_120/欢呼跳跃';
  readonly topic_120_7 = 'Audio/PVE/topic_120/球门出现';
  readonly topic_120_8 = 'Audio/PVE/topic_120/球门消失';
  readonly topic_120_9 = 'Audio/PVE/topic_120/欢呼';
  readonly topic_120_10 = 'Audio/PVE/topic_120/短距离高抛';
  readonly topic_120_11 = 'Audio/PVE/topic_120/短距离滚';
  /**
   * Three paths speak of gathering force: 2 and 3 for a right answer, and this one for the kick
   * alone.
   */
  readonly topic_120_12 = 'Audio/PVE/topic_120/蓄力踢';

  // Type 122: abacus
  readonly topic122Bgm = 'Audio/PVE/topic_122/bgm';
  readonly topic122BeadPullAway = 'Audio/PVE/topic_122/bead_pull_away';
  readonly topic122TopicMove = 'Audio/PVE/topic_122/topic_move';
  readonly topic122Right = 'Audio/PVE/topic_122/right';
  readonly topic122Wrong = 'Audio/PVE/topic_122/wrong';
  readonly topic122BeadIn = 'Audio/PVE/topic_122/bead_in';
  readonly topic122BeadEmpty = 'Audio/PVE/topic_122/bead_empty';

  // Type 124: dollies
  readonly topic124Bgm = 'Audio/PVE/topic_124/bgm';
  readonly topic124Wrong = 'Audio/PVE/topic_124/wrong';
  readonly topic124Right = 'Audio/PVE/topic_124/right';
  /**
   * Voices come in pairs, next to the single clips `topic124Wrong` and `topic124Right`. The
   * numbers start at 1, so an index counted from 0 needs 1 added.
   */
  readonly topic124WrongVoice1 = 'Audio/PVE/topic_124/wrong_voice_1';
  readonly topic124WrongVoice2 = 'Audio/PVE/topic_124/wrong_voice_2';
  readonly topic124RightVoice1 = 'Audio/PVE/topic_124/right_voice_1';
  readonly topic124RightVoice2 = 'Audio/PVE/topic_124/right_voice_2';
  /**
   * Field and path share the spelling 'cliced'; callers depend on the one and the lookup on the
   * other.
   */
  readonly topic124ClicedDolly = 'Audio/PVE/topic_124/cliced_dolly';
  readonly topic124PlaceDolly = 'Audio/PVE/topic_124/place_dolly';
  readonly topic124DollyOut = 'Audio/PVE/topic_124/dolly_out';
  readonly topic124GetOnDolly = 'Audio/PVE/topic_124/get_on_dolly';
}
