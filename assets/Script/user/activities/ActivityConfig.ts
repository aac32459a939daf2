/** What activities ask a child to do. The texts stand on the task rows and in the records. */
export enum TaskName {
  PracticeOneLevel = '完成1关口算练习',
  WatchKnowledgeVideo = '观看知识点讲解视频',
  UsePhotoJudging = '使用1次拍照判题',
  JoinKingBattle = '参加1次王者对战',
  PracticeAccuracy80 = '练习正确率达到80%',
  ViewWorkbook = '查看1次口算册',
  StudyThreeMinutes = '学习时长满3分钟',
  WinKingBattle = '王者对战获得胜利',
  SaveBird = '拯救小鸟',
}

export enum IClientTaskState {
  Locked = 0,
  Unfinished = 1,
  Finished = 2,
}

export enum ActivityKey {
  SevenMissionIncentives = 'SEVEN_MISSION_INCENTIVES',
  SaveBird = 'SAVE_BIRD',
}

export interface ClientTask {
  /** Tells the task within its activity: names may recur. */
  taskNumbering: number;
  name: TaskName;
  /** By the device's clock; only a finished task has it. */
  finishTime?: number;
}

interface ActivityEntry {
  keyName: ActivityKey;
  name: string;
  maxCompleteCount: number;
  tasks: readonly Readonly<ClientTask>[];
}

export const ActivityConfig = {
  SevenMissionIncentives: {
    keyName: ActivityKey.SevenMissionIncentives,
    name: '累计7次任务打卡激励',
    maxCompleteCount: 6,
    tasks: [
      { taskNumbering: 1, name: TaskName.PracticeOneLevel },
      { taskNumbering: 2, name: TaskName.WatchKnowledgeVideo },
      { taskNumbering: 9, name: TaskName.PracticeOneLevel },
      { taskNumbering: 4, name: TaskName.JoinKingBattle },
      { taskNumbering: 6, name: TaskName.ViewWorkbook },
      { taskNumbering: 8, name: TaskName.WinKingBattle },
    ],
  },
  SaveBird: {
    keyName: ActivityKey.SaveBird,
    name: '拯救小鸟',
    maxCompleteCount: 1,
    tasks: [{ taskNumbering: 1, name: TaskName.SaveBird }],
  },
} as const satisfies Record<string, ActivityEntry>;
