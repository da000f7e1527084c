import { spell } from '@/play/spell';

export const win = spell('莓 你 活 不 了');
export const loseWithADifferentVow = spell('莓 你 不 活 了');
export const loseAsAGreengrocer = spell('蒜 了 你 不 活');
export const loseWithAThreat = spell('蒜 你 活 不 了');
