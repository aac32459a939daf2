/** Stages on the way to the game, and what an overlay says during each. */
export enum EnumLoginLoadingType {
  InitNative = 0,
  CheckMode = 1,
  CheckAppUpdate = 2,
  CheckHotUpdate = 3,
  LoginProcess = 4,
  LoadingAssets = 5,
}

export const ConstLoadingTips: Readonly<Record<EnumLoginLoadingType, string>> = {
  [EnumLoginLoadingType.InitNative]: '正在初始化',
  [EnumLoginLoadingType.CheckMode]: '加载资源',
  [EnumLoginLoadingType.CheckAppUpdate]: '加载资源',
  [EnumLoginLoadingType.CheckHotUpdate]: '加载资源',
  [EnumLoginLoadingType.LoginProcess]: '开始登录',
  [EnumLoginLoadingType.LoadingAssets]: '加载资源',
};
