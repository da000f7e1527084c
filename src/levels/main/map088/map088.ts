import { all, call, clone, delay, jumpTo, later, type Node, RigidBody, type Vec2 } from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { burst } from '@/level/components/drops';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { clearRolePhysic, cutScene, GROUND_Y, overlaps, pose, remark, win } from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { mgrGame } from '@/level/mgrGame';
import { Bedtime } from '@/sets/bed';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Clock } from './Clock';

const SOUND = { smash: 107, crush: 129 };
/** So many clocks break on the floor. The last one is tougher. */
const BREAKABLE = 4;
/** px/s that the bulge gives him. */
const BOUNCE = 700;
/** Seconds from lying down to the alarm, and from there to getting up. */
const DOZE = 0.5;
const NIGHTFALL = 1;

/** 睡个好觉: five alarm clocks won't let him. Four can be smashed; the fifth has to be smothered and jumped on. */
export class map088 extends mapBase {
  nodeBed = bind(Bedtime);
  nodeBedBack = bind();
  nodeBedBody = bind();
  nodeNight = bind(Dark);
  nodeClock = bindSeries();
  nodeClockBroken = bind();
  nodeClockParent = bind();

  _brokenCount = 0;
  _clockInBedCount = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgGameDragBodyEnd,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isResourceLoaded()) this.refreshGame();
  }

  private get _clocksLeft(): Node[] {
    return this.nodeClock.filter((clock) => clock.active);
  }

  // --- he tries to sleep

  refreshGame(): void {
    const { nodeRole: hero, nodeBed: bed } = this;
    if (this.nodeBedBody.active || !bed.isReachedBy(hero)) return;
    cutScene(
      this,
      all(bed.lieDown(hero), delay(DOZE)),
      later(() => (this._clocksLeft.length > 0 ? this.playClockAction() : this._sleepTight())),
    );
  }

  playClockAction() {
    for (const clock of this._clocksLeft) clock.getComponent(Clock)!.ring();
    return [
      pose(this.nodeRole, 'shuibuzhao'),
      delay(DOZE),
      this.nodeBed.getOut(this.nodeRole),
      call(() => {
        for (const clock of this._clocksLeft) this.refreshClock(clock);
      }),
    ];
  }

  private _sleepTight() {
    this.nodeNight.fall(NIGHTFALL);
    return [this.nodeBed.snore(), win(NIGHTFALL)];
  }

  // --- the clocks

  onMsgGameDragBodyEnd({ node }: { node: Node }): void {
    this.refreshClock(node);
  }

  /** It has been let go. Over the bed it goes under the quilt, as soon as that is free. */
  refreshClock(clock: Node): void {
    clock.getComponent(RigidBody)!.type = 'dynamic';
    if (this._brokenCount >= BREAKABLE) clock.getComponent(Clock)!.harden();
    if (!overlaps(clock, this.nodeBedBack)) return;
    if (this.nodeBed.isTaken) {
      clearRolePhysic(clock);
      return;
    }
    clock.active = false;
    this._clockInBedCount++;
    this.nodeBedBody.active = true;
  }

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    const { node: clock } = boxRef;
    if (this._brokenCount < BREAKABLE) {
      boxRef.bBroken = true;
      burst(clock, SOUND.smash);
      this._leavePieces(clock.position);
      return;
    }
    clock.getComponent(Clock)!.harden();
    clock.getComponent(Clock)!.leap();
  }

  /** He has touched the bulge. */
  onMsgGameMap1(): void {
    const { nodeRole: hero, nodeBedBody: bulge } = this;
    if (!mgrGame.isAtBottom(hero, bulge)) {
      remark(hero, '鼓着个包，睡不下！');
      return;
    }
    const { x, y } = this._role.velocity;
    this._role.setSpeed({ x, y: y + BOUNCE });
    mgrSound.play(SOUND.crush);
    const pieces = this._leavePieces({ x: bulge.x, y: bulge.y + bulge.height / 2 });
    pieces.runAction(jumpTo(0.5, Tools.random(-50, 50), GROUND_Y, 50));
    bulge.active = --this._clockInBedCount > 0;
  }

  private _leavePieces(at: Vec2): Node {
    this._brokenCount++;
    const pieces = this.nodeClockParent.addChild(clone(this.nodeClockBroken));
    pieces.setPosition(at.x, Math.max(GROUND_Y, at.y) - 3);
    pieces.active = true;
    return pieces;
  }
}
