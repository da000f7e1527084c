import { readJson } from '@/framework';
import { QVConfig } from '../../config/QVConfig';
import { QVConsts } from '../../consts/QVConsts';
import { QVSdkModuleLoader } from '../../modules/QVSdkModuleLoader';
import { sdk } from '../../run';
import { QVClipboardManager } from '../../services/QVClipboardManager';
import { QVTools } from '../../tools/QVTools';
import { fieldsOf, textOf } from '../../tools/values';
import { notify, panels } from './common';

/* Who the tester is, and whether the maker knows him. */

export function copy(text: string): void {
  QVClipboardManager.getInstance().setClipboardData(text, (bCopied) =>
    notify(bCopied ? '复制成功' : '复制失败'),
  );
}

function getOpenId(done: (openId: string | null, error?: string) => void): void {
  const { getChannelOpenIdFunc } = sdk().channelInfo;
  if (getChannelOpenIdFunc) getChannelOpenIdFunc(done);
  else done(null, '该渠道暂不支持获取openId');
}

export function showOpenId(): void {
  getOpenId((openId, error = '') => {
    if (openId) panels().alertPrompt('温馨提示', `获取成功\n${openId}`, '复制', () => copy(openId));
    else notify(`获取失败\n${error}`);
  });
}

export function checkWhiteList(): void {
  if (QVSdkModuleLoader.getObjectByModuleName('QVModuleQvsdkDemo')) pass();
  else getOpenId(askWhiteList);
}

function askWhiteList(openId: string | null): void {
  QVTools.httpGetJson({
    url: QVConfig.getText('s_sdk_white_list_url'),
    params: {
      gameId: QVConfig.get('s_sdk_cop_game_id'),
      userId: sdk().channelInfo._sdkUserId,
      openId,
      channelId: QVConfig.get('s_sdk_cop_channel_id'),
      platform: 'H5',
    },
    success(text) {
      const { code, msg } = fieldsOf(readJson(text) ?? { code: 0, msg: 'responseText' });
      if (textOf(code) === '1') pass();
      else refuse(textOf(msg) || '位置错误');
    },
    fail: (reason) => refuse(JSON.stringify(reason)),
  });
}

function pass(): void {
  const verdict = { code: 1, isWhiteUser: true, msg: '当前用户是白名单用户' };
  notify('验证通过', () => sdk().response(QVConsts.CMD_CHECKDEBUG_WHITEUSER_RESULT, verdict));
}

const refuse = (why: string) => notify(`验证失败\n${why}`);
