import { spell } from '@/play/spell';

export const win = spell('怕 热 的 企鹅 把家 搬 进 了 冰箱');
export const winWithTheOtherEnding = spell('怕 热 的 企鹅 把家 搬 进 冰箱 了');
export const loseInTheOven = spell('怕 冷 的 企鹅 把家 搬 进 了 烤箱');
