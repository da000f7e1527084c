import { call, forever, meanwhile, moveBy, on, rotateBy, scaleTo, tweenTo, until } from '@/engine';
import { bind } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, fling, hit, remark, startOver, vanish } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { DOWN, UfoLevel } from '@/stages/line/kit';

/** Where the camera goes when the egg has left the screen, and in how many seconds. */
const PAN = { x: -384, seconds: 0.5 };
const FLUNG_TO = { x: -700, y: 500 };
/** px/s, and seconds of one turn. */
const MONSTER = { speed: 400, turn: 0.3 };

const BESIDE_HOME = { at: { x: 110, y: 30 }, toThe: 'right' } as const;

/** The only door in sight is a monster's. Home lies beyond the left edge. */
export class map3030 extends UfoLevel {
  nodeDoorEnd = bind();
  nodeDoorFalseSpine = bind(GameDoor);
  nodeMonster = bind();
  spriteMonster = bind();

  override taunt = ['CC_nodeDoorFalseSpine', '到我家住也行呀~'] as const;
  override cheer = ['', '终于到家啦！', BESIDE_HOME] as const;
  override drop = { velocity: DOWN };

  override init(): void {
    const hero = this.nodeRole;
    cutScene(
      this,
      until(() => !this._bDead && hero.x <= -(mgrDirector.width + hero.width) / 2),
      on(this.getCameraNode(), tweenTo(PAN.seconds, { x: PAN.x })),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /** The egg is at the wrong door. It is the countdown that ends the attempt. */
  onMsgGameMap1(): void {
    const { nodeRole: hero, nodeMonster: monster } = this;
    const way = mgrDirector.width;
    this.loseBy(
      vanish(this.nodeDoorEnd),
      call(() => this.nodeDoorFalseSpine.doOpen()),
      on(monster, scaleTo(0.1, 1)),
      hit(hero, { y: 35 }),
      fling(hero, { to: FLUNG_TO }),
      meanwhile(on(this.spriteMonster, forever(rotateBy(MONSTER.turn, 360)))),
      call(() => remark(this.nodeDoorFalseSpine.node, startOver('走错门啦！重来吧'))),
      on(monster, moveBy(way / MONSTER.speed, -way, 0)),
      vanish(monster),
    );
  }
}
