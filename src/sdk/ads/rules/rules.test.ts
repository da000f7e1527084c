import { expect, test } from 'vitest';
import { sdk } from '../../core/run';
import { SdkRun } from '../../testing/SdkRun';
import { QVAdvExpManager } from './QVAdvExpManager';
import { QVAdvTrimErrorManager } from './QVAdvTrimErrorManager';
import { QVErrorRuleItem } from './QVErrorRuleItem';

test.each<[unknown, boolean]>([
  ['', true],
  ['0', true],
  ['>5', true],
  ['0+0', false],
  ['1 + 2*3 == 7', true],
  ['((1+2)*3==9)&&(8/(4/2)==4)', true],
  ['10-4-3==3', true],
  ['1||0&&0', false],
  ['1>-1', false],
  ['2>=2&&2<=2&&1!=2', true],
  ['datypevideo.sc', false],
  ['dtid视频.sc<1', true],
  ['dtidold.sc<1', false],
  ['Math.PI>3', false],
  [5, false],
  [`${Array(600).fill(1).join('+')}==600`, true],
])('the rule %j holds: %s', (rule, expected) => {
  new SdkRun();
  expect(QVAdvExpManager.calcExp(rule)).toBe(expected);
});

test.each<[string, unknown, boolean]>([
  ['a||(b&&c)', 'a', true],
  ['(a||b)&&(/a/||d)', 'a', true],
  ['a||b&&a', 'a', false],
  ['((a))', 'a', true],
  ['x(a)', 'x(a)', true],
  ['(a||b', 'b', true],
  ['a|b', 'ab', true],
  ['a&&', 'a', true],
  ['&&a', 'a', false],
  ['()', '', false],
  ['1004', '1004.0', false],
  ['1e3', 1000, true],
  ['/no ad/', 'noad', true],
  [`${'never||'.repeat(200)}/no(\\d{3,}|t).*filled$/`, `${'.'.repeat(5000)}not yet filled`, true],
  [`/${'(?:un)?'.repeat(50)}known/`, 'unknown', true],
  ['/^(\\d{1,3}\\.){3}\\d+$/', '127.0.0.1', true],
  ['/(10\\d+){2}/', '10041005', true],
  [`/${'('.repeat(30)}10?${'){3}'.repeat(30)}/`, '1004', false],
  [`/${'('.repeat(30)}${'){3}'.repeat(30)}1004/`, '1004', true],
  ['/^(timeout|error|\\d+,)+$/', 'error7,timeout', true],
  ['this.n == "5"', 'k', true],
  ['this.n==="5"', 'k', false],
  ['this.n=5', 'k', false],
  ['this.none==null', 'k', true],
  ['this.none<1', 'k', false],
  ["this.text>='10'", 'k', true],
  ['this.constructor!=null', 'k', false],
  ['this.n==alert(1)', 'k', false],
])('the key %j takes %j: %s', (rule, key, expected) => {
  new SdkRun();
  expect(new QVErrorRuleItem(rule).complianceTheRules(key, { n: 5, text: '9' })).toBe(expected);
});

test.each([
  '(a+)+$',
  '([^x]*,?){9}$',
  '((?:a|aa)b?)*$',
  '(\\w+\\s?)*$',
  '(\\w{1,3})+$',
  '(\\w|a){40}$',
  '(\\w+){4}$',
  '(\\w?){40}$',
  '\\w*\\w*\\w*\\w*$',
  '((((((a{3}){3}){3}){3}){3}){3}|(\\w+){4})$',
])('the pattern %s could hold up the page, and is refused', (pattern) => {
  const { host } = new SdkRun();
  const rule = new QVErrorRuleItem(`/${pattern}/`);
  expect(rule.complianceTheRules(`${'a'.repeat(40)}!`, {})).toBe(false);
  expect(host.complaints.at(-1)).toContain(pattern);
});

const ANY = '广告播放失败了，重新试试看吧！';

test.each<[string, object, object, string]>([
  ['vivo', { code: 30007 }, {}, '暂时无法播放广告，请稍等一会儿再试吧！ 30007'],
  ['vivo', { code: 12345 }, {}, `${ANY} 12345`],
  ['oppoqg', { code: 1, errCode: 1001, errMsg: 'is 10406' }, {}, '需要连接到 Wifi 网络 1'],
  ['oppoqg', { code: 1, errCode: 1002, errMsg: 'is 10406' }, {}, `${ANY} 1`],
  ['any', { code: 5 }, { i_sdk_trim_adv_err_switch: 0 }, '暂时无法播放广告，请稍后再试 5'],
  ['any', { code: 5 }, { t_sdk_trim_adv_err_object: { '*': {}, ' * ': { code: '有' } } }, '有 5'],
  ['any', { code: 5 }, { t_sdk_trim_adv_err_object: { '/(/': '坏', '*': '好' } }, 'raw'],
  ['any', { code: 5 }, { t_sdk_trim_adv_err_object: { any: null, '*': '好' } }, 'raw'],
])('on %s the error %j reads, with %j: %s', (channelName, error, values, text) => {
  new SdkRun().configure({ ...values });
  sdk().channelInfo.channelName = channelName;
  expect(QVAdvTrimErrorManager.trimErrMessage('raw', { code: '', msg: 'raw', ...error })).toBe(
    text,
  );
});
