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
  seq,
  tweenTo,
} from '@/engine';
import { Tools } from '@/framework';
import {
  appear,
  type CutScene,
  cutScene,
  GROUND_Y,
  play,
  say,
  setBodily,
  sound,
  startOver,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

const SOUND = { thud: 252, buzz: 266 };

/** The hive in the vine, and the swarm that comes out of it. */
export class Bees {
  /** From the fall of the hive until they have found the flower. */
  _bMonsterChase = false;
  private _flight: CutScene | null = null;

  constructor(
    private readonly _hive: Node,
    readonly swarm: Node,
  ) {}

  get isDown(): boolean {
    return this._hive.active;
  }

  /** The hive falls at this x, and they fly to the left at so many px/s. Whom they have missed there says so. */
  fall(x: number, speed: number, girl: Node, hero: Node): void {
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
      later(() => {
        const away = -mgrDirector.width / 2 - 200;
        return on(swarm, tweenTo((x - away) / speed, { x: away }));
      }),
      say(hero, startOver('蜜蜂飞走了，\n她的气没消……重来吧'), { hold: 2.5 }),
    );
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

  /** They have found the flower, and are in love for good. */
  settle(): void {
    this.halt();
    this._bMonsterChase = false;
    const heart = call(() => this._sendUpHeart());
    this.swarm.runAction(seq(moveBy(0.3, 0, -50), forever(seq(heart, delay(0.8)))));
  }

  private _sendUpHeart(): void {
    const template = this.swarm.find('CC_nodeHeart')!;
    const heart = template.parent!.addChild(clone(template));
    heart.active = true;
    heart.x = Tools.random(40, 80);
    heart.scale = 0;
    const rise = tweenTo(1, { y: 100, scaleX: 1, scaleY: 1 });
    heart.runAction(seq(rise, fadeOut(0.3), destroySelf()));
  }
}
