import { CfgBookPrint, CfgPVPChapterList, CfgPVPTopic, CfgTeachingLevel } from './configs.ts';

/** The tables that are loaded at run time. */
export const EnumBinType = {
  PVPTopic: 'PVPTopic',
  TeachingLevel: 'TeachingLevel',
  BookPrint: 'BookPrint',
  PVPChapterList: 'PVPChapterList',
} as const;
export type EnumBinType = keyof typeof EnumBinType;

/** Where the configuration platform publishes each table, in order of precedence. */
export const ConstBinSourceKeys: ReadonlyMap<EnumBinType, readonly string[]> = new Map([
  [EnumBinType.PVPTopic, ['PVPTopicGrade1', 'PVPTopicGrade2', 'PVPTopicGrade3']],
  [EnumBinType.PVPChapterList, ['PVPChapterList']],
  [EnumBinType.TeachingLevel, ['PVEAllTeachingTravel']],
  [EnumBinType.BookPrint, ['BookPrint']],
]);

export type BinModel = new () => object;

export function getBinModelByType(type: EnumBinType): BinModel;
export function getBinModelByType(type: string): BinModel | undefined;
export function getBinModelByType(type: string): BinModel | undefined {
  switch (type) {
    case EnumBinType.PVPTopic:
      return CfgPVPTopic;
    case EnumBinType.PVPChapterList:
      return CfgPVPChapterList;
    case EnumBinType.TeachingLevel:
      return CfgTeachingLevel;
    case EnumBinType.BookPrint:
      return CfgBookPrint;
  }
}
