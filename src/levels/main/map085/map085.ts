import {
  all,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  fadeTo,
  forever,
  moveBy,
  moveTo,
  on,
  put,
  rotateTo,
  Sprite,
  scaleTo,
  seq,
  sineOut,
  tweenTo,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  fling,
  onLetGo,
  passTry,
  remark,
  say,
  TRIED,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Rotor } from './Fan';

/** Seconds from one gust to the next; the pixels that it sweeps, and in how many seconds. */
const GUST = { every: 1, way: 1280, seconds: 1.5 };
/** Newtons for one step, growing from nothing at one x to all of it at the other. */
const PUSH = { force: 500, from: -425, to: 450 };
/**
 * Pixels that the first drag takes for the view to stay where it has been pulled, and how far the camera goes. The view
 * follows the finger all the same, and springs back in so many seconds.
 */
const PAN = { threshold: 100, most: 320, back: 0.35 };
/** When he walks, the view comes back to who is nearer to its edge than so many pixels, by this share of the way in a second. */
const IN_SIGHT = { margin: 130, pace: 5 };
/** Pixels up or down that throw the lever like a tap. */
const LEVER = 20;
/** What he says to so many gusts in the face. */
const COMPLAINTS: Record<number, string> = {
  5: '谁开的风扇啊！',
  10: '我往前走，\n怎么像在倒车？',
  18: '硬顶没用……\n电线通到哪儿去了？',
};
/** x at which he hears what so much wind does to a fan, and the seconds for which that pushes him. */
const SNEEZE = { at: -10, seconds: 0.9 };
/** Where the lower fan hovers in the end, seen from the door. */
const HOLIDAY = { x: -165, y: 100 };
const WIND_SOUND = 193;
const SWITCH_SOUND = 190;

/** 迎风而上. Nobody walks against these fans. Their cable leads off the screen, and the view can be pulled after it. */
export class map085 extends mapBase {
  nodeBg = bind();
  nodeDoorEnd = bind();
  nodePlants = bind();
  nodeWind = bind();
  nodeWindParent2 = bind();
  nodeWindSprite1 = bind(Rotor);
  nodeWindSprite2 = bind(Rotor);
  nodeSwitch = bind();
  nodeSwitchSprite = bind();
  nodeSwitchPaticel = bind();
  nodeUmbrella = bind();

