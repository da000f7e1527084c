import { spell } from '@/play/spell';

export const win = spell('龟壳 上 的 小蜗牛 居然 晕 得 想 吐');
export const loseWithTheCarrot = spell('龟壳 上 的 胡萝卜 居然 晕 得 想 吐');
