/** Guides that each child sees once. The names are stored. */
export const GuideType = {
  NONE: 'NONE',
  ISLAND_PRACTICE1: 'ISLAND_PRACTICE1',
  /** The first result of a practice level. */
  ISLAND_CHALLENGE_EXIT: 'ISLAND_CHALLENGE_EXIT',
  /** The opening story. */
  POLT_GAME_START: 'POLT_GAME_START',
  BIG_MAP_GRADE: 'BIG_MAP_GRADE',
  /** The finger on the current level. */
  LEVEL_HAND: 'LEVEL_HAND',
  LEVEL_STATUS: 'LEVEL_STATUS',
  JUMP_LEVEL: 'JUMP_LEVEL',
} as const;
export type GuideType = (typeof GuideType)[keyof typeof GuideType];

export const StepType = {
  TEXT: 'text',
  FINGER: 'finger',
  /** A voice, with the mascot speaking. */
  AUDIO: 'audio',
  /** The ringing that opens the story. */
  CHAKU_MOTION: 'chaku_motion',
} as const;
export type StepType = (typeof StepType)[keyof typeof StepType];

export interface GuideStep {
  desc: string;
  step: { type: StepType; arges: GuideStepParameters };
}

export interface GuideStepParameters {
  /** Voice clip or prefab. */
  asset_name?: string;
  /** The mascot's motion. */
  spine_name?: string;
  /** Component that knows the rest. */
  parameters_component_name?: string;
  text?: string;
  /** Seconds until it begins. */
  delay?: number;
  /** Seconds until it is repeated. */
  cycle_time?: number;
  offset_x?: number;
  offset_y?: number;
  /** The finger points the other way. */
  fingerClipX?: boolean;
  /** Of the opening story. */
  is_polt?: boolean;
  /** Index of the step after it. */
  next?: number;
}

const step = (desc: string, type: StepType, arges: GuideStepParameters): GuideStep => ({
  desc,
  step: { type, arges },
});
const storyStep = (desc: string, type: StepType, arges: GuideStepParameters) =>
  step(desc, type, { is_polt: true, ...arges });

export const NewbieGuideModule: Partial<Record<GuideType, readonly GuideStep[]>> = {
  [GuideType.ISLAND_PRACTICE1]: [
    step('练习关引导语音', StepType.AUDIO, {
      asset_name: 'guide_42',
      spine_name: '04',
      parameters_component_name: 'PageHomeMapBaseNode',
      next: 1,
      cycle_time: 11,
    }),
    step('练习关引导文字', StepType.TEXT, {
      text: '小朋友，搜集台阶上的能量石，可以到达下一楼层哦！',
      next: 2,
    }),
    step('指向关卡', StepType.FINGER, { delay: 6, asset_name: 'Finger', offset_y: 50, fingerClipX: true }),
  ],
  [GuideType.POLT_GAME_START]: [
    storyStep('来电', StepType.CHAKU_MOTION, { next: 1 }),
    storyStep('问候语音', StepType.AUDIO, { delay: 3, spine_name: '02', asset_name: 'guide_31', next: 2 }),
    storyStep('问候文字', StepType.TEXT, {
      text: '小朋友,你好!欢迎来到口算实验大楼，快和绿豆一起去寻找藏在楼里的惊喜吧！',
      next: 3,
    }),
    storyStep('登记语音', StepType.AUDIO, { delay: 8, asset_name: 'guide_32', spine_name: '03', next: 4 }),
    storyStep('登记文字', StepType.TEXT, {
      text: '在进入大楼前，需要先做信息登记，请认真填写哦！',
      next: 5,
    }),
    storyStep('指向登记', StepType.FINGER, { delay: 11, offset_x: -30, offset_y: -266 }),
  ],
};
