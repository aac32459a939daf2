export * from './grades.ts';
export * from './levels.ts';
export * from './paths.ts';
export { ExportH5Modle, H5Modle, isH5, isInTuMiApp, isPREVIEW } from './platform.ts';
export * from './questions/topicTypes.ts';
export * from './ranks.ts';
export { PLAYERPVEDATA, PlayerPVPDataEnum, RATING } from './storageKeys.ts';

export const appbundleidentifier = 'com.veltrano.TuMiCalculate';

/** The page's host is a setting of the build; without one it is the game's own. */
export const appDownloadUrl = `${import.meta.env?.VITE_DOWNLOAD_HOST ?? ''}/innovation-h5/appDownload/?source=conversation&packageName=${appbundleidentifier}`;

export const QZDeviceType = { None: 'None', Phone: 'Phone', Pad: 'Pad', TV: 'TV' } as const;
export type QZDeviceType = keyof typeof QZDeviceType;

/** Scale of the weights by which column and long-division layouts order their answer boxes. */
export const WeightMax = 1000000;

/** The signs shown for "*" and "/" of a question's text. */
export const EnumSymbol = { Multiplication: '×', Division: '÷' } as const;
