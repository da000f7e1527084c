import {
  BoxCollider,
  Component,
  instantiate,
  type Node,
  RigidBody,
  ref,
  Sprite,
  tweenBy,
  type Vec2,
} from '@/engine';
import { Tools } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure, GROUND_Y, Picture, Retort, Speech } from '@/level/kit';
import { FLOOR_WIDTH, FLOORS, floorNumber } from './floors';

export const STAGE_X = 0;
/** x of the floor in the clamp, where the platform loads and where it turns. */
export const START_X = 270;
const TURN_X = STAGE_X + 40;
/** Height to which it rises in the end. */
export const SUMMIT = 4130;
/** Seconds for which it shows the dynamite before it brings it. */
const THREAT = 1.2;
/** Pixels beside the hero's middle that a floor may come to lie at, and seconds in which it is pushed there. */
export const STACKED = { off: 20, seconds: 0.15 };
/** px/s sideways and upwards. */
const SPEED = 140;
const CLIMB = 400;
export const DECK = { from: FLOOR_WIDTH / 2 + 14, width: 300, height: 56 };

/** A floor of the tower, and where it has come to lie. */
export interface Built {
  name: string;
  x: number;
}

/** The platform that brings floor after floor. Its node stands under the middle of the floor that it holds. */
export class Feeder extends Component {
  clamp: Node = null!;
  onLoaded: (floor: Node, number: number) => void = () => {};

  /** The floor in the clamp. */
  currProp: Node | null = null;
  /** -1 towards the stage, 1 back. */
  hDir: -1 | 1 = -1;
  /** Seconds before it moves: at first, and whenever it holds something that one has to see coming. */
  private intervalTime = 2;
  /** Seconds for which it will keep away before it loads the next floor. */
  rest = 0;
  private _delivered = 0;
  /** Height of the tower's top. */
  private _top = GROUND_Y;

  /** Moves it on; it stands still for as long as nobody calls this. */
  run(dt: number): void {
    const { node } = this;
    this.intervalTime -= dt;
    if (this.intervalTime > 0) return;
    if (this.hDir < 0 && !this.currProp) {
      if (this.rest > 0) {
        this.halt(this.rest);
        return;
      }
      node.y = Math.min(this._top, node.y + CLIMB * dt);
      if (node.y === this._top) this.refreshProp();
      return;
    }
    node.x = Math.min(START_X, node.x + this.hDir * SPEED * dt);
    if (node.x <= TURN_X) this.hDir = 1;
    else if (node.x === START_X && this.hDir > 0) this.hDir = -1;
  }

  /** It stands still on its way to the hero, and then comes as usual. */
  halt(seconds: number): void {
    this.rest = 0;
    if (this.hDir < 0) this.intervalTime = seconds;
  }

  /** Something pushes it back, at most to where it loads. */
  retreat(way: number): void {
    this.node.x = Math.min(START_X, this.node.x + way);
  }

  /** The clamp leaves its floor in the tower, under the hero, and the platform goes for the next. */
  deliver(tower: Node, hero: Node): void {
    const floor = this.currProp!;
    floor.moveInto(tower);
    this._pushUnder(hero, floor);
    this._top += floor.height;
    this._delivered++;
    this.currProp = null;
    this.hDir = 1;
    this.clamp.getComponent(Sprite)!.path = '2d/map143/clampOpen';
  }

  /** The tower stands already, of these floors from the ground up. Gives the height of its top. */
  rebuild(tower: Node, floors: readonly Built[]): number {
    for (const { name, x } of floors) {
      const floor = tower.addChild(instantiate(FLOORS[name]));
      floor.setPosition(x, this._top);
      this._top += floor.height;
    }
    this._delivered = floors.length;
    this.node.y = this._top;
    return this._top;
  }

  /** Its body is there at once, and its pictures slide after it: a body that slides would take him along. */
  private _pushUnder(hero: Node, floor: Node): void {
    const way = hero.x + Tools.clampf(floor.x - hero.x, -STACKED.off, STACKED.off) - floor.x;
    floor.active = false;
    floor.x += way;
    floor.active = true;
    for (const part of floor.children) {
      part.x -= way;
      part.runAction(tweenBy(STACKED.seconds, { x: way }));
    }
  }

  private refreshProp(): void {
    const number = this._delivered + 1;
    this.currProp = this.node.addChild(instantiate(FLOORS[floorNumber(number)]), -1);
    this.clamp.getComponent(Sprite)!.path = '2d/map143/clampShut';
    if (this.currProp.name === 'tnt') this.intervalTime = THREAT;
    this.onLoaded(this.currProp, number);
  }
}

/** Where there is no room for his words above him, they hang under the deck and leave all that is on it in sight. */
class DeckVoice extends Speech {
  override get below(): Vec2 {
    const { x, y } = super.below;
    return { x, y: y - DECK.height };
  }
}

export const FeederPlatform = () => (
  <node name="CC_nodePlatform" x={START_X} y={GROUND_Y}>
    <Feeder clamp={ref('CC_nodeJiaZi')} />
    <Picture name="CC_nodeJiaZi" path="2d/map143/clampOpen" x={DECK.from - 22} y={29}>
      <AnswersTry />
      <Retort line={['别摸爪子，\n它要送货！', '再摸就夹你！']} by={ref('CC_nodeRoleHei')} />
    </Picture>
    <Picture name="deck" path="2d/map143/deck" x={DECK.from} anchorX={0} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider
        width={DECK.width}
        height={DECK.height + 40}
        offsetX={DECK.width / 2}
        offsetY={DECK.height / 2 - 20}
        sensor
      />
      <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
      <AnswersTry />
      <Retort line={['我的地盘，\n别乱敲！', '敲掉漆了，赔！']} by={ref('CC_nodeRoleHei')} />
    </Picture>
    <node name="CC_nodeUFO" x={DECK.from + 170} y={DECK.height}>
      <node name="CC_nodeSeat" y={26} />
      <Picture path="2d/map143/ufo" anchorY={0}>
        <AnswersTry />
        <Retort
          line={['限量版！\n冠军才能坐', '想要？\n先爬上来再说！']}
          by={ref('CC_nodeRoleHei')}
        />
      </Picture>
    </node>
    <Figure name="CC_nodeRoleHei" who="blackFigure" x={DECK.from + 55} y={DECK.height} facesLeft>
      <DeckVoice side="right" offset={{ x: 0, y: 96 }} />
      <Retort line={['有本事上来啊！', '飞碟是我的，别想！']} />
    </Figure>
  </node>
);
