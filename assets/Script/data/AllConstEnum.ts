export * from './grades.ts';
export * from './levels.ts';
export * from './paths.ts';
export { ExportH5Modle, H5Modle, isH5, isInTuMiApp, isPREVIEW } from './platform.ts';
export * from './questions/topicTypes.ts';
export * from './ranks.ts';
export { PLAYERPVEDATA, PlayerPVPDataEnum, RATING } from './storageKeys.ts';

export const appbundleidentifier = 'com.veltrano.TuMiCalculate';

/** A setting of the build; without it nobody offers the app. */
const downloadHost = import.meta.env?.VITE_DOWNLOAD_HOST ?? '';
export const hasDownloadPage = !!downloadHost;
export const appDownloadUrl = `${downloadHost}/innovation-h5/appDownload/?source=conversation&packageName=${appbundleidentifier}`;

export const QZDeviceType = { None: 'None', Phone: 'Phone', Pad: 'Pad', TV: 'TV' } as const;
export type QZDeviceType = keyof typeof QZDeviceType;

/** Scale of the weights by which column and long-division layouts order their answer boxes. */
export const WeightMax = 1000000;

/** The signs shown for "*" and "/" of a question's text. */
export const EnumSymbol = { Multiplication: '×', Division: '÷' } as const;
