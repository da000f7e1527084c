import {
  all,
  CircleCollider,
  call,
  destroySelf,
  easeOut,
  fadeIn,
  instantiate,
  jumpTo,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  quadIn,
  RigidBody,
  rotateBy,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { animate, Figure, GROUND_Y, lose, Picture, play, puff, say, setBodily } from '@/level/kit';
import { addStream, onShot, type Stream, strike } from '@/sets/guns';
import { anyCandy } from './candy';

const RADIUS = 28;
/** From the jar they roll so far, walk to the pile, and run out of the picture: places and seconds. */
const WAY = { from: 400, roll: -200, pile: -325, toPile: 325 / 150, away: -800, toAway: 1.6 };
/** Seconds between two: the first gap, the seconds in which it would shrink by one, and the least. */
const GAP = { first: 0.8, shrinksIn: 40, least: 0.1 };
const BOWLED_TO = { x: 800, y: 500 };
const FALL = { seconds: 1.6, depth: 420 };

const Thief = () => (
  <node name="thief" x={WAY.from} y={GROUND_Y + RADIUS + 2} opacity={0}>
    <RigidBody type="kinematic" />
    <CircleCollider radius={RADIUS} sensor />
    <GameBodyMsg3 msgId={GameMsgIds.map3} />
    <Picture path={anyCandy()} name="candy" x={-20} scale={0} />
    <Figure name="nodeSpine" who="monsterSmall" y={-RADIUS - 2} facesLeft />
  </node>
);

/** The monsters who are after the candy. One who gets away with a piece ends the level. */
export class Thieves {
  /** Those who can still get away. */
  readonly mounstPool = new Set<Node>();
  readonly stream: Stream;

  constructor(
    private readonly _layer: Node,
    private readonly _onlooker: Node,
  ) {
    this.stream = addStream(_layer, {
      spawn: () => this.genMonster(),
      gap: (age) => Math.max(GAP.least, GAP.first - age / GAP.shrinksIn),
    });
  }

  genMonster(): void {
    const thief = this._layer.addChild(instantiate(<Thief />));
    const candy = thief.find('candy')!;
    this.mounstPool.add(thief);
    onShot(thief, (shot) => {
      strike(shot);
      this.remove(thief);
    });
    thief.runAction(
      seq(
        all(fadeIn(0.15), moveBy(1, WAY.roll, 0), rotateBy(1, 720)),
        play(thief, 'walk'),
        tweenTo(WAY.toPile, { x: WAY.pile }),
        meanwhile(on(candy, all(jumpTo(0.3, 0, 50, 50), scaleTo(0.3, 1)))),
        play(thief, 'banzhuan_walk'),
        meanwhile(say(this._onlooker, '糖被偷走了！')),
        tweenTo(WAY.toAway, { x: WAY.away }),
        lose(),
        call(() => this.remove(thief)),
      ),
    );
  }

  remove(thief: Node): void {
    puff(thief, thief.worldPosition, null, 0.5);
    this.mounstPool.delete(thief);
    thief.destroy();
  }

  /** He flies off like a skittle. */
  bowl(thief: Node): void {
    this._takeOut(thief, 'flung');
    thief.runAction(
      seq(all(moveTo(1, BOWLED_TO.x, BOWLED_TO.y), tweenTo(1, { angle: -720 })), destroySelf()),
    );
  }

  /** The ground has shaken: all of them jump, and fall through it. */
  shakeOff(): void {
    for (const thief of this.mounstPool) {
      this._takeOut(thief, 'idle');
      thief.runAction(
        seq(
          moveBy(0.3, 0, 50).ease(easeOut(2)),
          moveBy(FALL.seconds, 0, -FALL.depth).ease(quadIn),
          destroySelf(),
        ),
      );
    }
  }

  private _takeOut(thief: Node, movement: string): void {
    this.mounstPool.delete(thief);
    thief.stopAllActions();
    setBodily(thief, false);
    animate(thief, movement);
  }
}
