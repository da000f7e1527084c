import {
  type Action,
  all,
  call,
  delay,
  easeIn,
  fadeOut,
  forever,
  jumpTo,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  rotateBy,
  tweenTo,
  type Vec2,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  animate,
  appear,
  type CutScene,
  cutScene,
  dragAndDrop,
  figureOf,
  liesInside,
  overlaps,
  playOnce,
  pose,
  remark,
  sound,
  turnTo,
  vanish,
  warn,
  win,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { Bedtime, Dream } from '@/sets/bed';

const WIND_SOUND = 229;
/** Seconds for which each monster has to be escaped, and of dusk and dawn. */
const NEED_TIME = 5;
const DUSK = 0.5;
/** Pixels from which each monster leaps into the dream. */
const LEAP_IN = [150, 100, 100];
/** Pixels that the wind carries the nightmare. */
const BLOWN = 1050;
/** Pixels after which the wood repeats itself. */
export const WOOD_WIDTH = 640;

/** 噩梦惊魂: no running ends the nightmare. Its second monster is the fan that is missing from his room. */
export class map105 extends mapBase {
  nodeBed = bind(Bedtime);
  nodeNight = bind(Dark);
  nodeCloud = bind(Dream);
  nodeCloudSmall = bind();
  nodeCloudMiddle = bind();
  nodeCloudBig = bind();
  nodeWarning = bind();
  nodeLoopAll = bind();
  nodeRoleTemp = bind();
  nodeRoleTempSpine = bind();
  nodeRoleTempArea = bind();
  nodeMonster = bindSeries();
  nodeMonsterSpine = bindSeries();
  nodeMonsterArea = bindSeries();
  nodeMonsterSprite3 = bind();
  nodeMonsterParent = bind();
  nodeMonsterTempParent = bind();
  nodeMonsterCorrectArea = bind();
  nodeBlades = bind();
  nodeGrin = bind();
  nodeWind = bind();

  /** The fan is out of the dream, which stands still until it is back. */
  _bTouchMonster = false;
  _originPos: Vec2 = { x: 0, y: 0 };
  /** Where he runs in his dream: -1 to the left, 1 to the right. */
  private roleTempState: -1 | 0 | 1 = 0;
  /** Who is after him; between two monsters nobody is. */
  private _curMonster: Node | null = null;
  private _dream: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeBlades.runAction(forever(rotateBy(0.4, 360)));
    this.nodeMonsterSprite3.runAction(forever(rotateBy(1, 360)));
    this.controls.refuseWhile(() => this._bTouchMonster);
    const [, fan] = this.nodeMonster;
    const hand = dragAndDrop(fan, {
      when: () => this._dream && !this._bTouchMonster,
      miss: 'stay',
      onStart: () => this._grabFan(),
      onMove: () => {
        if (!liesInside(this.nodeMonsterArea[1], this.nodeMonsterCorrectArea)) return;
        hand.destroy();
        this._blowAway();
      },
      onMiss: () => this._returnFan(),
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bTouchMonster) return;
    if (this.nodeBed.isReachedBy(this.nodeRole)) this._fallAsleep();
    if (this._curMonster) this.refreshLoop(dt * this._role.moveSpeed1, this._curMonster);
  }

  // --- the nightmare

  private _fallAsleep(): void {
    const stop = () => this._run(0);
    this.controls.steer({
      left: { begin: () => this._run(-1), end: stop },
      right: { begin: () => this._run(1), end: stop },
      jump: { begin: () => remark(this.nodeRole, '梦里腿软，\n跳不起来！') },
    });
    this.controls.lock();
    turnTo(this.nodeRoleTempSpine, 1);
    this._run(0);
    this.nodeLoopAll.x = 0;
    this.nodeNight.fall(DUSK);
    this._dream = cutScene(
      this,
      vanish(...this.nodeMonster),
      all(this.nodeBed.lieDown(this.nodeRole), this.nodeCloud.open()),
      ...this.nodeMonster.flatMap((monster, i) => this._visitOf(monster, i)),
      call(() => this.hideDream()),
    );
  }

  private _visitOf(monster: Node, i: number): Action[] {
    return [
      warn(this.nodeWarning),
      on(monster, put({ x: 0, y: 0, opacity: 255 })),
      appear(monster),
      on(this.nodeMonsterSpine[i], put({ x: LEAP_IN[i] }), jumpTo(0.5, 0, 0, 50)),
      call(() => {
        this.controls.unlock();
        this._curMonster = monster;
      }),
      delay(NEED_TIME),
      on(monster, fadeOut(0.5)),
      vanish(monster),
      call(() => this._endPhase()),
    ];
  }

  private _run(side: -1 | 0 | 1): void {
    this.roleTempState = side;
    if (side) turnTo(this.nodeRoleTempSpine, side);
    animate(this.nodeRoleTempSpine, side ? 'taopao' : 'idle');
  }

  /** He runs on the spot while the wood goes by. Running away only keeps a monster at its distance. */
  refreshLoop(way: number, monster: Node): void {
    const { nodeLoopAll: wood, roleTempState: side } = this;
    wood.x = (wood.x - side * way) % WOOD_WIDTH;
    monster.x -= (1 + side) * way;
    const area = this.nodeMonsterArea[this.nodeMonster.indexOf(monster)];
    if (overlaps(this.nodeRoleTempArea, area)) this.dreamBad(monster);
  }

  /** He stands, until the next monster comes and a pad is pressed anew. */
  private _endPhase(): void {
    this.controls.lock();
    this._curMonster = null;
  }

  dreamBad(monster: Node): void {
    this._endPhase();
    this._dream!.stop();
    this._dream = cutScene(
      this,
      meanwhile(playOnce(this.nodeRoleTempSpine, 'daodi1')),
      on(monster, moveBy(1, -200, 0)),
      call(() => this.hideDream()),
    );
  }

  hideDream(): void {
    const { nodeRole: hero } = this;
    this._dream = null;
    this.nodeNight.lift(DUSK);
    cutScene(
      this,
      this.nodeCloud.close(),
      vanish(this.nodeBed.quilt),
      pose(hero, 'daodi1', 'daodi2'),
      delay(0.5),
      this.nodeBed.getOut(hero),
      call(() => {
        this.controls.steer();
        this.controls.unlock();
      }),
    );
  }

  // --- the fan

  private _grabFan(): void {
    const [, fan] = this.nodeMonster;
    fan.moveInto(this.nodeMonsterTempParent);
    fan.opacity = 255;
    this._originPos = fan.position;
    this._holdDream(true);
  }

  private _returnFan(): void {
    const [, fan] = this.nodeMonster;
    cutScene(
      this,
      on(fan, moveTo(0.5, this._originPos.x, this._originPos.y)),
      call(() => fan.moveInto(this.nodeMonsterParent)),
      call(() => this._holdDream(false)),
    );
  }

  private _holdDream(bHeld: boolean): void {
    this._bTouchMonster = bHeld;
    figureOf(this.nodeRoleTemp)!.paused = bHeld;
    if (bHeld) this._dream?.pause();
    else this._dream?.resume();
  }

  private _blowAway(): void {
    const [, fan] = this.nodeMonster;
    const gone = [this.nodeLoopAll, this.nodeMonsterParent, this.nodeRoleTemp];
    const away = (seconds: number) => moveBy(seconds, -BLOWN, 0).ease(easeIn(1.5));
    this._dream?.stop();
    cutScene(
      this,
      all(
        on(fan, moveTo(0.3, 0, 0)),
        on(this.nodeMonsterSpine[1], moveTo(0.3, 0, 0)),
        on(this.nodeGrin, fadeOut(0.3)),
        on(this.nodeMonsterCorrectArea, fadeOut(0.3)),
      ),
      delay(0.5),
      appear(this.nodeWind),
      sound(WIND_SOUND),
      meanwhile(on(this.nodeWind, away(1.2)), vanish(this.nodeWind)),
      all(
        ...[this.nodeCloudSmall, this.nodeCloudMiddle].map((puff) => on(puff, fadeOut(0.3))),
        ...gone.map((thing) => on(thing, fadeOut(0.5))),
        on(this.nodeCloudBig, tweenTo(1, { x: -BLOWN }).ease(easeIn(1.5))),
      ),
      this.nodeBed.snore(),
      on(fan, fadeOut(0.3)),
      win(1),
    );
  }
}
