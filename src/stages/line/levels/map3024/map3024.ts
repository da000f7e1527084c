import { call, delay, forever, moveBy, type Node, seq } from '@/engine';
import { bind } from '@/framework';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, figureOf, LetHeroPass, lose, play, puff, say, sound, win } from '@/level/kit';
import {
  bodyOf,
  holdStill,
  LineLevel,
  letGo,
  pointsOf,
  takeByTheGrip,
  tune,
} from '@/stages/line/kit';
import { MISSILE, ON_TARGET, speedOf } from './missile';

/** Seconds from the stroke to the throw, and into his movement at which the hand opens. */
const THROW = { after: 0.7, release: 0.2 };
/** Seconds after which every throw has hit or missed. */
const FLIGHT = 1.6;
const SOUND = { throw: 120, ouch: 131, pop: 133 };

/** He always throws with the same force: the more ink, the shorter the flight. */
export class map3024 extends LineLevel {
  nodeApple = bind();
  nodeRoleMonster = bind();
  nodeRoleFirePos = bind();
  nodePhysicLine = bind();
  nodeLineAreaTips = bind();

  override complaint = '';
  override taunt = ['CC_nodeRoleMonster', '瞄准点，我胆子小'] as const;
  override cheer = '百发百中！就一发';

  override init(): void {
    this.usePad(this.nodePhysicLine);
    this.nodeRoleFirePos.parent = figureOf(this.nodeRole)!.getAttachedNode('chegngan2');
    this.nodeApple.runAction(forever(seq(moveBy(1, 0, 5), moveBy(2, 0, -10), moveBy(1, 0, 5))));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onFirstStroke(stroke: Node): void {
    const figure = figureOf(this.nodeRole)!;
    this.nodeLineAreaTips.active = false;
    holdStill(stroke);
    this._role.playAni(['feibiao_atk', 'idle']);
    figure.timeScale = THROW.release / THROW.after;
    cutScene(
      this,
      delay(THROW.after),
      call(() => (figure.timeScale = 1)),
      call(() => this._throw(stroke)),
      sound(SOUND.throw),
      delay(FLIGHT),
      call(() => this._mock(stroke)),
    );
  }

  /** After a miss the bystander tells which way it went wrong. */
  private _mock(stroke: Node): void {
    if (this._bEnd || this._bDead) return;
    const bTooLight = speedOf(pointsOf(stroke)).x > ON_TARGET;
    const line = bTooLight ? '太轻了，飞过头啦！' : '太重了，扔不到！';
    cutScene(
      this,
      play(this.nodeRoleMonster, 'idle'),
      say(this.nodeRoleMonster, line, { hold: 3 }),
    );
  }

  private _throw(stroke: Node): void {
    takeByTheGrip(stroke, stroke.parent!.convertToNodeSpaceAR(this.nodeRoleFirePos.worldPosition));
    stroke.addComponent(LetHeroPass);
    stroke.addComponent(GameBodyMsg3, { msgId: GameMsgIds.map1 });
    bodyOf(stroke).jumpToNode();
    letGo(stroke);
    tune(stroke, MISSILE);
    bodyOf(stroke).linearVelocity = speedOf(pointsOf(stroke));
  }

  /** The missile has touched something. */
  onMsgGameMap1({ otherCollider }: TriggerPayload = {}): void {
    const { nodeApple: balloon, nodeRoleMonster: bystander } = this;
    if (otherCollider?.node === bystander && !this._bDead) {
      this._bDead = true;
      this.tintCountdown('losing');
      cutScene(this, play(bystander, 'daodi1', 'daodi2'), sound(SOUND.ouch));
    } else if (otherCollider?.node === balloon && !this._bEnd) {
      this._bEnd = true;
      puff(balloon, balloon.worldPosition, SOUND.pop);
      balloon.active = false;
      cutScene(
        this,
        delay(1),
        call(() => this._bDead || this.tintCountdown('winning')),
      );
    }
  }

  override onTimeOverCallback(): void {
    cutScene(this, this._bEnd && !this._bDead ? win() : lose());
  }
}
