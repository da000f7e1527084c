import { spell } from '@/play/spell';

export const win = spell('怕 热 的 企鹅 把 家 搬 进了 冰箱');
export const loseInTheOven = spell('怕 热 的 企鹅 把 家 搬 进了 烤箱');
