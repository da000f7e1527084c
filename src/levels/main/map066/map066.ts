import { type Action, all, call, delay, jumpTo, meanwhile, type Node, on, seq } from '@/engine';
import { bind, bindSeries, Tools, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  COSTUME_FIT,
  cutScene,
  dropPlaceOf,
  facingOf,
  freeHero,
  GROUND_Y,
  hush,
  lockHero,
  onLetGo,
  play,
  pose,
  relax,
  setBodily,
  sound,
  stageTime,
  takeOff,
  vanish,
  walkTo,
  warn,
  wear,
  wornBy,
} from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { Panel } from './Panel';

const SCARED_SOUND = 146;
const FLIGHT = { to: 2000, speed: 600 };
/** Seconds of the bath, and between two reminders. */
const BATH_TIME = 1;
const TIP_PAUSE = 1;
/** Between which x a dropped thing lands, so that it is never lost beyond the walls. */
const WITHIN = [-460, 770] as const;
/** Pixels between the middles of two things on the ground. */
const APART = 66;

/** 泡了澡再回家！ The spring is full. Behind the picture on the wall lives somebody who empties it in no time. */
export class map066 extends mapBase {
  nodeBg = bind();
  nodeNail = bindSeries();
  nodeHang = bindSeries();
  nodeHangLittleMonster = bind();
  nodeTrigger1 = bind();
  nodeEnemy = bindSeries();
  nodeDoorClose = bind();
  nodeDoorEnd = bind(GameDoorEnd);

  _bEmpty = false;
  lastTipTime = 0;
  private _panel: Panel = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // He and what he drops are in front of the panel, and behind the water.
    this.nodeRole.zIndex = 4;
    this._panel = new Panel(this);
    for (const item of this._items) onLetGo(item, () => this.touchItem(item));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    this.checkEmpty();
  }

  private get _items(): Node[] {
    return [...this.nodeHang, this.nodeHangLittleMonster];
  }

  private get _carried(): Node | null {
    return wornBy(this.nodeRole);
  }

  touchItem(item: Node): void {
    if (item === this._carried) return;
    this._panel.noteTaken(item);
    cutScene(this, all(this._drop(), wear(this.nodeRole, item, 'hang01', COSTUME_FIT)));
  }

  /** Ahead of him, but short of whatever lies there already. */
  private _drop(): Action {
    const { nodeRole: hero, _carried: thing } = this;
    if (!thing) return seq();
    const lying = this._items.filter((item) => item !== thing && item.y <= GROUND_Y);
    let x = dropPlaceOf(hero, thing);
    while (lying.some((item) => Math.abs(item.x - x) < APART)) x -= 10 * facingOf(hero);
    x = Tools.clampf(x, ...WITHIN);
    return takeOff(hero, 'hang01', [x, x]);
  }

  // --- the bathers

  checkEmpty(): void {
    const { nodeHangLittleMonster: monster } = this;
    if (this._bEmpty || this._carried !== monster || this.nodeRole.x < this.nodeTrigger1.x) return;
    this._bEmpty = true;
    for (const item of this._items) unregisterTouchHandler(item);
    const flees = (bather: Node) =>
      seq(
        hush(bather),
        play(bather, 'jingxia'),
        warn(bather, { hold: 0.2 }),
        call(() => setBodily(bather, false)),
        on(bather, jumpTo(0.2, bather.x + 100, GROUND_Y - 6, 50)),
        walkTo(bather, FLIGHT.to, { speed: FLIGHT.speed }),
        vanish(bather),
      );
    cutScene(this, sound(SCARED_SOUND), play(monster, 'dance'), all(...this.nodeEnemy.map(flees)));
  }

  // --- the bath

  onMsgGameMap2(): void {
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    cutScene(
      this,
      vanish(this.nodeDoorClose),
      appear(door.node),
      call(() => door.doOpen()),
      lockHero(),
      pose(hero, 'wenquan'),
      meanwhile(this._drop()),
      delay(BATH_TIME),
      relax(hero),
      play(hero, 'wenquan'),
      freeHero(),
    );
  }

  onMsgGameMap3(): void {
    const now = stageTime(this);
    if (now - this.lastTipTime <= TIP_PAUSE) return;
    this.lastTipTime = now;
    showLevelTip('泡个澡再回家吧~');
  }
}
