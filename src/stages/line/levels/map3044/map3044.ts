import type { Collider } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { mgrSound } from '@/shell/sound/mgrSound';
import { DOWN, holdStill, letGo, UfoLevel } from '@/stages/line/kit';

const THUD = 134;

/** The egg would roll to the door by itself, but a trap drops in its way. A sling ties it to the island that it hangs on. */
export class map3044 extends UfoLevel {
  nodeBlock = bind();
  nodeGroud = bind();
  nodeString = bind();
  /** To the left and right of the island, just above it. */
  nodeSling1 = bind();
  nodeSling2 = bind();

  override taunt = ['2d/game/ice/snowman', '哎呀，吓我一跳！', { below: true }] as const;
  override drop = { velocity: DOWN };

  override init(): void {
    holdStill(this.nodeBlock);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(): void {
    this.nodeString.active = false;
    letGo(this.nodeBlock);
  }

  /** The trap has hit something. */
  onMsgGameMap1(payload?: { otherCollider?: Collider }): void {
    if (payload?.otherCollider?.node === this.nodeGroud) mgrSound.play(THUD);
  }
}
