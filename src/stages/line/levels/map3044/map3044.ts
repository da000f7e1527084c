import { type Collider, call, delay } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, remark } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { DOWN, holdStill, letGo, strokeCrosses, UfoLevel } from '@/stages/line/kit';

const THUD = 134;
/** Seconds after which the trap lies on the ground, unless it hangs above this. */
const FALL = 0.9;
const CAUGHT = -60;
const UNDER_IT = { at: { x: 76, y: 0 }, toThe: 'right' } as const;

/** The egg would roll to the door by itself, but a trap drops in its way. A sling ties it to the island that it hangs on. */
export class map3044 extends UfoLevel {
  nodeBlock = bind();
  nodeGroud = bind();
  nodeString = bind();
  /** To the left and right of the island, just above it. */
  nodeSling1 = bind();
  nodeSling2 = bind();

  override advice = '我自己会滚，拴住铁块就行！';
  override taunt = ['2d/game/ice/snowman', '哎呀，摊成蛋饼了', { below: true }] as const;
  override cheer = ['CC_nodeBlock', '放我下来！我要砸！', UNDER_IT] as const;
  override drop = { velocity: DOWN };

  override init(): void {
    holdStill(this.nodeBlock);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(): void {
    this.nodeString.active = false;
    letGo(this.nodeBlock);
    cutScene(
      this,
      delay(FALL),
      call(() => {
        if (this.nodeBlock.y > CAUGHT) remark(this.nodeBlock, this._grumble, 1.6, UNDER_IT);
      }),
    );
  }

  private get _grumble(): string {
    const bHangs = strokeCrosses(this.nodeSling1, this.nodeSling2);
    return bHangs ? '喂！谁把我套住了？' : '喂！谁摆的桌子？';
  }

  /** The trap has hit something. */
  onMsgGameMap1(payload?: { otherCollider?: Collider }): void {
    if (payload?.otherCollider?.node === this.nodeGroud) mgrSound.play(THUD);
  }
}
