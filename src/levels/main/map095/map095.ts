import {
  all,
  call,
  clone,
  delay,
  fadeOut,
  forever,
  moveBy,
  type Node,
  on,
  scaleTo,
  seq,
} from '@/engine';
import { bind, bindSeries, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import {
  appear,
  cutScene,
  play,
  say,
  sound,
  takeOff,
  vanish,
  wear,
  wobble,
  wornBy,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { TILE } from '@/sets/endless';
import { EndlessLevel } from '@/sets/endless/EndlessLevel';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { letBatsFly } from './bats';

const SOUND = { cave: 213, shine: 214 };
/** From this x on it is dark. */
const NIGHT_X = 512;
/** Seconds: of dusk and dawn, of his shining, and between two swarms of bats. */
const DUSK = 0.5;
const SHINING = 1;
const BAT_PAUSE = 5;
/** Pixels that a finger has to pull at a hat. */
const PULL = 20;
/** Between which x a dropped hat lands: in the daylight, wherever he is. */
const WITHIN = [-412, 412] as const;
/** Pixels ahead of him at which the door is found, and the least x of that. */
const DOOR = { ahead: 400, least: 1024 };

/** 洞穴探险: no lamp shows the way out. But a woolly hat, pulled off in the dark, leaves his head charged. */
export class map095 extends EndlessLevel {
  nodeHang = bindSeries();
  maskCircle = bindSeries();
  nodeStone = bindSeries();
  nodeBlack = bind(Dark);
  nodeRoleTempSpine = bind();
  nodeLight = bind();
  nodeRays = bind();
  nodeMonster = bind();
  nodeDoorEnd = bind();

  _bNight = false;
  _bHatLeave = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._role.leftLimit = -50;
    for (const hat of this.nodeHang)
      registerTouchHandler(hat, (event) => this._onTouch(hat, event));
    const bats = call(() => this.tryPlayMonster());
    cutScene(this, forever(seq(delay(BAT_PAUSE), bats)));
  }

  private get _hangNodeRef(): Node | null {
    return wornBy(this.nodeRole, 'maozi');
  }

  // --- the cave

  /** Nothing holds him back on the left. */
  override refreshCamera(): void {
    if (this._bCameraFollow || this.nodeRole.x >= 0) super.refreshCamera();
    if (!this._bHatLeave) this._setNight(this.nodeRole.x >= NIGHT_X);
    for (const [i, light] of this.maskCircle.entries())
      light.active = this._hangNodeRef === this.nodeHang[i];
  }

  /** In the dark his eyes are seen, unless the woolly hat lights them. */
  private _setNight(bNight: boolean): void {
    if (bNight === this._bNight) return;
    this._bNight = bNight;
    this.nodeRoleTempSpine.active = bNight && this._hangNodeRef !== this.nodeHang[0];
    if (bNight) {
      startLoop(this, SOUND.cave);
      this.nodeBlack.fall(DUSK);
    } else {
      stopLoop(this, SOUND.cave);
      this.nodeBlack.lift(DUSK);
    }
  }

  override onNewTile(index: number): void {
    for (const template of this.nodeStone) {
      const stone = template.parent!.addChild(clone(template));
      stone.x = Tools.random(TILE * (index + 0.5), TILE * (index + 1.5));
      stone.active = true;
    }
  }

  tryPlayMonster(): void {
    if (this._bNight) letBatsFly(this.nodeMonster, this.nodeRole.position);
  }

  // --- the hats

  private _onTouch(hat: Node, event: EventTouchEx): void {
    if (this._bHatLeave) return;
    const bWoolly = hat === this.nodeHang[0] && hat === this._hangNodeRef;
    const way = Tools.pDistance(event.getLocation(), event.getStartLocation());
    if (event.isClick()) this.touchItem(hat);
    else if (bWoolly && event.name === 'moved' && way >= PULL) this.touchHat(hat, event);
    else if (event.isPull()) wobble(hat);
  }

  touchItem(hat: Node): void {
    if (hat === this._hangNodeRef) wobble(hat);
    else cutScene(this, all(this._drop(), wear(this.nodeRole, hat, 'maozi', { y: -12 })));
  }

  private _drop() {
    return takeOff(this.nodeRole, 'maozi', WITHIN);
  }

  /** The woolly hat is pulled off. */
  touchHat(hat: Node, event: EventTouchEx): void {
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    if (!this._bNight) {
      cutScene(this, this._drop(), say(hero, '刚才是不是\n闪了一下？'));
      return;
    }
    this._bHatLeave = true;
    this._bNight = false;
    stopLoop(this, SOUND.cave);
    this.controls.releaseAll();
    hat.moveInto(this.nodeMonster.parent!);
    hat.position = event.getLocationIn(hat.parent!);
    door.x = Math.max(hero.x + DOOR.ahead, DOOR.least);
    cutScene(
      this,
      appear(door, this.nodeLight),
      play(hero, 'faliang'),
      sound(SOUND.shine),
      on(hat, all(scaleTo(SHINING, 1.2), fadeOut(SHINING), moveBy(SHINING, 0, 120))),
      vanish(hat, this.nodeRays, this.nodeRoleTempSpine),
      call(() => this.nodeBlack.lift(DUSK)),
      delay(DUSK),
      vanish(this.nodeLight),
    );
  }
}
