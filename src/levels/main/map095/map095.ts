import {
  all,
  call,
  clone,
  delay,
  fadeOut,
  forever,
  meanwhile,
  moveBy,
  type Node,
  on,
  scaleTo,
  seq,
} from '@/engine';
import { bind, bindSeries, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import {
  act,
  appear,
  cutScene,
  GROUND_Y,
  hush,
  isSpeaking,
  overlaps,
  play,
  remark,
  say,
  sound,
  takeOff,
  vanish,
  walkTo,
  wear,
  wobble,
  wornBy,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { TILE } from '@/sets/endless';
import { EndlessLevel } from '@/sets/endless/EndlessLevel';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { letBatsFly } from './bats';
import { BACK_AGAIN, type Headgear, IN_THE_DARK } from './complaints';

const SOUND = { cave: 213, shine: 214 };
/** From this x on it is dark. */
const NIGHT_X = 512;
/** Seconds: of dusk and dawn, of his shining, and between two swarms of bats. */
const DUSK = 0.5;
const SHINING = 1;
const BAT_PAUSE = 5;
/** Pixels that a finger has to pull at a hat. */
const PULL = 20;
/** Pixels into the dark at which he speaks up again, and after which he has gone round in a circle. */
const COMPLAINS_AT = [0, 500, 1200];
const CIRCLE = 2000;
/** x at which he finds himself again, and at which he stands in the daylight. */
const WAY_OUT = { from: 600, to: 330 };
/** Nothing is seen any more, not even by his lamp. */
const PITCH_DARK = 255;
const ABOVE_HAT = { x: 0, y: 150 };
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
  private _bHatsNoticed = false;
  private _bLost = false;
  /** How often he has spoken up since it got dark, and how often the cave has led him back. */
  private _complaints = 0;
  private _circles = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._role.leftLimit = -50;
    for (const hat of this.nodeHang)
      registerTouchHandler(hat, (event) => this._onTouch(hat, event));
    cutScene(
      this,
      forever(
        seq(
          delay(BAT_PAUSE),
          call(() => this.tryPlayMonster()),
        ),
      ),
    );
  }

  private get _hangNodeRef(): Node | null {
    return wornBy(this.nodeRole, 'maozi');
  }

  /** The bubble leaves his hat free. */
  private _say(line: string): void {
    cutScene(this, say(this.nodeRole, line, { hold: 1.4, at: ABOVE_HAT }));
  }

  /** What is no clue doesn't cut him short. */
  private _mutter(line: string): void {
    if (!isSpeaking(this.nodeRole)) this._say(line);
  }

  // --- the cave

  /** Nothing holds him back on the left. */
  override refreshCamera(): void {
    if (this._bCameraFollow || this.nodeRole.x >= 0) super.refreshCamera();
    if (!this._bHatLeave) this._setNight(this.nodeRole.x >= NIGHT_X);
    this._refreshLights();
    this._noticeHats();
    if (this._bNight && !this._bLost) this._goDeeper();
  }

  private _noticeHats(): void {
    if (this._bHatsNoticed || !this.nodeHang.some((hat) => overlaps(this.nodeRole, hat))) return;
    this._bHatsNoticed = true;
    if (!this._hangNodeRef) this._mutter('进洞前，点一顶戴上吧');
  }

  private _setNight(bNight: boolean): void {
    if (bNight === this._bNight) return;
    this._bNight = bNight;
    if (bNight) {
      startLoop(this, SOUND.cave);
      this.nodeBlack.fall(DUSK);
      this._complaints = 0;
    } else {
      stopLoop(this, SOUND.cave);
      this.nodeBlack.lift(DUSK);
    }
  }

  private get _headgear(): Headgear {
    if (!this._hangNodeRef) return 'none';
    return this._hangNodeRef === this.nodeHang[0] ? 'beanie' : 'lamp';
  }

  private _goDeeper(): void {
    const way = this.nodeRole.x - NIGHT_X;
    if (way >= CIRCLE) this._loseHisWay();
    else if (way >= COMPLAINS_AT[this._complaints])
      this._say(IN_THE_DARK[this._headgear][this._complaints++]);
  }

  /** Whoever only walks on comes out where he went in. */
  private _loseHisWay(): void {
    const { nodeRole: hero, nodeBlack: dark } = this;
    const { depth } = dark;
    const words = BACK_AGAIN[this._headgear];
    const word = words[Math.min(this._circles++, words.length - 1)];
    this._bLost = true;
    dark.depth = PITCH_DARK;
    dark.fall(DUSK);
    cutScene(
      this,
      act(
        say(hero, '咦？我从哪边来的？', { hold: 1.2, at: ABOVE_HAT }),
        call(() => {
          hero.x = WAY_OUT.from;
          dark.depth = depth;
        }),
        walkTo(hero, WAY_OUT.to),
      ),
      call(() => {
        this._bLost = false;
        this.controls.releaseAll();
        this._say(word);
      }),
    );
  }

  /** In the dark only his eyes are seen, unless his hat lights them. */
  private _refreshLights(): void {
    const { nodeRoleTempSpine: eyes, _hangNodeRef: hat } = this;
    const bPitchDark = this._bNight && this._bLost;
    for (const [i, light] of this.maskCircle.entries())
      light.active = hat === this.nodeHang[i] && !bPitchDark;
    eyes.active = this._bNight && (!hat || hat === this.nodeHang[1] || bPitchDark);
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
    if (this._bHatLeave || this._bLost) return;
    const way = Tools.pDistance(event.getLocation(), event.getStartLocation());
    if (event.isClick()) this.touchItem(hat);
    else if (event.name !== 'moved' || way < PULL) return;
    else if (hat !== this._hangNodeRef) this._mutter('点一下就能戴上');
    else if (hat === this.nodeHang[0]) this.touchHat(hat);
    else this._mutter('卡得太紧，只能换一顶');
  }

  touchItem(hat: Node): void {
    if (hat === this._hangNodeRef) {
      wobble(hat);
      this._mutter(this._wordOfWorn(hat));
      return;
    }
    cutScene(this, all(this._drop(), wear(this.nodeRole, hat, 'maozi', { y: -12 })));
  }

  private _wordOfWorn(hat: Node): string {
    if (hat !== this.nodeHang[0]) return '戴得挺稳';
    return this._bNight ? '嘶——电到手了！\n光碰没用' : '噼里啪啦的，\n还挺暖和';
  }

  private _drop() {
    return takeOff(this.nodeRole, 'maozi', GROUND_Y, WITHIN);
  }

  /** The woolly hat is pulled off. */
  touchHat(hat: Node): void {
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    if (!this._bNight) {
      cutScene(this, this._drop());
      this._say('刚才是不是闪了一下？');
      return;
    }
    this._bHatLeave = true;
    this._bNight = false;
    stopLoop(this, SOUND.cave);
    this.controls.releaseAll();
    hat.moveInto(this.nodeMonster.parent!);
    door.x = Math.max(hero.x + DOOR.ahead, DOOR.least);
    cutScene(
      this,
      hush(hero),
      appear(door, this.nodeLight),
      play(hero, 'faliang'),
      sound(SOUND.shine),
      meanwhile(say(hero, '一头静电！\n我成电灯泡了', { hold: 1.4 })),
      on(hat, all(scaleTo(SHINING, 1.2), fadeOut(SHINING), moveBy(SHINING, 0, 120))),
      vanish(hat, this.nodeRays),
      call(() => this.nodeBlack.lift(DUSK)),
      delay(DUSK),
      vanish(this.nodeLight),
      call(() => remark(door, '有灯了？\n那我不躲了~')),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 90, width: 660 };
  }
}
