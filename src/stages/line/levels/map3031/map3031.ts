import {
  backIn,
  call,
  delay,
  forever,
  type Node,
  quadOut,
  rotateTo,
  Sprite,
  scaleTo,
  seq,
  tweenFloat,
  until,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  fling,
  lose,
  onLetGo,
  remark,
  say,
  sound,
  TRIED,
  warn,
  wobble,
} from '@/level/kit';
import { bodyOf, LineLevel, tune } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { Trample } from './Trample';

/** They set out when the hero has come so far, at so many times his pace. */
const STAMPEDE = { at: -210, pace: 2 };

/** Pixels from the middle in which the tub is seen whole. */
const IN_VIEW = 430;
const SPLASH = 127;
/** Friction of those who don't run any more. */
const GRIP = 0.8;
/** Degrees and seconds. */
const SHIVER = { angle: 7, seconds: 0.06 };

/**
 * Nothing lies between the hero and the door. The danger comes from behind, and only something heavy holds it up. So it
 * does for what the furballs run from: their bath.
 */
export class map3031 extends LineLevel {
  nodeMonster = bindSeries();
  nodeWarning = bind();
  nodeTub = bind();
  nodeKey = bind();
  nodeDoorEnd = bind();
  nodePhysicLine = bind();

  override advice = ['路牌为啥是三角形？因为稳！', '要又大又稳的，小墙他们一蹦就飞！'];
  override taunt = '他们到底在躲谁？';

  private _bMonsterMove = false;
  private _bCaught = false;

  override init(): void {
    const { nodeKey: key } = this;
    this.useOwnSurface(this.nodePhysicLine);
    onLetGo(key, () => {
      wobble(key);
      key.emit(TRIED);
    });
    const [first, ...others] = this.nodeMonster;
    const leader = first.addComponent(Trample);
    for (const monster of others) monster.addComponent(Trample, { leader });
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.end]]: () => (this._bEnd = true),
    });
    this.greet(1.2, say(this.nodeRole, '地怎么在抖？', { hold: 1.8, toThe: 'left' }));
  }

  override onFirstStroke(stroke: Node): void {
    this.setOff();
    if (!isShellOf(this.nodeRole, stroke)) return;
    bodyOf(stroke).fixedRotation = true;
    remark(this.nodeRole, '有壳护着，走！', 1.6);
  }

  /** Held up by the wall, they are caught by what was after them. */
  override applaud(): void {
    const [last, ...others] = this.nodeMonster
      .filter(({ x }) => Math.abs(x) < IN_VIEW)
      .sort((one, other) => one.x - other.x);
    if (!last) return;
    this._bCaught = true;
    const { nodeTub: tub } = this;
    const from = tub.x;
    tub.active = true;
    // Whoever is still in the air comes down, and rolls no further.
    for (const monster of this.nodeMonster) tune(monster, { friction: GRIP });
    for (const monster of others) takeFright(monster);
    cutScene(
      this,
      tweenFloat(0.7, 0, 1, (share) => {
        tub.x = from + (last.x - from) * share;
      }).ease(quadOut),
      sound(SPLASH),
      call(() => {
        last.active = false;
        tub.getChildByName('bather')!.active = true;
      }),
      say(tub, '别跑呀，该洗澡啦！', { hold: 2, at: { x: 20, y: 130 }, toThe: 'right' }),
    );
  }

  /** The tub may stand at one end of the picture, and he dances at the other. */
  override get winView(): WinView {
    return this._bCaught ? this.wholeView : super.winView;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bGameStart && !this._bCaught) this.refreshMonster(dt);
  }

  refreshMonster(dt: number): void {
    if (!this._bMonsterMove) {
      if (this.nodeRole.x < STAMPEDE.at) return;
      this._bMonsterMove = true;
      remark(this.nodeMonster[0], '快跑！它追来了！');
      cutScene(this, warn(this.nodeWarning, { shrink: scaleTo(0.3, 0).ease(backIn) }));
    }
    for (const monster of this.nodeMonster) monster.x += dt * this._role.moveSpeed1 * STAMPEDE.pace;
  }

  onMsgGameMap1(): void {
    const { nodeRole: hero, nodeKey: key, nodeDoorEnd: door } = this;
    // Who flies past the key doesn't take it along.
    bodyOf(hero).enabledContactListener = false;
    this.loseBy(fling(hero, { to: 'right' }), lose(0.8));
    if (!key.getComponent(GameKey)!.bTake) return;
    cutScene(
      this,
      until(() => door.activeInScene),
      delay(0.3),
      say(door, '门开了，你人呢？', { hold: 2, toThe: 'left' }),
    );
  }
}

/** It stands upright, and trembles. */
function takeFright(monster: Node): void {
  const { node: face } = monster.getComponentInChildren(Sprite)!;
  const upright = 360 * Math.round(face.angle / 360);
  const lean = (angle: number) => rotateTo(SHIVER.seconds, upright + angle);
  face.getComponent(Sprite)!.path = '2d/map3031/scared';
  face.runAction(
    seq(rotateTo(0.2, upright), forever(seq(lean(SHIVER.angle), lean(-SHIVER.angle)))),
  );
}

/** It stands on both sides of him. He takes it along, and mustn't tip it over. */
function isShellOf(hero: Node, stroke: Node): boolean {
  const points = stroke
    .getComponent(PhysicLine)!
    .points.map((at) => stroke.convertToWorldSpaceAR(at));
  const { x, y } = hero.worldPosition;
  const beside = points.filter((at) => at.y < y + hero.height / 2);
  const isOver = points.some((at) => Math.abs(at.x - x) < hero.width / 2 && at.y > y + hero.height);
  return isOver && beside.some((at) => at.x < x) && beside.some((at) => at.x > x);
}
