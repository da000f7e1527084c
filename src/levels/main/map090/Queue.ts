import {
  type Action,
  BoxCollider,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  type Node,
  on,
  scaleTo,
} from '@/engine';
import { Tools } from '@/framework';
import type { GameDoor } from '@/level/components/GameDoor';
import { type CutScene, cutScene, figureOf, play, setBodily, walkTo } from '@/level/kit';
import { randomItem } from '@/sets/queue';

/** The first place is at the counter. */
export const PLACES = { count: 12, first: 240, apart: 55 };
/** Down to so many, the queue gets a newcomer. */
const FEWEST = 3;
const WAY_OUT = 400;
const SKINS = ['normal', 'normal1', 'normal2', 'normal3'];

const placeOf = (index: number) => PLACES.first - index * PLACES.apart;

interface Waiting {
  node: Node;
  /** He is still on his way in. */
  _bComing: boolean;
  doing: CutScene[];
}

interface Shop {
  template: Node;
  door: GameDoor;
  serve: (customer: Node) => Action;
  /** The next one steps up to the counter, and has arrived. */
  onStepUp: () => void;
  onAtCounter: () => void;
}

/** The customers, from the counter backwards. They never run out. */
export class Queue {
  private readonly monsters: Waiting[] = [];

  constructor(private readonly _shop: Shop) {
    for (let i = 0; i < PLACES.count; i++) this._add(placeOf(i));
  }

  get isEmpty(): boolean {
    return this.monsters.length === 0;
  }

  isComing(node: Node): boolean {
    return this.monsters.some((each) => each.node === node && each._bComing);
  }

  /** The first is served and goes, and all others move up. */
  moveMonster(): void {
    const first = this.monsters.shift();
    if (!first) return;
    const { serve, onStepUp, onAtCounter } = this._shop;
    setBodily(first.node, false);
    act(first, serve(first.node), ...walkOut(first.node));
    for (const [i, each] of this.monsters.entries()) {
      const stepUp = walkTo(each.node, placeOf(i));
      act(each, delay(0.3), ...(i > 0 ? [stepUp] : [call(onStepUp), stepUp, call(onAtCounter)]));
    }
    if (this.monsters.length <= FEWEST) this._bringNewcomer();
  }

  leaveAll(): void {
    for (const each of this.monsters.splice(0)) {
      for (const scene of each.doing) if (scene.isPlaying) scene.stop();
      each.node.scale = 1;
      setBodily(each.node, false);
      act(each, ...walkOut(each.node));
    }
    if (this._shop.door.bOpened) this._shop.door.doClose();
  }

  private _add(x: number): Waiting {
    const { template } = this._shop;
    const node = clone(template);
    node.x = x;
    node.active = true;
    template.parent!.addChild(node);
    figureOf(node)!.skin = Tools.randomArr(SKINS)!;
    randomItem(node);
    const customer = { node, _bComing: false, doing: [] };
    this.monsters.push(customer);
    return customer;
  }

  /** He runs through whoever waits there, and only then takes up room. */
  private _bringNewcomer(): void {
    const { door } = this._shop;
    const place = placeOf(this.monsters.length);
    const newcomer = this._add(door.node.x);
    const { node } = newcomer;
    newcomer._bComing = true;
    setBodily(node, false);
    setSensor(node, true);
    node.scale = 0;
    act(
      newcomer,
      play(node, 'walk'),
      delay(0.3),
      call(() => door.doOpen()),
      on(node, scaleTo(0.3, 1)),
      call(() => door.doClose()),
      call(() => setBodily(node, true)),
      walkTo(node, place, { seconds: 1.5 }),
      call(() => void (newcomer._bComing = false)),
      delay(1),
      call(() => setSensor(node, false)),
    );
  }
}

function act(customer: Waiting, ...steps: Action[]): void {
  const scene = cutScene(customer.node.parent!, ...steps);
  customer.doing = [...customer.doing.filter(({ isPlaying }) => isPlaying), scene];
}

/** The widest screens still show where he ends. */
const walkOut = (node: Node): Action[] => [
  walkTo(node, PLACES.first + WAY_OUT),
  on(node, fadeOut(0.1), destroySelf()),
];

function setSensor(node: Node, bSensor: boolean): void {
  const collider = node.getComponent(BoxCollider)!;
  collider.sensor = bSensor;
  collider.apply();
}
