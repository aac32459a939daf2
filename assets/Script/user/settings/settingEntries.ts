import type { Node } from '#engine';
import { Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { PopupResPath } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { ticketSiteHost } from '../../net/transport/webHosts.ts';
import { tumi } from '../../net/tumi.ts';
import { leaveAccount } from './leaveAccount.ts';
import { openPolicy } from './openPolicy.ts';
import { PrivacyUrlType } from './PrivacyUrlUtils.ts';
import { UCWebUtils } from './UCWebUtils.ts';

export interface SettingEntry {
  /** What analytics call it. */
  element: string;
  /** A guest gets the login page instead. */
  needsAccount?: boolean;
  needsParent?: boolean;
  open(page: Node): void;
}

const COMPLAINT_FORM =
  '/ticket/apply?id=23&mode=1&tempId=56&tempName=%E6%84%8F%E8%A7%81%E5%BB%BA%E8%AE%AE%E4%B8%8E%E6%8A%95%E8%AF%89%E4%B8%BE%E6%8A%A5';

/** What the settings lead to, by the names of their buttons. */
export const settingEntries: Readonly<Record<string, SettingEntry>> = {
  AccountBtn: {
    element: '点击账号管理按钮',
    needsAccount: true,
    needsParent: true,
    open: () => ApiServiceManager.showAccountManager(),
  },
  WeiChatBtn: {
    element: '点击客服按钮',
    needsAccount: true,
    needsParent: true,
    open: () => {
      CalculateBridge.Instance.upLoadLogToRemote();
      ApiServiceManager.openServiceOnline();
    },
  },
  OfficialAccountsBtn: { element: '点击公众号按钮', needsAccount: true, open: openOfficialAccount },
  Feedback: {
    element: '投诉建议',
    needsAccount: true,
    needsParent: true,
    open: () =>
      ApiServiceManager.openWebView(UCWebUtils.getUCWebUrl(ticketSiteHost + COMPLAINT_FORM), '投诉反馈'),
  },
  Grxxqxqd: policy('个人信息权限清单', PrivacyUrlType.permissionDescription),
  Grxxsjqd: policy('个人信息收集清单', PrivacyUrlType.informationCollection),
  Dsfgxgrxxqd: policy('第三方共享个人信息清单', PrivacyUrlType.thirdPartySDK),
  Yhyszczy: policy('用户隐私政策摘要', PrivacyUrlType.privacyPolicyabstract),
  PermissionManager: { element: '权限授权管理', open: () => ApiServiceManager.permissionSettings() },
  PrivicyManager: popup('撤回隐私政策授权', PopupResPath.PrivicyManagerPopup, 'PrivicyManagerPupup'),
  UpLoadLogBtn: popup('点击上传日志按钮', PopupResPath.UploadLogPopup, 'UploadLogPopup'),
  MenuAbout: popup('关于', PopupResPath.AboutCalculation, 'AboutCalculation'),
  LogoutBtn: { element: '点击退出登录按钮', open: askBeforeLogout },
  PhotographHelpTips: { element: '拍照判题数据使用提示按钮', open: explainPhotoData },
};

function policy(element: string, type: PrivacyUrlType): SettingEntry {
  return { element, open: () => openPolicy(type) };
}

function popup(element: string, path: string, name: string): SettingEntry {
  return { element, open: () => PopupManager.Instance.Popup(path, name) };
}

function openOfficialAccount(page: Node): void {
  tumi.sensors.trackEvent('$AppClick', { $screen_name: '拓展页', $element_name: '公众号' });
  const ad = services.CompoundADManager.getGZHADModel();
  if (ad) services.ADService.handleAdBussiness(page, ad);
}

function askBeforeLogout(): void {
  PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) =>
    dialog
      ?.setIp(DialogIp.MungSad)
      .setMessage('确定要退出登录吗?')
      .setNegativeButton('取消', () => dialog.close())
      .setPositiveButton('确定', () => {
        dialog.close();
        leaveAccount();
      }),
  );
}

function explainPhotoData(): void {
  PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) =>
    dialog
      ?.setIp(DialogIp.MungNormal)
      .setTitle('练习助手数据使用')
      .setMessage(
        '开关打开后，将允许使用练习助手数据，用于机器学习与算法模拟训练，便于提高练习助手的准确度。',
      )
      .setPositiveButton('知道了', () => dialog.close()),
  );
}
