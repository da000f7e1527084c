import { type Node, RigidBody } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { Aside, GROUND_Y, remark } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { HIGH } from './map031';

/** Pixels above the ground up to which a crate counts as standing on it. */
const ON_GROUND = 5;
const RATTLE = { sound: 226, hop: 150 };

/** A crate that is only tapped hops, and what is in it rattles. */
export class Rattles extends Aside {
  override during({ nodeRole: hero }: mapBase) {
    const letGo = ({ node: crate }: { node: Node }) => {
      const { y: foot } = crate.getBoundingBox();
      if (foot >= HIGH) return;
      if (foot > GROUND_Y + ON_GROUND) {
        remark(crate, '就这？不疼~');
        return;
      }
      remark(hero, '咣当……\n里面有东西！');
      crate.getComponent(RigidBody)!.linearVelocity = { x: 0, y: RATTLE.hop };
      mgrSound.play(RATTLE.sound);
    };
    this.registerListeners({ [GameMsgStrs[GameMsgIds.dragBodyEnd]]: letGo });
    return [];
  }
}
