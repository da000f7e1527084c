import type { Collider } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { mgrSound } from '@/shell/sound/mgrSound';
import { DOWN, holdStill, letGo, UfoLevel } from '@/stages/line/kit';

const THUD = 134;

const UNDER_IT = { at: { x: 76, y: 0 }, toThe: 'right' } as const;

/** The egg would roll to the door by itself, but a trap drops in its way. A sling ties it to the island that it hangs on. */
export class map3044 extends UfoLevel {
  nodeBlock = bind();
  nodeGroud = bind();
  nodeString = bind();

  override taunt = ['2d/game/ice/snowman', '哎呀，吓我一跳！', { below: true }] as const;
  override cheer = ['CC_nodeBlock', '放我下来！我要砸！', UNDER_IT] as const;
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