  /** The view has been pulled far enough, and stays where it is let go. */
  private _bMoved = false;
  /** x of the camera when the finger came down. */
  private _panFrom = 0;
  /** The finger is still there. */
  private _bPanning = false;
  private _bSwitchClosed = false;
  private _pushes = 0;
  private _bSneezed = false;
  private _wind: CutScene = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeBg, this.onTouchBg, this);
    registerTouchHandler(this.nodeSwitch, this.onTouchSwitch, this);
    onLetGo(this.nodeUmbrella, () => this._openUmbrella());
    // Who pulls at these wants them, not a look at what lies beyond.
    for (const thing of [this.nodeDoorEnd, ...this._fans.map(({ node }) => node)]) {
      onLetGo(thing, () => {
        wobble(thing);
        thing.emit(TRIED);
      });
    }
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    const beat = call(() => (this._bSwitchClosed ? this._rest() : this._blow()));
    this._wind = cutScene(this, forever(seq(beat, delay(GUST.every))));
  }

  private get _fans(): Rotor[] {
    return [this.nodeWindSprite1, this.nodeWindSprite2];
  }

  // --- the wind

  private _blow(): void {
    const gust = this.nodeWindParent2.addChild(clone(this.nodeWind));
    const sweep = tweenTo(GUST.seconds, { x: -GUST.way });
    gust.opacity = 0;
    gust.active = true;
    gust.runAction(seq(all(fadeTo(0.3, 150), sweep), destroySelf()));
    mgrSound.play(WIND_SOUND);
    for (const fan of this._fans) fan.flip();
    for (const plant of this.nodePlants.children) {
      const arrival = ((this.nodeWindParent2.x - plant.x) / GUST.way) * GUST.seconds;
      plant.runAction(seq(delay(arrival), rotateTo(0.15, 14), rotateTo(0.6, 0)));
    }
  }

  private _rest(): void {
    for (const fan of this._fans) fan.rest();
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role?.bMoving && !this._bPanning) this._keepInSight(dt);
    if (this._bSneezed || !this._bSwitchClosed || sceneOf(this).bOver) return;
    const isCalm = this.nodeWindParent2.children.length <= 1;
    if (isCalm && this.nodeRole.x > SNEEZE.at) this._sneeze();
  }

  private _keepInSight(dt: number): void {
    const camera = this.getCameraNode();
    const most = this.nodeRole.x - IN_SIGHT.margin + mgrDirector.fullWidth / 2;
    const way = camera.x - Math.max(0, most);
    if (way > 0) camera.x -= way * Math.min(1, IN_SIGHT.pace * dt);
  }

  /** The last gust of all, when he thinks that it is over. */
  private _sneeze(): void {
    const { node: fan } = this.nodeWindSprite2;
    this._bSneezed = true;
    this._blow();
    cutScene(this, say(fan, ['阿——嚏！', '抱歉，吹着凉了'], { hold: 0.8 }));
    cutScene(
      this,
      delay(SNEEZE.seconds),
      call(() => this._role.setHorizontalZero()),
    );
  }

  /** Off the cable at last, the lower fan takes the rest that it wanted. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorEnd: door, nodeWindSprite2: fan } = this;
    this._wind.stop();
    fan.node.zIndex = 1;
    cutScene(
      this,
      delay(0.6),
      call(() => fan.run()),
      on(fan.node, all(rotateTo(0.5, -90), moveBy(0.5, 0, 30))),
      on(fan.node, moveTo(1.2, door.x + HOLIDAY.x, door.y + HOLIDAY.y).ease(sineOut)),
      on(fan.node, forever(seq(moveBy(0.6, -25, 12), moveBy(0.6, 25, -12)))),
    );
  }

  /** A gust has reached the hero. */
  onMsgGameMap1(): void {
    const hero = this.nodeRole;
    const share = Tools.clampf((hero.x - PUSH.from) / (PUSH.to - PUSH.from), 0, 1);
    this._role._body.applyForce({ x: -PUSH.force * share, y: 0 });
    const complaint = hero.x > -200 && COMPLAINTS[++this._pushes];
    if (complaint) remark(hero, complaint, 2);
  }

  override leftBegin(): void {
    this._keepDrift(() => super.leftBegin());
  }

  override rightBegin(): void {
    this._keepDrift(() => super.rightBegin());
  }

  /** A first step stops him dead; here that would let tapped pads beat the wind. */
  private _keepDrift(step: () => void): void {
    if (!this._role) return;
    const speed = { ...this._role.velocity };
    step();
    this._role.setSpeed(speed);
  }

  // --- fingers

  onTouchBg(event: EventTouchEx): void {
    const camera = this.getCameraNode();
    this._bPanning = event.name === 'began' || event.name === 'moved';
    if (event.name === 'began') {
      camera.stopAllActions();
      this._panFrom = camera.x;
    }
    if (event.isClick() || camera.x === this._panFrom) passTry(event);
    if (event.name === 'moved') {
      this._bMoved ||= Math.abs(event.getLocationX() - event.getStartLocation().x) >= PAN.threshold;
      camera.x = Tools.clampf(camera.x - event.getDeltaX(), 0, PAN.most);
    } else if (event.name !== 'began' && !this._bMoved) {
      camera.runAction(tweenTo(PAN.back, { x: 0 }).ease(sineOut));
    }
  }

  /** The lever is tapped or pulled; who pulls the box sideways wants to look on. */
  onTouchSwitch(event: EventTouchEx): void {
    const [from, to] = [event.getStartLocation(), event.getLocation()];
    const [across, along] = [Math.abs(to.x - from.x), Math.abs(to.y - from.y)];
    const bThrown = event.isClick() || (event.isPull() && along > Math.max(LEVER, across));
    if (!bThrown) this.onTouchBg(event);
    else {
      this._bPanning = false;
      this._throwSwitch();
    }
  }

  /** It holds off no wind, but goes with it. */
  private _openUmbrella(): void {
    const { nodeUmbrella: umbrella, nodeRole: hero } = this;
    if (this._bSwitchClosed) {
      wobble(umbrella);
      remark(hero, '没风了，用不着伞');
      return;
    }
    unregisterTouchHandler(umbrella);
    umbrella.getComponentInChildren(Sprite)!.path = '2d/map085/umbrellaOpen';
    cutScene(
      this,
      on(umbrella, moveBy(0.3, 0, 30)),
      fling(umbrella, { seconds: 1.2 }),
      delay(0.4),
      call(() => remark(hero, '风没挡住，\n还赔了把伞！', 2)),
    );
  }

  private _throwSwitch(): void {
    this._bSwitchClosed = !this._bSwitchClosed;
    this.nodeSwitchSprite.scaleY *= -1;
    mgrSound.play(SWITCH_SOUND);
    if (this._bSwitchClosed) this._spark();
    else for (const fan of this._fans) fan.run();
  }

  private _spark(): void {
    const sparks = this.nodeSwitchPaticel;
    sparks.stopAllActions();
    sparks.runAction(
      seq(
        put({ scale: 0, opacity: 255 }),
        scaleTo(0.3, 1),
        delay(0.3),
        call(() => this._role.setHorizontalZero()),
        fadeOut(0.3),
      ),
    );
  }
}
