import { type Asset, assets, JsonAsset, TextAsset } from '#engine/assets/index';
import { after } from '#engine/core/wait';
import { QZLog } from '../log/QZLog.ts';
import { services } from '../services.ts';
import { Utils } from '../tools/Utils.ts';
import { __Configs } from './configs.ts';
import { type BinModel, ConstBinSourceKeys, EnumBinType, getBinModelByType } from './EnumBinType.ts';

/** Fills the tables once a run: from the configuration platform, else from what is packaged. Never rejects. */
export class ConfigManagr {
  /** Else the next call loads them once more. */
  static hasLoadBinAll = false;

  static async loadAllBin(): Promise<void> {
    if (ConfigManagr.hasLoadBinAll) return;
    const types = [...ConstBinSourceKeys.keys()].filter((type) => type !== EnumBinType.PVPTopic);
    const came = await Promise.all(
      types.map((type) => {
        console.log('加载配置表', type);
        return ConfigManagr.loadConfigByType(type);
      }),
    );
    ConfigManagr.hasLoadBinAll = came.every(Boolean);
  }

  /** The questions of a grade, 1 to 3: so many that only the battles ask for them. What fails is tried again. */
  static async loadBattleTopics(grade: number): Promise<void> {
    const type = EnumBinType.PVPTopic;
    const key = ConstBinSourceKeys.get(type)?.[grade - 1];
    if (!key) return;
    const loading = battleTopics.get(key) ?? ConfigManagr.loadKey(key, type);
    battleTopics.set(key, loading);
    if (!(await loading)) battleTopics.delete(key);
  }

  /** One key after the other, since the first row of an id wins. False when one of them is nowhere to be had. */
  static async loadConfigByType(type: EnumBinType): Promise<boolean> {
    let hasAll = true;
    for (const key of ConstBinSourceKeys.get(type) ?? [])
      hasAll = (await ConfigManagr.loadKey(key, type)) && hasAll;
    return hasAll;
  }

  /** False when the rows of the key are nowhere to be had. */
  private static async loadKey(key: string, type: EnumBinType): Promise<boolean> {
    const model = getBinModelByType(type);
    if (await ConfigManagr.getRemoteConfig(key, type, model)) return true;
    console.log(`开始加载本地配置表: ${key}`);
    return ConfigManagr.getLocalConifg(key, type, model);
  }

  /** False when the packaged table has to serve. */
  static async getRemoteConfig(key: string, type: EnumBinType, model: BinModel): Promise<boolean> {
    const file = await remoteFile(key);
    const rows = file && readRows(file);
    file?.destroy();
    if (!rows) {
      console.log('加载配置表失败', key);
      return false;
    }
    ConfigManagr.loadConfigToClassObject(type, rows, model);
    console.log('加载配置表成功', key);
    return true;
  }

  /** A key may have a file of its own. */
  static async getLocalConifg(key: string, type: EnumBinType, model: BinModel): Promise<boolean> {
    const file = await assets.load(assets.has(`Bin/${key}`) ? `Bin/${key}` : `Bin/${type}`, 'json');
    if (file) ConfigManagr.loadConfigToClassObject(type, file.json, model);
    return !!file;
  }

  /** Enters rows whose id the table doesn't hold yet. */
  static loadConfigToClassObject(type: EnumBinType, rows: unknown, model: BinModel): void {
    const table = __Configs[type];
    if (!Array.isArray(rows) || !table) return;
    for (const row of rows) {
      if (!Number.isInteger(row?.id) || table[row.id]) continue;
      const record = new model();
      Utils.voluationObjectData(record, row);
      table[row.id] = record;
    }
  }
}

/** Keys whose battle questions are there or on their way. */
const battleTopics = new Map<string, Promise<boolean>>();

/** Seconds for the configuration platform to answer: without it, what is packaged has to serve. */
const PATIENCE = 8;

function remoteFile(key: string): Promise<Asset | undefined> {
  return new Promise((resolve) => {
    after(PATIENCE, () => resolve(undefined));
    services.getSourceFileDataByConfigKey(
      key,
      (_url, file) => resolve(file),
      () => resolve(undefined),
    );
  });
}

/** The rows of a table file; undefined, with an error line, when it holds no list. */
function readRows(file: Asset): unknown[] | undefined {
  try {
    const content =
      file instanceof JsonAsset ? file.json : JSON.parse(file instanceof TextAsset ? file.text : '');
    if (Array.isArray(content)) return content;
    throw new TypeError('the table file holds no list');
  } catch (error) {
    QZLog.error('ConfigManagr', file.name, error);
    return undefined;
  }
}
