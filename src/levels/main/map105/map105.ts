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
  on,
  put,
  rotateBy,
  tweenTo,
  type Vec2,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  appear,
  type CutScene,
  cutScene,
  dragAndDrop,
  figureOf,
  liesInside,
  playOnce,
  pose,
  sound,
  vanish,
  warn,
  win,
  wobble,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { Bedtime, Dream } from '@/sets/bed';
import { Chase, type Monster } from './Chase';

const WIND_SOUND = 229;
/** Seconds for which each monster has to be escaped, and of dusk and dawn. */
const NEED_TIME = 5;
const DUSK = 0.5;
/** Pixels from which a monster leaps into the dream. */
const LEAP_IN = { first: 150, others: 100 };
/** Pixels that the wind carries the nightmare. */
const BLOWN = 1050;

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
  private _monsters: Monster[] = [];
  private _chase: Chase = null!;
  private _dream: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._chase = new Chase(this);
    this._monsters = this.nodeMonster.map((node, i) => ({
      node,
      figure: this.nodeMonsterSpine[i],
      area: this.nodeMonsterArea[i],
    }));
    this.nodeBlades.runAction(forever(rotateBy(0.4, 360)));
    this.nodeMonsterSprite3.runAction(forever(rotateBy(1, 360)));
    this.controls.refuseWhile(() => this._bTouchMonster);
    const hand = dragAndDrop(this._fan.node, {
      when: () => this._dream && !this._bTouchMonster,
      miss: 'stay',
      onTap: () => wobble(this._fan.node),
      onStart: () => this._grabFan(),
      onMove: () => {
        if (!liesInside(this._fan.area, this.nodeMonsterCorrectArea)) return;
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
    const catcher = this._chase.refreshLoop(dt * this._role.moveSpeed1);
    if (catcher) this.dreamBad(catcher);
  }

  private get _fan(): Monster {
    return this._monsters[1];
  }

  // --- the nightmare

  private _fallAsleep(): void {
    const { nodeRole: hero, _chase: chase } = this;
    const stop = () => chase.run(0);
    this.controls.steer({
      left: { begin: () => chase.run(-1), end: stop },
      right: { begin: () => chase.run(1), end: stop },
    });
    this.controls.lock();
    chase.reset();
    this.nodeNight.fall(DUSK);
    this._dream = cutScene(
      this,
      vanish(...this.nodeMonster),
      all(this.nodeBed.lieDown(hero), this.nodeCloud.open()),
      ...this._monsters.flatMap((monster) => this._visitOf(monster)),
      call(() => this.hideDream()),
    );
  }

  private _visitOf(monster: Monster): Action[] {
    const { node, figure } = monster;
    return [
      warn(this.nodeWarning),
      on(node, put({ x: 0, y: 0, opacity: 255 })),
      appear(node),
      on(
        figure,
        put({ x: monster === this._monsters[0] ? LEAP_IN.first : LEAP_IN.others }),
        jumpTo(0.5, 0, 0, 50),
      ),
      call(() => {
        this.controls.unlock('left', 'right');
        this._chase.begin(monster);
      }),
      delay(NEED_TIME),
      on(node, fadeOut(0.5)),
      vanish(node),
      call(() => this._endPhase()),
    ];
  }

  /** He stands, until the next monster comes and a pad is pressed anew. */
  private _endPhase(): void {
    this.controls.lock();
    this._chase.stop();
  }

  dreamBad({ node }: Monster): void {
    this._endPhase();
    this._dream!.stop();
    this._dream = cutScene(
      this,
      meanwhile(playOnce(this.nodeRoleTempSpine, 'daodi1')),
      on(node, moveBy(1, -200, 0)),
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
    const { node } = this._fan;
    node.moveInto(this.nodeMonsterTempParent);
    node.opacity = 255;
    this._originPos = { x: node.x, y: node.y };
    this._holdDream(true);
  }

  private _returnFan(): void {
    const { node } = this._fan;
    cutScene(
      this,
      on(node, moveTo(0.5, this._originPos.x, this._originPos.y)),
      call(() => node.moveInto(this.nodeMonsterParent)),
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
    const { node: fan, figure } = this._fan;
    const gone = [this.nodeLoopAll, this.nodeMonsterParent, this.nodeRoleTemp];
    const away = (seconds: number) => moveBy(seconds, -BLOWN, 0).ease(easeIn(1.5));
    this._dream?.stop();
    cutScene(
      this,
      all(
        on(fan, moveTo(0.3, 0, 0)),
        on(figure, moveTo(0.3, 0, 0)),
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
