import type { Settings } from '../settings.ts';

/** Who answers for the game, as far as the settings say it. */
export function operatorOf({ operatorName, operatorContact }: Settings): string[] {
  const name = operatorName && `本应用由${operatorName}运营。`;
  const contact = operatorContact && `联系方式：${operatorContact}`;
  return name || contact ? [name + contact] : [];
}

/** The agreement pages by key: a title and its paragraphs. */
export const agreementsOf = (
  settings: Settings,
): Record<string, { title: string; paragraphs: string[] }> => ({
  userServiceAgreement: {
    title: '用户服务协议',
    paragraphs: [
      '图米口算是一款面向学龄前至小学三年级儿童的口算练习应用。未成年人应在监护人陪同下阅读本协议，并在监护人同意后使用。',
      '不登录也可以练习，进度保存在本设备上。登录后，进度保存在账号中，可在其他设备上继续；同一账号同时只能在一台设备上使用。',
      '金币、星星、段位和奖杯是学习的鼓励，不能兑换现金，也不能转让。',
      '您可以随时在设置中退出登录或注销账号。注销后，账号中的全部记录会被立即删除，无法恢复。',
      ...operatorOf(settings),
    ],
  },
  privacyPolicy: {
    title: '隐私政策',
    paragraphs: [
      '我们只收集提供服务所必需的信息：登录用的手机号、练习记录（关卡、星星、用时、错题、打卡日期）和您主动提交的反馈与日志。',
      '使用拍照判题时，照片会上传用于识别，并在一天后删除。您可以在设置中关闭练习助手数据的使用。',
      '我们不出售您的信息，也不用于广告画像。验证码与登录凭证以不可还原的形式保存。',
      '您可以在“个人信息收集清单”中查看账号下保存的信息，在设置中撤回同意或注销账号。',
      ...operatorOf(settings),
    ],
  },
  privacyPolicyabstract: {
    title: '隐私政策摘要',
    paragraphs: [
      '收集什么：手机号、练习记录、您主动提交的内容。',
      '用来做什么：登录、保存进度、生成学习报告、改进题目。',
      '如何删除：在设置中注销账号，全部记录立即删除。',
    ],
  },
  childrenPolicy: {
    title: '儿童隐私保护声明',
    paragraphs: [
      '我们特别重视不满十四周岁儿童的个人信息。请监护人先阅读本声明，再决定是否让孩子使用。',
      '我们不收集孩子的姓名、学校或位置，也不向孩子展示与学习无关的内容。账号、设置和外部链接由家长验证保护。',
      '监护人可以随时查看、更正或删除孩子的信息，也可以通过投诉反馈与我们联系。',
      ...operatorOf(settings),
    ],
  },
  permissionDescription: {
    title: '应用权限说明',
    paragraphs: [
      '网络：下载题目，保存学习进度。',
      '相机与照片：仅在您使用拍照判题时，用于拍摄或选择口算册页面。',
      '存储：保存下载的口算册和学习报告图片。',
      '拒绝相机或存储权限不影响日常练习。',
    ],
  },
  thirdPartySDK: {
    title: '第三方信息共享清单',
    paragraphs: [
      '拍照判题：照片会交给识别服务，仅用于识别题目。',
      '短信服务：手机号会交给短信服务商，仅用于发送验证码。',
      '除此之外，我们不与第三方共享个人信息。',
    ],
  },
});
