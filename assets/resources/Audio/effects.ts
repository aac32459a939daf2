import type { SoundBook } from '#engine/audio/index';
import {
  bell,
  brush,
  celesta,
  clap,
  clarinet,
  drum,
  flute,
  guitar,
  horn,
  kalimba,
  marimba,
  pizzicato,
  strings,
  triangle,
  wood,
  woodblock,
} from './instruments.ts';
import {
  air,
  below,
  chirp,
  cry,
  glitter,
  growl,
  hum,
  paper,
  pop,
  slide,
  soft,
  sound,
  spring,
  tap,
  thud,
  tick,
} from './noises.ts';

/** Buttons, the map, popups, results and battles, by path. */
export const effects: SoundBook = {
  'Audio/选择地图按钮': tap(sound(0.05, [wood, "1'"], [pop, '1', 0.35])),
  'Audio/开始闯关按钮': sound(0.08, [marimba, "1351'"], [pop, "0001'", 0.5]),
  'Audio/islandChange': sound(0.09, [air(300, 1600, 0.8), '1', 0.5], [kalimba, "135631'", 0.9]),
  'Audio/islandUp': sound(0.1, [slide(-12, 0.7), '1,-------', 0.3], [celesta, "1,3,5,1351'3'"]),

  // Three beats a second apart, and off.
  'Audio/Index/321go': sound(0.5, [marimba, '505050'], [bell, "0000001'", 0.9], [woodblock, '101010', 0.5]),
  'Audio/Index/combo_2': sound(0.08, [celesta, '35'], [pop, '01', 0.5]),
  'Audio/Index/combo_3': sound(0.08, [celesta, "351'"], [pop, '001', 0.5]),
  'Audio/Index/combo_4': sound(0.08, [celesta, "351'3'"], [glitter, "0005'", 0.4]),
  'Audio/Index/combo_5': sound(
    0.08,
    [celesta, "351'3'5'"],
    [glitter, "00005'3'5'1'", 0.4],
    [clap, '00001', 0.3],
  ),

  'Audio/PVE/normalclick': tap(sound(0.05, [wood, '5'], [woodblock, "1'", 0.3])),
  'Audio/PVE/delclick': tap(sound(0.06, [wood, '52'], [woodblock, '5', 0.3])),
  'Audio/PVE/game_right': sound(0.08, [wood, "3-5-1'"], [bell, "0000 1'", 0.6]),
  'Audio/PVE/game_wrong': soft(sound(0.14, [wood, '3-1--'], [pizzicato, '1,-5,,', 0.3])),
  'Audio/PVE/闯关成功': sound(
    0.14,
    [horn, "5,135--351'---", 0.8],
    [celesta, "0000001'3'5'1''"],
    [drum, '1000001', 0.5],
  ),
  'Audio/PVE/no_star_2': sound(0.2, [pizzicato, '5-3-2-1'], [clarinet, '000000b7,--', 0.3]),
  'Audio/PVE/treasure_appears': sound(0.08, [thud, '1', 0.7], [celesta, "05,1351'3'5'", 0.9]),
  'Audio/PVE/treasure_open': sound(
    0.08,
    [woodblock, '1,', 0.5],
    [bell, "00(135)000(1'3'5')"],
    [glitter, "0005'3'1'5'3'", 0.3],
  ),
  'Audio/PVE/segment_up_level': sound(
    0.13,
    [horn, "1113---5---1'---", 0.8],
    [bell, "000000000001'3'5'", 0.7],
    [drum, '11110001', 0.5],
  ),
  'Audio/PVE/ufo_in': sound(0.1, [{ ...slide(14, 1.1), vibrato: [0.8, 7] }, '5------------']),
  'Audio/PVE/ufo_out': sound(0.1, [{ ...slide(-16, 1), vibrato: [0.8, 8] }, "5'---------"]),
  'Audio/PVE/ufo_take_in': sound(
    0.06,
    [{ ...slide(-12, 0.6), tremolo: [0.5, 14] }, "1'---------"],
    [pop, "00000000001'", 0.8],
  ),
  'Audio/PVE/ufo_right': sound(
    0.09,
    [celesta, "151'5'"],
    [{ ...slide(-5, 0.2), vibrato: [0.6, 9] }, "000 5'---", 0.4],
  ),
  'Audio/PVE/ufo_wrong': soft(
    sound(0.12, [{ ...slide(5, 0.4), vibrato: [1, 6] }, '3----'], [thud, '00001', 0.5]),
  ),

  // King battle
  'Audio/PVP/pvp音效/pvpfight_king_hill': sound(0.1, [thud, '1001', 0.8], [horn, '1,--5,---', 0.6]),
  // The battle plays this and the next one at twice their volume.
  'Audio/PVP/pvp音效/pvpfight_king_fireball': soft(
    sound(0.1, [air(500, 2200, 0.6, 0.9), '1'], [slide(9, 0.4), '1----', 0.25]),
  ),
  'Audio/PVP/pvp音效/pvpfight_king_broken': soft(
    sound(0.05, [thud, '1'], [woodblock, '53142', 0.5], [glitter, "05'03'01'", 0.3]),
  ),
  'Audio/PVP/pvp音效/释放大招': sound(
    0.09,
    [slide(-12, 0.7), '1--------', 0.4],
    [bell, "000000001'3'5'", 0.8],
    [thud, '000000001'],
  ),
  'Audio/PVP/pvp音效/pvpfight_cover_broken': sound(
    0.05,
    [bell, "5'03'01'", 0.7],
    [thud, '1', 0.6],
    [glitter, "05'5'03'05'", 0.4],
  ),
  'Audio/PVP/pvp音效/pvpbadgechange_up': sound(
    0.11,
    [horn, "135-1'----", 0.7],
    [bell, "00001'3'5'", 0.8],
    [drum, '10001', 0.5],
  ),
  'Audio/PVP/pvp音效/pvpbadgechange_down': sound(
    0.16,
    [horn, '5-3-2-1---', 0.6],
    [pizzicato, '5-3-2-1', 0.6],
  ),
  'Audio/PVP/pvp音效/pvpbadgepage_drawfail': sound(
    0.16,
    [pizzicato, '3-2-3-b7,'],
    [clarinet, '0000001,---', 0.4],
  ),
  'Audio/PVP/pvp音效/pvpbadgepage_win': sound(
    0.12,
    [horn, "5,-5,5,1-3-5---1'-----", 0.8],
    [celesta, "00000000001'3'5'1''", 0.8],
    [drum, '10111010001', 0.4],
  ),
  'Audio/PVP/pvp音效/matchpage_matched': sound(
    0.09,
    [marimba, "151'"],
    [clap, '001', 0.4],
    [bell, "001'", 0.6],
  ),
  // Looking around for a rival, for as long as it usually takes.
  'Audio/PVP/pvp音效/matchpage_searching': sound(
    0.15,
    [pizzicato, '10305030 20406040 30507050 10305010'],
    [woodblock, '00010001 00010001 00010001 00010001', 0.3],
  ),
  'Audio/PVP/pvp音效/pvphomepage_click_pveetr': sound(0.07, [marimba, '135'], [pop, "0001'", 0.5]),
  'Audio/PVP/pvp音效/homepage_click_pveetr': sound(0.07, [kalimba, "351'"], [pop, '1', 0.5]),
  'Audio/PVP/pvp音效/homepage_click_pvpetr': sound(0.07, [bell, "51'3'", 0.7], [marimba, "51'3'"]),
  'Audio/PVP/pvp音效/game_end_1': sound(0.16, [marimba, '5-4-3-1'], [strings, '(1,3,)-------', 0.4]),
  'Audio/PVP/pvp音效/game_end_2': sound(
    0.11,
    [marimba, "1351'-5-1'"],
    [horn, "0001'---1'----", 0.5],
    [clap, '00010001', 0.3],
  ),
  'Audio/PVP/pvp音效/game_in': sound(0.1, [drum, '1011', 0.8], [horn, '0005----', 0.7]),
  'Audio/PVP/pvp音效/game_wrong': soft(sound(0.13, [marimba, '3-1--'], [thud, '001', 0.3])),

  // Monster battle: big, round and a little silly
  'Audio/Battle/boss_become_stronger': sound(
    0.1,
    [hum(9), '1,-----------', 0.7],
    [slide(-12, 1), '1----------', 0.4],
    [bell, '00000000000(135)', 0.6],
  ),
  'Audio/Battle/boss_stronger_attack': sound(
    0.1,
    [air(250, 1400, 0.5), '1', 0.7],
    [thud, '0001'],
    [growl('ao', 5), '5,,---', 0.6],
  ),
  'Audio/Battle/boss_stronger_beattack': sound(
    0.08,
    [thud, '1'],
    [growl('ou', 7), '05,,---', 0.7],
    [spring, '001,', 0.4],
  ),
  'Audio/Battle/boss_taunt': sound(0.15, [growl('ua', -3), '3,,03,,05,,--']),
  'Audio/Battle/boss_attack': sound(0.1, [air(300, 1200, 0.4), '1', 0.7], [thud, '0001']),
  'Audio/Battle/boss_isdead': sound(
    0.1,
    [growl('aou', 12, { bend: [12, 0.9] }), '1,,--------', 0.8],
    [thud, '000000001'],
    [glitter, "00000000005'3'1'", 0.3],
  ),
  'Audio/Battle/boss_beattack': sound(0.08, [thud, '1'], [growl('ao', 6), '06,,--', 0.7]),
  'Audio/Battle/taunt': sound(0.11, [cry('ia', -3), '5,05,01--']),
  'Audio/Battle/attack': sound(0.08, [air(500, 1800, 0.3), '1', 0.7], [thud, '001', 0.8]),
  'Audio/Battle/isdead': sound(
    0.09,
    [cry('iou', 10, { bend: [10, 0.5] }), '5,-----', 0.8],
    [pop, "000000001'"],
  ),

  // A level's result
  'Audio/PVEResult/背景音': below(
    sound(
      0.14,
      [kalimba, "1-3-5-1'- 6-1'-5--- 4-6-1'-6- 5-7-2'--- 3'---1'-5- 6-1'-7-5- 1'-3'-5'-3'- 1'-------"],
      [
        guitar,
        '1,-5,-3-5,- 6,,-3,-1-3,- 4,-1-6-1- 5,-2-7-2- 1,-5,-3-5,- 4,-1-5,-2- 1,-5,-3-5,- (1,5,3)-------',
        0.4,
      ],
      [horn, '0------- 0------- 0------- 0------- 3---5--- 4---2--- 3------- 3-------', 0.2],
      [clap, '00100010 00100010 00100010 00100010 00100010 00100010 00100010 1', 0.12],
    ),
  ),
  'Audio/PVEResult/kidsHappys': sound(
    0.12,
    [cry('iei'), "50 1'---", 0.8],
    [cry('aei'), "0003'-----", 0.7],
    [cry('uai'), '0000 5------', 0.6],
    [clap, '0000000101011011', 0.3],
  ),
  'Audio/PVEResult/未通关音效': sound(
    0.2,
    [clarinet, '5-3-4-2-1----', 0.6],
    [pizzicato, '1,-5,-b7,-5,-1,', 0.7],
  ),
  'Audio/PVEResult/标签闪光': sound(0.05, [glitter, "5'3'1'5'3'5'", 0.8], [air(2200, 5000, 0.4), '1', 0.25]),
  'Audio/PVEResult/超神文件出现时': sound(
    0.08,
    [air(400, 2400, 0.5), '1', 0.4],
    [bell, "0000(1'3'5')"],
    [thud, '00001', 0.5],
  ),
  'Audio/PVEResult/一星': sound(0.06, [pop, '1', 0.6], [bell, "01'"]),
  'Audio/PVEResult/两星': sound(0.06, [pop, '3', 0.6], [bell, "03'"]),
  'Audio/PVEResult/三星': sound(
    0.06,
    [pop, '5', 0.6],
    [bell, "05'0001'3'5'1''"],
    [glitter, "000005'3'5'", 0.3],
  ),
  'Audio/Rating/列表滚动': soft(sound(0.07, [tick, "5051'051'3'0"], [bell, "00000000005'", 0.6])),

  // Seven missions
  'Audio/Activity/进度条': sound(0.06, [marimba, "12345671'"], [pop, "000000001'", 0.5]),
  'Audio/Activity/蓝色动物出现': sound(
    0.13,
    [drum, '1010', 0.6],
    [cry('uo'), '00005,-1---', 0.8],
    [paper, '11', 0.4],
  ),
  'Audio/Activity/蓝色动物拱头': sound(0.12, [paper, '1010', 0.5], [cry('muo'), '01-0 1--', 0.8]),
  'Audio/Activity/蓝色动物露出头': sound(0.1, [spring, '5,', 0.5], [cry('ua'), '0003---', 0.8]),
  'Audio/Activity/蓝色动物摸头': sound(
    0.14,
    [cry('muo', -2), '5,---3,---', 0.8],
    [glitter, "00000000 3'5'", 0.2],
  ),
  'Audio/Activity/蓝色动物跑进丛林': sound(
    0.11,
    [drum, '1010101010101', 0.7],
    [paper, '0000000010101', 0.5],
    [cry('ua'), '5,--', 0.5],
  ),
  'Audio/Activity/蓝色动物现身': sound(
    0.1,
    [paper, '1', 0.5],
    [celesta, "0001351'", 0.6],
    [cry('uai'), '00005----', 0.8],
  ),
  'Audio/Activity/蓝色动物站立挥手': sound(
    0.14,
    [cry('ai', -5), '3-5---', 0.8],
    [air(500, 1100, 0.3), '10101', 0.2],
  ),
  'Audio/Activity/蓝色动物站立摸屁股': sound(0.1, [brush, '1010101', 0.5], [cry('ou', 3), '00003,---', 0.7]),
  'Audio/Activity/绿豆出现': sound(
    0.08,
    [spring, '1', 0.4],
    [marimba, "00151'", 0.7],
    [cry('ei', -7), "000001'---", 0.7],
  ),
  'Audio/Activity/缩头转场挥手': sound(
    0.1,
    [slide(8, 0.3), '5---', 0.3],
    [air(400, 1500, 0.5), '0001', 0.5],
    [cry('ai'), '000000005--', 0.7],
  ),
  'Audio/Activity/蓝色动物剧情': below(
    sound(
      0.18,
      [pizzicato, '10305030 10305030 20406040 5------- 30201030'],
      [paper, '00000000 00000001 00000001 01010100', 0.35],
      [clarinet, '0------- 0------- 0------- 5,---1--- 3-------', 0.3],
    ),
  ),
  // A flower comes up on each note.
  'Audio/Activity/花开': below(
    sound(0.18, [pizzicato, "1003005001'003'"], [chirp, "0000050500003'03'", 0.25]),
  ),
  'Audio/Activity/打招呼1': sound(0.13, [cry('ai', -6), '3---']),
  'Audio/Activity/打招呼2': sound(0.11, [cry('uo'), '5,-03--']),
  'Audio/Activity/打招呼3': sound(0.1, [cry('iei', -3), "5-05-1'---"]),

  // Popups and the home page
  'Audio/Achivement/achivementpopup_open': sound(
    0.09,
    [air(500, 2000, 0.4), '1', 0.4],
    [bell, '00135'],
    [clap, '00001', 0.25],
  ),
  'Audio/Achivement/coin_drop': sound(0.07, [glitter, "5'03'05'3'05'"], [tick, '1010110', 0.3]),
  'Audio/Achivement/coin_get': soft(sound(0.07, [bell, "5'1''"])),
  'Audio/flame/burn': sound(
    0.12,
    [{ ...air(350, 500, 2.4, 1.2), tremolo: [0.4, 7] }, '1'],
    [tick, '0010010001001', 0.25],
  ),
  'Audio/flame/ignite': sound(
    0.1,
    [air(300, 1900, 0.9, 1), '1', 0.8],
    [celesta, '000135', 0.6],
    [tick, '0100100101', 0.2],
  ),
  'Audio/OpenBox/box-down': sound(
    0.12,
    [slide(10, 0.25), '1--', 0.3],
    [thud, '0010001'],
    [woodblock, '00200010', 0.4],
  ),
  'Audio/OpenBox/box-open': sound(
    0.08,
    [woodblock, '101', 0.5],
    [slide(-9, 0.4), '0001----', 0.25],
    [bell, "0000000(1'3'5')"],
  ),
  // Goes on as long as the box stands open, and twinkles once in a while.
  'Audio/OpenBox/box-shine': {
    ...sound(0.09, [celesta, `1'3'5'${'0'.repeat(47)}`], [glitter, `001'${'0'.repeat(47)}`, 0.2]),
    loop: true,
    level: 0.4,
  },
  'Audio/OpenBox/card-flip': soft(sound(0.06, [paper, '1'], [pop, '003', 0.6])),
  'Audio/OpenBox/card-shine': sound(0.06, [glitter, "5'3'5'1''", 0.7], [bell, "5'", 0.6]),
  'Audio/PageHome/diamond-insert': sound(0.06, [tick, '5', 0.6], [bell, "01'5'"]),
  'Audio/PageHome/upStair': sound(0.09, [marimba, '1,2,3,5,1235'], [triangle, "000000001'", 0.3]),
  'Audio/PageActivity/competition': sound(
    0.12,
    [horn, '5,5,5,1---3-5---', 0.8],
    [drum, '11101000101', 0.5],
    [flute, "00000000001'----", 0.3],
  ),

  // Break animations between questions
  'Audio/PVE/break_1': sound(0.12, [marimba, "1351'535"], [cry('iei'), "0000001'--", 0.6]),
  'Audio/PVE/break_2': sound(0.12, [pizzicato, '10305010'], [spring, '00000005,', 0.5]),
  'Audio/PVE/break_3': sound(0.12, [kalimba, "531'5 3'1'5'"], [chirp, '00000010101', 0.4]),
  'Audio/PVE/break_4': sound(0.12, [celesta, "135 351' 5"], [air(400, 1600, 0.6), '0000001', 0.4]),
  'Audio/PVE/break_5': sound(0.12, [horn, "1-135-1'---", 0.7], [clap, '00000010101', 0.3]),
};
