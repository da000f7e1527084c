/*
 * Builds the Chinese privacy text around the policy links. The contact address is read from
 * QVConfig on each call of noticeBody, so a later value shows in the next text.
 */
import { QVConfig } from '../../core/config/QVConfig';
import { textOf, toArray } from '../../core/tools/values';

const INDENT = ' '.repeat(8);

/** The links stand between the two. */
export const INTRO = '感谢您对本公司游戏的支持，在体验我们的游戏前，请仔细阅读开发商的';

export function noticeBody(): string {
  // Only the first entry counts; without an address the text names just '客服。'.
  const address = textOf(toArray(QVConfig.get('t_customer_service_info'))[0]);
  return [
    '中的所有条款，包括',
    `${INDENT}1. 为了给您良好的游戏体验，我们会根据具体场景收集您的个人信息。`,
    `${INDENT}2. 我们会以先进的技术和管理措施保护您的个人信息。`,
    `${INDENT}3. 经您授权后，我们会获取相关权限，收集以下信息：`,
    '设备信息：设备标识符、MAC、机型、品牌、应用包名、应用版本号、IP地址、屏幕分辨率和像素密度',
    '网络信息：连接状态、接入网络的方式和类型、IP地址',
    '使用信息：广告内容的展示、点击和下载',
    `${INDENT}如果您对隐私政策有任何疑问，请联系${address ? `：${address}` : '客服。'}`,
    INDENT,
  ].join('\n');
}
