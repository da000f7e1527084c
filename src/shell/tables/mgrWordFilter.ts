import { Manager } from '@/framework';

/** What no name may hold: words that insult, sell or pretend to be staff. Compared without case and gaps. */
const BANNED = [
  ...[
    '傻逼',
    '傻b',
    '煞笔',
    '妈的',
    '他妈',
    '操你',
    '草泥马',
    '滚蛋',
    '去死',
    '混蛋',
    '白痴',
    '贱人',
  ],
  ...[
    '色情',
    '裸体',
    '约炮',
    '赌博',
    '博彩',
    '毒品',
    '枪支',
    '代练',
    '外挂',
    '加微信',
    '加qq',
    '刷钻',
  ],
  ...['管理员', '客服', '官方', 'fuck', 'shit', 'bitch', 'admin'],
];

/** Letters of any script and digits make a name; everything else is a symbol. */
const SYMBOL = /[^\p{L}\p{M}\p{N}]/u;
const GAPS = /[^\p{L}\p{N}]/gu;

/** Keeps names decent. */
export class mgrWordFilter extends Manager {
  static hasSymbol(text: string): boolean {
    return SYMBOL.test(text);
  }

  /** True for a text that may be shown to others. */
  static checkStr(text: string): boolean {
    const plain = text.normalize('NFKC').toLowerCase().replace(GAPS, '');
    return !BANNED.some((word) => plain.includes(word));
  }
}
