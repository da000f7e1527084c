import {
  call,
  clone,
  delay,
  destroySelf,
  easeIn,
  fadeIn,
  fadeOut,
  forever,
  later,
  moveBy,
  type Node,
  on,
  put,
  quadInOut,
  seq,
  tweenTo,
} from '@/engine';
import { Tools } from '@/framework';
import { appear, type CutScene, cutScene, GROUND_Y, play, setBodily, sound } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

const SOUND = { thud: 252, buzz: 266 };
/** Pixels beyond either end of the level at which they turn round. */
const OVERSHOOT = 200;
/** px/s to a flower that they have scented. */
const EAGER = 560;

/** The hive in the vine, and the swarm that comes out of it. */
export class Bees {
  /** From the fall of the hive until they have found the flower. */
  _bMonsterChase = false;
  /** They are out of the hive, and on their way. */
  isFlying = false;
  private _flight: CutScene | null = null;

  constructor(
    private readonly _hive: Node,
    readonly swarm: Node,
    private readonly _levelEnd: number,
  ) {}

  get isDown(): boolean {
    return this._hive.active;
  }

  /** The hive falls at this x. They search the level from end to end, at so many px/s, until they have found him. */
  fall(x: number, speed: number, girl: Node): void {
    const { _hive: hive, swarm } = this;
    this._bMonsterChase = true;
    hive.active = true;
    hive.x = swarm.x = x;
    this._flight = cutScene(
      hive.parent!,
      on(hive, tweenTo(0.5, { y: GROUND_Y }).ease(easeIn(1.5))),
      sound(SOUND.thud),
      delay(0.5),
      sound(SOUND.buzz),
      play(girl, 'shafa_shengqi'),
      appear(swarm),
      on(swarm, put({ opacity: 0 }), fadeIn(0.3), delay(0.5)),
      call(() => void (this.isFlying = true)),
      forever(seq(this._flyTo(-mgrDirector.width / 2, speed), this._flyTo(this._levelEnd, speed))),
    );
  }

  private _flyTo(end: number, speed: number) {
    const { swarm } = this;
    return later(() => {
      const x = end + OVERSHOOT * Math.sign(end);
      const seconds = Math.abs(x - swarm.x) / speed;
      return on(swarm, put({ scaleX: Math.sign(swarm.x - x) }), tweenTo(seconds, { x }));
    });
  }

  /** They stay where they are, and sting nobody any more. */
  halt(): void {
    this._flight?.stop();
    this.swarm.opacity = 255;
    setBodily(this.swarm, false);
  }

  disperse(): void {
    this.halt();
    this.swarm.runAction(fadeOut(0.3));
  }

  /** They have scented the flower, and are in love for good. Nobody stays at home. */
  settle(flower: Node, layer: Node): void {
    this.halt();
    this._bMonsterChase = false;
    const hearts = forever(
      seq(
        call(() => this.sendUpHeart()),
        delay(0.8),
      ),
    );
    const { swarm, _hive: hive } = this;
    hive.find('atHome')!.runAction(fadeOut(0.3));
    for (const lover of [flower, swarm]) lover.moveInto(layer);
    const way = flower.x - swarm.x;
    swarm.scaleX = way > 0 ? -1 : 1;
    const go = moveBy(Math.abs(way) / EAGER, way, 0).ease(quadInOut);
    swarm.runAction(seq(go, moveBy(0.3, 0, -50), hearts));
  }

  sendUpHeart(from = this.swarm): void {
    const heart = from.addChild(clone(this.swarm.find('CC_nodeHeart')!));
    heart.active = true;
    heart.x = Tools.random(-20, 20);
    heart.scale = 0;
    const rise = tweenTo(1, { y: 100, scaleX: 1, scaleY: 1 });
    heart.runAction(seq(rise, fadeOut(0.3), destroySelf()));
  }
}
