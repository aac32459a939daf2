import type { SoundBook } from '#engine/audio/index';
import {
  bell,
  brush,
  celesta,
  clap,
  drum,
  flute,
  guitar,
  horn,
  kalimba,
  marimba,
  pizzicato,
  strings,
  toyPiano,
  wood,
  woodblock,
} from './instruments.ts';
import {
  air,
  baa,
  below,
  chirp,
  cry,
  drip,
  glitter,
  growl,
  hum,
  moo,
  oink,
  paper,
  pop,
  quack,
  slide,
  soft,
  sound,
  spring,
  tap,
  thud,
  tick,
  whistle,
  woof,
} from './noises.ts';

const patter = '10110101101011010110101101';

/** The sounds of the question screens, by path. */
export const questions: SoundBook = {
  // Type 97: fireworks
  'Audio/PVE/topic_97/烟花_烟花1': below(
    sound(0.07, [thud, '1', 0.8], [glitter, "005'3'5'1'3'5'3'", 0.4], [air(2600, 900, 0.9, 1), '1', 0.3]),
  ),
  'Audio/PVE/topic_97/烟花_烟花2': below(
    sound(
      0.06,
      [thud, '1001', 0.8],
      [glitter, "003'5'1''5'3'1''5'3'5'", 0.4],
      [air(3200, 1000, 1.1, 1), '1', 0.3],
    ),
  ),
  'Audio/PVE/topic_97/烟花_烟花升空': below(
    sound(0.1, [{ ...slide(-17, 0.6), vibrato: [0.3, 9] }, "1''-----", 0.6], [air(700, 3000, 0.7), '1', 0.4]),
  ),
  'Audio/PVE/topic_97/烟花_爆竹爆炸': below(
    sound(0.07, [thud, '1010110101', 0.9], [clap, '1010110101', 0.5]),
  ),
  'Audio/PVE/topic_97/烟花_绿豆烟花': sound(
    0.08,
    [thud, '1', 0.7],
    [cry('iei'), "001'---", 0.6],
    [bell, "00135 1'3'5'", 0.6],
    [glitter, "00005'3'5'3'", 0.3],
  ),
  'Audio/PVE/topic_97/礼花_答对': sound(
    0.08,
    [toyPiano, "561'3'"],
    [glitter, "00005'3'5'", 0.4],
    [clap, '0001', 0.3],
  ),
  'Audio/PVE/topic_97/礼花_答错': soft(sound(0.12, [toyPiano, '5-3-2'], [air(900, 300, 0.5), '001', 0.3])),

  // Type 98: the shop's queue
  'Audio/PVE/topic_98/音效_答对': sound(0.08, [bell, "5'1''", 0.7], [marimba, "51'"], [tick, '11', 0.3]),
  'Audio/PVE/topic_98/音效_答错': soft(sound(0.13, [marimba, '4-3'], [pizzicato, 'b7,-7,,', 0.7])),
  'Audio/PVE/topic_98/1_答对_绿豆': sound(0.1, [cry('iei', -6), "3-05-1'---"]),
  'Audio/PVE/topic_98/2_答对_毛球': sound(0.1, [cry('ua', -5), '5,-01-03--'], [pop, "00000000001'", 0.4]),
  'Audio/PVE/topic_98/5_跳过_毛球': sound(0.12, [cry('muo', 4), '5,--3,---'], [brush, '00000010101', 0.3]),
  'Audio/PVE/topic_98/音效_气泡出现': soft(sound(0.05, [pop, "501'"])),
  'Audio/PVE/topic_98/音效_毛球进入': sound(0.11, [spring, '1000 5', 0.6], [thud, '00010001', 0.4]),

  // Types 99 to 105: the farm
  'Audio/PVE/topic_99/click_bottle': tap(sound(0.05, [wood, '5'], [pop, '1', 0.4])),
  // Up to ten grow one after another.
  'Audio/PVE/topic_99/grow_cabbage': soft(
    sound(0.08, [paper, '10101', 0.4], [slide(-7, 0.4), '1----', 0.5], [pop, "000001'", 0.8]),
  ),
  'Audio/PVE/topic_99/grow_carrot': soft(
    sound(0.08, [paper, '1010', 0.4], [slide(-9, 0.3), '3---', 0.5], [pop, "00003'", 0.8]),
  ),
  'Audio/PVE/topic_99/grow_purple_carrot': soft(
    sound(0.08, [paper, '1010', 0.4], [slide(-5, 0.35), '5----', 0.5], [pop, "000005'", 0.8]),
  ),
  'Audio/PVE/topic_99/harvest': sound(0.09, [pop, '1 3 5', 0.7], [marimba, "0001351'"], [paper, '1', 0.4]),
  'Audio/PVE/topic_99/wrong': soft(sound(0.13, [pizzicato, '4-3-1'], [thud, '00001', 0.4])),
  'Audio/PVE/topic_100/wrong': soft(sound(0.13, [pizzicato, '3-b3-1'], [woodblock, '00002,', 0.5])),
  'Audio/PVE/topic_103/right_chick': sound(0.08, [chirp, "3-05-01'--0 1'--"]),
  'Audio/PVE/topic_103/wrong_chick': soft(sound(0.12, [{ ...chirp, bend: [-4, 0.12] }, '5--03---'])),
  'Audio/PVE/topic_103/run_chick': soft(
    sound(0.09, [drum, patter, 0.35], [chirp, '10 5000 30 10050003010005', 0.35]),
  ),
  'Audio/PVE/topic_103/right_pig': sound(0.09, [oink, '1,-03,-05,--']),
  'Audio/PVE/topic_103/wrong_pig': soft(sound(0.12, [{ ...oink, bend: [4, 0.2] }, '1,--05,,---'])),
  'Audio/PVE/topic_103/run_pig': soft(
    sound(0.1, [drum, patter, 0.6], [oink, '0001,-0000000003,-00000 1,-', 0.4]),
  ),
  'Audio/PVE/topic_103/right_cow': sound(0.13, [moo, '5,,---0 1,-----']),
  'Audio/PVE/topic_103/wrong_cow': soft(sound(0.13, [{ ...moo, bend: [3, 0.6] }, '4,,--------'])),
  'Audio/PVE/topic_103/run_cow': soft(
    sound(
      0.14,
      [drum, '101010101010101010', 0.6],
      [woodblock, '101010101010101010', 0.3],
      [moo, '00005,,-----', 0.5],
    ),
  ),

  // Type 106: the caterpillar
  'Audio/PVE/topic_106/crawlaway': sound(0.1, [pizzicato, "1020304050601'0"], [brush, '10101010101', 0.3]),
  'Audio/PVE/topic_106/crawl': soft(sound(0.12, [pizzicato, '1030203040'], [brush, '1010101010', 0.3])),
  'Audio/PVE/topic_106/down': sound(0.1, [slide(12, 0.7), '1-------', 0.5], [spring, '000000001,', 0.5]),
  'Audio/PVE/topic_106/fly': sound(
    0.09,
    [flute, "135 1'-3'-5'---", 0.5],
    [air(600, 1500, 0.3), '10010010010', 0.3],
    [glitter, "0000000005'3'5'", 0.3],
  ),
  'Audio/PVE/topic_106/jump': sound(0.1, [spring, '1'], [pop, "00005'", 0.5]),
  'Audio/PVE/topic_106/right': sound(0.09, [marimba, "1351'"], [pop, '1', 0.4]),
  'Audio/PVE/topic_106/right2': sound(0.09, [marimba, "351'3'"], [bell, "0003'", 0.5]),
  'Audio/PVE/topic_106/right_chick': sound(0.08, [chirp, "3-05-1'--", 0.6], [marimba, '35', 0.7]),
  'Audio/PVE/topic_106/wrong_chick': soft(
    sound(0.12, [{ ...chirp, bend: [-4, 0.12] }, '5--3---', 0.6], [marimba, '3-2', 0.7]),
  ),

  // Types 107 and 108: the tree and the birds
  'Audio/PVE/topic107/鸟妈妈担心（前1s即可）': sound(0.09, [{ ...chirp, bend: [-5, 0.08] }, '3-03-05--03--']),
  'Audio/PVE/topic107/跳跃成功（第一个hei）': sound(0.09, [cry('ei', -7), "1'--"]),
  'Audio/PVE/topic107/跳跃失败（第2遍）': sound(
    0.1,
    [slide(9, 0.4), '3----', 0.4],
    [thud, '000001', 0.8],
    [spring, '0000001,', 0.3],
  ),
  'Audio/PVE/topic107/完美结局': sound(
    0.15,
    [horn, "1-135---6-5-1'-----", 0.6],
    [celesta, "00001'3'5'-00001'3'5'1''"],
    [strings, "(135)-------(461')---(351')-----", 0.3],
    [drum, '1000100010001', 0.4],
  ),
  'Audio/PVE/topic107/鼓励结局': sound(
    0.2,
    [kalimba, '3-5-6-5-3-2-1'],
    [strings, '(1,5,)-------(4,1)---(1,5,)---', 0.4],
  ),
  // The bean speaks in the wind.
  'Audio/PVE/topic107/开场剧情_大风吹': soft(
    sound(0.5, [air(350, 900, 1.8, 0.5), '1'], [air(900, 400, 2.2, 0.5), '0010', 0.8], [paper, '00101', 0.2]),
  ),
  'Audio/PVE/topic107/开场剧情_绿豆着急来回走': sound(
    0.13,
    [pizzicato, '1 3 1 3 2 4 2 4 1 3 1 3'],
    [woodblock, '101010101010', 0.4],
  ),
  'Audio/PVE/topic107/开场剧情_小鸟滑落转场': sound(
    0.1,
    [slide(14, 1), "1'----------", 0.6],
    [chirp, '0000003-3-3-', 0.3],
    [paper, '00000000001', 0.4],
  ),
  'Audio/PVE/topic107/绿豆答错': soft(
    sound(0.12, [cry('ao', 3), '3-0', 0.9], [cry('ou', 5), '0001,---', 0.9]),
  ),
  'Audio/PVE/topic107/绿豆答对（果冻树冠音）V2': sound(
    0.08,
    [spring, '1'],
    [drip, '00005', 0.5],
    [marimba, "00001'", 0.4],
  ),
  'Audio/PVE/topic107/完美结局_彩带飘': sound(
    0.08,
    [air(900, 3200, 0.7), '1', 0.5],
    [glitter, "00003'5'1''5'3'", 0.5],
  ),
  'Audio/PVE/topic107/完美结局绿豆笑': sound(0.1, [cry('ei', 2), "1'-05-01'-05-03--"]),
  'Audio/PVE/topic107/小鸟飞到绿豆头V2': sound(
    0.07,
    [air(700, 1400, 0.18), '101010', 0.5],
    [chirp, '0000003-5--', 0.5],
  ),

  // Type 109: the electric circuit
  'Audio/PVE/topic_109/circuit_broken': sound(
    0.07,
    [tick, "5'03'02'", 0.7],
    [{ ...hum(23), release: 0.1 }, '1--0 1-', 0.4],
    [slide(7, 0.3), '0000003---', 0.4],
  ),
  'Audio/PVE/topic_109/electron_broken': sound(0.06, [glitter, "5'03'05'", 0.5], [tick, '10100101', 0.6]),
  'Audio/PVE/topic_109/bulb_broken': sound(
    0.07,
    [bell, "5'", 0.6],
    [slide(12, 0.5), '3-----', 0.5],
    [tick, '0010010', 0.4],
  ),
  'Audio/PVE/topic_109/right_1_box': sound(
    0.08,
    [tick, '1', 0.5],
    [toyPiano, '0135'],
    [hum(15), '000 1----', 0.25],
  ),
  'Audio/PVE/topic_109/right_2_box': sound(
    0.08,
    [tick, '1', 0.5],
    [toyPiano, "01351'3'"],
    [hum(19), '0000 3-----', 0.25],
  ),
  'Audio/PVE/topic_109/right_2_music': sound(
    0.13,
    [toyPiano, "1-351'-5-3'---"],
    [horn, "0000 1'-5-1'----", 0.4],
    [clap, '0010001000', 0.25],
  ),
  'Audio/PVE/topic_109/topic_in': sound(0.09, [air(400, 1300, 0.6), '1', 0.5], [woodblock, '0000031', 0.6]),
  'Audio/PVE/topic_109/gbean_in': sound(
    0.1,
    [woodblock, '10101010', 0.6],
    [cry('ei', -6), "000000001'--", 0.6],
  ),
  'Audio/PVE/topic_109/right': sound(0.08, [toyPiano, "351'"], [glitter, "0005'", 0.3]),
  'Audio/PVE/topic_109/wrong': soft(
    sound(0.12, [toyPiano, '3-b3'], [{ ...hum(27), release: 0.1 }, '1---', 0.3]),
  ),

  // Types 110 to 112: fruit frames and the hippo's boat
  'Audio/PVE/topic_110/110_click': tap(sound(0.05, [drip, '5'], [wood, "01'", 0.6])),
  'Audio/PVE/topic_110/110_fruit': sound(0.08, [drip, "5 3 1'", 0.8], [marimba, '135', 0.5]),
  'Audio/PVE/topic_110/110_paopao': sound(0.09, [pop, "1 0 3 5 0 2 1' 0 5"]),
  'Audio/PVE/topic_110/110_right': sound(0.09, [marimba, "1351'"], [pop, "0000 5'", 0.5]),
  'Audio/PVE/topic_110/110_wrong': soft(sound(0.13, [marimba, '3-2'], [drip, '0001,', 0.7])),
  'Audio/PVE/topic_110/110_show': sound(
    0.12,
    [growl('mua', -5, { attack: 0.08 }), '1,,-----', 0.8],
    [pop, '00000001030', 0.5],
  ),
  'Audio/PVE/topic_110/110_topic_show': sound(0.09, [air(500, 1500, 0.5), '1', 0.4], [drip, "0001351'", 0.8]),
  'Audio/PVE/topic_110/110_ship_eat_1': sound(0.1, [drip, '3', 0.7], [growl('nam', -3), '01,,-01,,-']),
  'Audio/PVE/topic_110/110_ship_eat_2': sound(0.1, [drip, '5', 0.7], [growl('nam', -3), '03,,-01,,-03,,-']),
  'Audio/PVE/topic_110/110_ship_eat_3': sound(
    0.1,
    [drip, "1'", 0.7],
    [growl('nam', -3), '03,,-03,,-05,,---'],
  ),

  // Types 113 and 116: the animals' lands
  'Audio/PVE/topic_113/whistle_113': sound(0.1, [whistle, "3'--03'------"]),
  'Audio/PVE/topic_113/right_113': sound(
    0.09,
    [kalimba, "1351'"],
    [bell, "0003'", 0.5],
    [clap, '0001', 0.25],
  ),
  'Audio/PVE/topic_113/wrong_113': soft(sound(0.13, [pizzicato, '3-2-1'], [woodblock, '00001,', 0.4])),
  'Audio/PVE/topic_113/cow_113': sound(0.13, [moo, '5,,--------']),
  'Audio/PVE/topic_113/pig_113': sound(0.11, [oink, '1,-01,--']),
  'Audio/PVE/topic_113/chick_113': sound(0.09, [chirp, '3-03-05--']),

  // Types 114 and 115: the cars
  'Audio/PVE/topic_114/114_right': sound(0.09, [toyPiano, "1351'"], [clap, '0001', 0.3]),
  'Audio/PVE/topic_114/114_wrong': soft(sound(0.13, [toyPiano, '3-2'], [thud, '001', 0.4])),
  'Audio/PVE/topic_114/114_click': tap(sound(0.05, [wood, '3'], [woodblock, '5', 0.3])),
  'Audio/PVE/topic_114/114_show': sound(0.08, [air(500, 1800, 0.4), '1', 0.4], [toyPiano, '000135']),
  'Audio/PVE/topic_114/114_brake': sound(
    0.1,
    [{ ...slide(-3, 0.5), vibrato: [0.4, 17] }, "6'----", 0.35],
    [air(1500, 500, 0.7), '1', 0.6],
    [thud, '000001', 0.4],
  ),
  'Audio/PVE/topic_114/114_go': sound(
    0.1,
    [{ ...hum(21, 0.5), bend: [-9, 1.2] }, '3------------', 0.8],
    [air(400, 1700, 1.2), '00001', 0.4],
    [horn, '5-5', 0.4],
  ),
  'Audio/PVE/topic_114/114_whistle': sound(0.11, [whistle, "5'-05'----"]),
  'Audio/PVE/topic_114/114_course': sound(
    0.1,
    [hum(18, 0.5), '1---------------', 0.8],
    [air(300, 900, 1.6), '1', 0.4],
  ),
  // Each vehicle drives in with its own voice: jeep, tractor, coach, taxi, ambulance.
  'Audio/PVE/topic_114/114_course_jkc': sound(
    0.1,
    [hum(17, 0.5), '1--------------', 0.8],
    [horn, '00000000(13)-(13)--', 0.5],
  ),
  'Audio/PVE/topic_114/114_course_tlj': sound(
    0.1,
    [hum(8, 0.9), '5,----------------', 0.9],
    [thud, '10010010010010', 0.3],
  ),
  'Audio/PVE/topic_114/114_course_lxc': sound(
    0.1,
    [hum(13, 0.4), '6,---------------', 0.8],
    [horn, '000000(1,5,)-----', 0.5],
    [air(1800, 600, 0.6), '00000000000001', 0.3],
  ),
  'Audio/PVE/topic_114/114_course_czc': sound(
    0.1,
    [hum(21, 0.4), '2-------------', 0.7],
    [horn, '000000(35)0(35)0(35)', 0.5],
  ),
  'Audio/PVE/topic_114/114_course_jhc': sound(
    0.1,
    [hum(19, 0.4), '1---------------', 0.6],
    [flute, "1'---5---1'---5---", 0.5],
  ),

  // Type 117: the conveyor
  'Audio/PVE/topic_117/117_right': sound(0.1, [cry('iei'), "1'-03'---", 0.7], [marimba, "1351'", 0.8]),
  'Audio/PVE/topic_117/117_wrong': soft(sound(0.12, [cry('ou', 4), '3,---', 0.7], [marimba, '3-2', 0.7])),
  'Audio/PVE/topic_117/117_click_effect': tap(sound(0.05, [wood, '3'], [tick, "1'", 0.3])),
  'Audio/PVE/topic_117/117_fruite_show_effect': sound(0.07, [pop, "1351'"]),
  'Audio/PVE/topic_117/117_move_effect': soft(
    sound(0.1, [hum(11, 0.5), '1------------', 0.6], [woodblock, '1010101010101', 0.5]),
  ),
  'Audio/PVE/topic_117/117_lihua_effect': sound(
    0.06,
    [thud, '1', 0.6],
    [glitter, "05'3'1''5'3'5'", 0.5],
    [air(2400, 900, 0.6, 1), '1', 0.3],
  ),
  'Audio/PVE/topic_117/117_right_effect': sound(0.09, [marimba, "351'"], [bell, "003'", 0.5]),
  'Audio/PVE/topic_117/117_topic_show_effect': sound(0.09, [spring, '1', 0.5], [marimba, "000351'", 0.8]),
  'Audio/PVE/topic_117/117_wrong_effect': soft(sound(0.13, [marimba, '3-b3'], [tick, '1010', 0.3])),

  // Type 118: the gophers
  'Audio/PVE/topic_118/right_1': sound(0.1, [cry('iei', -5), "5-01'---"]),
  'Audio/PVE/topic_118/right_2': sound(0.1, [cry('ai', -5), "1'-01'-03'---"]),
  'Audio/PVE/topic_118/wrong_1': soft(sound(0.13, [cry('ao', 4), '5-03---'])),
  'Audio/PVE/topic_118/wrong_2': soft(sound(0.1, [cry('ie', 3), '505030--'])),
  'Audio/PVE/topic_118/right_effect': sound(
    0.07,
    [thud, '1', 0.5],
    [marimba, "01351'"],
    [glitter, "00005'3'", 0.3],
  ),
  'Audio/PVE/topic_118/wrong_effect': soft(sound(0.12, [thud, '1', 0.5], [pizzicato, '03-b3', 0.9])),
  'Audio/PVE/topic_118/into_ground': soft(sound(0.07, [slide(10, 0.25), '1---', 0.5], [paper, '0001', 0.5])),
  'Audio/PVE/topic_118/out_ground': soft(
    sound(0.07, [paper, '1', 0.4], [slide(-10, 0.2), '05---', 0.5], [pop, "00001'", 0.5]),
  ),

  // Types 120 and 121: football
  'Audio/PVE/topic_120/答错音效绿豆pose': soft(
    sound(0.12, [cry('ou', 5), '1---', 0.7], [marimba, '3-b3', 0.8]),
  ),
  'Audio/PVE/topic_120/答对蓄力踢球': sound(
    0.08,
    [slide(-9, 0.5), '1------', 0.5],
    [thud, '00000001'],
    [air(600, 2000, 0.5), '00000001', 0.5],
  ),
  'Audio/PVE/topic_120/答对一次蓄力': sound(
    0.08,
    [slide(-7, 0.5), '1------', 0.5],
    [bell, "0000000 1'", 0.6],
  ),
  'Audio/PVE/topic_120/弹簧声1': sound(0.08, [spring, '3']),
  'Audio/PVE/topic_120/弹簧声2': sound(0.08, [spring, '5'], [pop, "0005'", 0.4]),
  'Audio/PVE/topic_120/欢呼跳跃': sound(
    0.1,
    [cry('iei'), "5-1'----", 0.7],
    [spring, '0003', 0.4],
    [clap, '0000101011', 0.4],
  ),
  'Audio/PVE/topic_120/球门出现': sound(
    0.09,
    [air(400, 1400, 0.5), '1', 0.5],
    [thud, '000001', 0.7],
    [woodblock, '0000035', 0.4],
  ),
  'Audio/PVE/topic_120/球门消失': sound(0.09, [air(1400, 400, 0.5), '1', 0.7], [slide(9, 0.4), '3----', 0.3]),
  'Audio/PVE/topic_120/欢呼': sound(
    0.13,
    [cry('aea', -3), '5-----------', 0.5],
    [cry('eia', -5), "01'---------", 0.45],
    [cry('aia', -4), '003-----------', 0.45],
    [clap, '0010110110110110', 0.4],
    [whistle, "000003'-5'---", 0.25],
  ),
  'Audio/PVE/topic_120/短距离高抛': sound(
    0.08,
    [thud, '1', 0.8],
    [slide(-12, 0.35), '05----', 0.4],
    [thud, '000000001', 0.5],
  ),
  'Audio/PVE/topic_120/短距离滚': sound(
    0.07,
    [thud, '1', 0.7],
    [woodblock, '00101010010010001', 0.3],
    [brush, '00101010010010001', 0.2],
  ),
  'Audio/PVE/topic_120/蓄力踢': sound(
    0.08,
    [slide(-14, 0.7), '1---------', 0.5],
    [thud, '0000000001'],
    [air(700, 2600, 0.7), '0000000001', 0.5],
  ),

  // Types 122 and 123: the abacus
  'Audio/PVE/topic_122/bead_pull_away': sound(0.05, [woodblock, '3 0 5'], [brush, '1', 0.3]),
  'Audio/PVE/topic_122/topic_move': sound(0.08, [air(500, 1300, 0.5), '1', 0.5], [woodblock, '0000135', 0.6]),
  'Audio/PVE/topic_122/right': sound(0.1, [guitar, "3561'"], [bell, "0003'", 0.5]),
  'Audio/PVE/topic_122/wrong': soft(sound(0.14, [guitar, '5-3-2'], [woodblock, '00001,', 0.5])),
  'Audio/PVE/topic_122/bead_in': soft(sound(0.05, [woodblock, '5'], [wood, "1'", 0.6])),
  'Audio/PVE/topic_122/bead_empty': sound(0.06, [woodblock, '5 3 1 0 5,'], [brush, '1', 0.4]),

  // Type 124: dollies
  'Audio/PVE/topic_124/wrong': soft(sound(0.13, [kalimba, '3-2'], [woodblock, '0001,', 0.5])),
  'Audio/PVE/topic_124/right': sound(0.09, [kalimba, "351'3'"], [bell, "0005'", 0.5]),
  'Audio/PVE/topic_124/cliced_dolly': tap(sound(0.05, [wood, '1'], [pop, '03', 0.5])),
  'Audio/PVE/topic_124/place_dolly': sound(0.06, [thud, '1', 0.7], [woodblock, '035', 0.6]),
  'Audio/PVE/topic_124/dolly_out': sound(
    0.1,
    [drum, '1011010110101101', 0.5],
    [hum(12, 0.5), '1--------------', 0.4],
    [horn, '(35)0(35)--', 0.5],
  ),
  'Audio/PVE/topic_124/get_on_dolly': sound(0.08, [spring, '3', 0.6], [thud, '00001', 0.6]),
  'Audio/PVE/topic_124/dog_in': soft(sound(0.1, [drum, patter, 0.4], [woof, '0001,-03,-', 0.6])),
  'Audio/PVE/topic_124/duck_in': soft(sound(0.1, [drum, patter, 0.3], [quack, '003,-03,-03,--', 0.6])),
  'Audio/PVE/topic_124/sheep_in': soft(sound(0.1, [drum, patter, 0.4], [baa, '0001,-------', 0.6])),
};
