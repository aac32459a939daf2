import type { Settings } from '../settings.ts';

/** Who answers for the game, as far as the settings say it. */
export function operatorOf({ operatorName, operatorContact }: Settings): string[] {
  const name = operatorName && `本应用由${operatorName}运营。`;
  const contact = operatorContact && `联系方式：${operatorContact}`;
  return [name, contact].filter(Boolean);
}

/** The agreement pages by key: a title and its paragraphs. Each sentence says what game, host and server really do. */
export const agreementsOf = (
  settings: Settings,
): Record<string, { title: string; paragraphs: string[] }> => ({
  userServiceAgreement: {
    title: '用户服务协议',
    paragraphs: [
      '图米口算是一款面向学龄前至小学三年级儿童的口算练习应用。请监护人先和孩子一起阅读本协议，同意后再使用。',
      '不登录也可以练习，进度保存在本设备上。登录后，进度保存在账号中，换一台设备登录也能继续；同一账号同时只能在一台设备上使用。',
      '金币、星星、段位和奖杯是学习的鼓励，不能兑换现金，也不能转让。',
      '您可以随时在“设置”里退出登录，也可以在“设置—账号管理”里注销账号。注销后，账号和其中的全部记录会立即从服务器上删除，无法恢复。',
      ...operatorOf(settings),
    ],
  },
  privacyPolicy: {
    title: '隐私政策',
    paragraphs: [
      '我们只收集让游戏正常使用所需要的信息：登录用的手机号，练习记录（关卡、星星、用时、错题、打卡日期、对战和活动的成绩），以及您写给我们的反馈，反馈保留一年。没有登录时，练习记录只留在本设备上。',
      '运行日志帮助我们查找问题。里面有设备信息、操作步骤和孩子的学号，没有手机号。您点“上传日志”或打开“客服中心”时，日志会发给我们，30天后自动删除；注销账号时，日志也一起删除。',
      '使用拍照判题时，照片会上传批改，一天后自动删除。“设置”里的“练习助手数据使用”表示允许我们用这些数据改进批改；我们现在没有这样用，您也可以随时关闭。',
      '为了防止有人滥用，服务器会短时间记下您的网络地址。',
      '我们不出售您的信息，也不根据它推送广告。服务器不保存验证码和登录凭证的原文。',
      '您可以在“个人信息收集清单”里查看账号下保存的信息，也可以在“设置”里撤回同意或注销账号。撤回同意会清除本设备上的登录和记录，账号里的进度仍然保留；要删除它们，请注销账号。',
      ...operatorOf(settings),
    ],
  },
  privacyPolicyabstract: {
    title: '用户隐私政策摘要',
    paragraphs: [
      '收集什么：手机号、练习记录、拍照判题的照片、您写给我们的反馈，还有查找问题用的运行日志。',
      '用来做什么：登录、保存进度、生成学习报告、解决您遇到的问题。',
      '如何删除：打开“设置—账号管理—注销账号”，全部记录立即删除。',
    ],
  },
  childrenPolicy: {
    title: '儿童隐私政策',
    paragraphs: [
      '我们特别重视不满十四周岁儿童的个人信息。请监护人先阅读本政策，再决定是否让孩子使用。',
      '我们不收集孩子的姓名、学校或位置。排行榜上只有成绩和学号的头尾两个数字，别人认不出是谁。',
      '账号管理、客服中心和投诉反馈，要家长答对验证题才能打开。在 iPhone 和 iPad 上，整个“设置”、分享和外部链接也是这样。',
      '监护人可以随时在“个人信息收集清单”里查看孩子的信息，在“账号管理”里删除；需要更正时，请通过“客服中心”告诉我们。',
      ...operatorOf(settings),
    ],
  },
  permissionDescription: {
    title: '个人信息权限清单',
    paragraphs: [
      '网络：下载题目和视频，保存学习进度。',
      '相机与照片：只在您使用拍照判题时，用来拍摄或选择口算册页面。',
      '存储：记住本设备上的进度，保存您下载的口算册和学习报告图片。',
      '不允许使用相机，也不影响平时的练习。',
    ],
  },
  thirdPartySDK: {
    title: '第三方共享个人信息清单',
    paragraphs: [
      settings.pictureJudgeGateway
        ? '拍照判题：照片会交给识别服务，只用来批改这一页。'
        : '拍照判题：照片由我们自己的服务器批改，不交给别人。',
      '短信服务：手机号会交给短信服务商，只用来发送验证码。',
      '除此之外，我们不与第三方共享个人信息。',
    ],
  },
});
