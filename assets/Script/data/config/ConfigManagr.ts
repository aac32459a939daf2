import { type Asset, assets, JsonAsset, TextAsset } from '#engine/assets/index';
import { QZLog } from '../log/QZLog.ts';
import { services } from '../services.ts';
import { __Configs } from './configs.ts';
import { type BinModel, ConstBinSourceKeys, type EnumBinType, getBinModelByType } from './EnumBinType.ts';
import './unfilledConfigs.ts';
import { Utils } from '../tools/Utils.ts';

/** Fills the tables once a run: from the configuration platform, else from what is packaged. Never fails. */
export class ConfigManagr {
  static hasLoadBinAll = false;

  static async loadAllBin(): Promise<void> {
    if (ConfigManagr.hasLoadBinAll) return;
    const types = [...ConstBinSourceKeys.keys()];
    await Promise.all(
      types.map((type) => {
        console.log('加载配置表', type);
        return ConfigManagr.loadConfigByType(type);
      }),
    );
    ConfigManagr.hasLoadBinAll = true;
  }

  /** One key after the other, since the first row of an id wins. */
  static async loadConfigByType(type: EnumBinType): Promise<void> {
    const model = getBinModelByType(type);
    for (const key of ConstBinSourceKeys.get(type) ?? []) {
      if (await ConfigManagr.getRemoteConfig(key, type, model)) continue;
      console.log(`开始加载本地配置表: ${key}`);
      await ConfigManagr.getLocalConifg(type, model);
    }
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

  static async getLocalConifg(type: EnumBinType, model: BinModel): Promise<void> {
    const file = await assets.load(`Bin/${type}`, 'json');
    if (file) ConfigManagr.loadConfigToClassObject(type, file.json, model);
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

function remoteFile(key: string): Promise<Asset | undefined> {
  return new Promise((resolve) => {
    if (!services.getSourceFileDataByConfigKey) resolve(undefined);
    services.getSourceFileDataByConfigKey?.(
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
