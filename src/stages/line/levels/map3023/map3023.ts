import type { Node } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { animate, figureOf, lose, turnTo } from '@/level/kit';
import { bodyOf, holdStill, LineLevel, letGo, tune } from '@/stages/line/kit';

/** Pixels from the middle of the stone up to its rider's feet. */
const SEAT = 72;
/** Degrees a second from which he has to run to stay on top. */
const ROLLING = 15;
const HIT_SOUND = 131;

const BESIDE_HIM = { at: { x: 44, y: 40 }, toThe: 'right' } as const;
const ABOVE_HIM = { at: { x: 0, y: 95 }, toThe: 'left' } as const;

/** The stone shoves aside whatever merely stands in its way. It has to be tied to the rock behind it. */
export class map3023 extends LineLevel {
  nodeStone = bind();
  nodeMonster = bind();

  override taunt = ['CC_nodeMonster', '刹车？没装过！', BESIDE_HIM] as const;
  override cheer = ['', '遛石头，记得拴绳！', ABOVE_HIM] as const;
  override bHoldsOut = true;

  override init(): void {
    holdStill(this.nodeStone);
    turnTo(this.nodeRole, -1);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { density: 5, friction: 0.5 });
    this.reportTouch(stroke, GameMsgIds.map1);
  }

  override onFirstStroke(): void {
    letGo(this.nodeStone);
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role) this.refreshMonster();
  }

  refreshMonster(): void {
    const { nodeStone: stone, nodeMonster: rider } = this;
    rider.setPosition(stone.x, stone.y + SEAT);
    if (!this._bGameStart) return;
    const gait = Math.abs(bodyOf(stone).angularVelocity) > ROLLING ? 'run' : 'angry';
    if (figureOf(rider)!.currentAnimation !== gait) animate(rider, gait);
  }

  onMsgGameMap1(): void {
    this.loseBy(this.strikeDown(this.nodeRole, { popAt: 35, sound: HIT_SOUND }), lose(1));
  }
}
