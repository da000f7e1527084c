import { spell } from '@/play/spell';

export const win = spell('扭 脚 面 包');
export const loseWithButter = spell('黄 油 面 包');
export const loseWithTheWrongWound = spell('烫 手 面 包');
