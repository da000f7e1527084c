import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';

/** 萌混过关. However cute the disguise, the doorkeeper has eyes only for doors. The one that the hero came from will do. */
export class map047 extends mapBase {
  nodeMonster = bind();
}
