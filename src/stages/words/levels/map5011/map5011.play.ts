import { spell } from '@/play/spell';

export const win = spell('其 实 恐 高');
export const loseWithWhatAllCanSee = spell('红 内 裤 飞');
