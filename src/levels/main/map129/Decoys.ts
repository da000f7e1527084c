import { type Action, call, delay, meanwhile, type Node, on, rotateTo, scaleTo } from '@/engine';
import {
  act,
  appear,
  cutScene,
  face,
  figureOf,
  GROUND_Y,
  hopTo,
  remark,
  sound,
  vanish,
  walkTo,
} from '@/level/kit';
import type { map129 } from './map129';

/** Where each lies, what comes out of it, and by how many degrees it is tipped for that. */
export const TOOLS = [
  { picture: '2d/map129/bucket', x: -300, effect: 'nodeLangAni', water: 'wave', tip: -70 },
  { picture: '2d/map129/pistol', x: -212, effect: 'nodeDaQiangAni', water: 'squirt', tip: 0 },
  { picture: '2d/map129/can', x: -124, effect: 'nodeShaShuiAni', water: 'shower', tip: -25 },
];

export const SOUND = { water: 261, hiss: 311 };
/** Pixels to either side within which he can use a thing. */
export const REACH = { tool: 40, extinguisher: 80, fire: 190 };
/** Pixels to the left of the thing, where he stands to use it. */
const STANDS = { extinguisher: 70, fire: 170 };
const HOP = { seconds: 0.3, height: 60 };
/** Seconds in which he steps to his place. */
const STEP = 0.15;

/** Bucket, pistol and can: each is filled and emptied as one would expect, and the fire only ducks. */
export class Decoys {
  /** The tool in his hand. */
  onHasPropNode: Node | null = null;
  /** It is full of water. */
  _zhuangMainShui = false;

  constructor(private readonly _level: map129) {}

  /** There is one in his hand, without water. */
  get isEmpty(): boolean {
    return !!this.onHasPropNode && !this._zhuangMainShui;
  }

  /** The tool at whose place he stands, be it the one in his hand. */
  get toolAtHand(): Node | undefined {
    const { nodeProp, nodeRole } = this._level;
    return nodeProp.find((_, i) => Math.abs(nodeRole.x - TOOLS[i].x) <= REACH.tool);
  }

  /** The tool that he holds goes home, and he takes the one at hand if that is another. */
  onNaDongXi(): void {
    const { toolAtHand: tool, onHasPropNode: old } = this;
    if (tool === old) this._putBack(tool);
    else if (tool) this._take(tool, old);
  }

  private _take(tool: Node, old: Node | null): void {
    const { _level: level } = this;
    const hand = figureOf(level.nodeRole)!.getAttachedNode('chegngan2');
    this.onHasPropNode = tool;
    level._role.setPose('qiang');
    this._act(
      ...(old ? [meanwhile(this._goHome(old))] : []),
      hopTo(tool, hand, { ...HOP, x: 10, y: 10, bTurnsAlong: true }),
    );
  }

  private _putBack(tool: Node): void {
    this.onHasPropNode = null;
    this._zhuangMainShui = false;
    this._level._role.setPose(null);
    this._act(this._goHome(tool));
  }

  private _goHome(tool: Node): Action {
    return hopTo(tool, this._level.nodeLayer, {
      ...HOP,
      x: this._kindOf(tool).x,
      y: GROUND_Y + 28,
      bTurnsAlong: true,
    });
  }

  onTouchButtonZhuangShui(): void {
    const { nodeMieHuoQi, nodeShuiZhuAni: column } = this._level;
    this._zhuangMainShui = true;
    this._act(
      ...this._stepTo(nodeMieHuoQi.x - STANDS.extinguisher),
      appear(column),
      sound(SOUND.water),
      delay(1),
      vanish(column),
    );
  }

  onTouchButtonMieHuo(): void {
    const { nodeFire, nodeFireSprite: flame, nodeRole: hero } = this._level;
    const tool = this.onHasPropNode!;
    const { effect, tip } = this._kindOf(tool);
    const water = this._level.find(`CC_${effect}`)!;
    this._zhuangMainShui = false;
    this._act(
      ...this._stepTo(nodeFire.x - STANDS.fire),
      meanwhile(on(tool, rotateTo(0.1, tip), delay(0.4), rotateTo(0.2, 0))),
      sound(SOUND.hiss),
      appear(water),
      on(flame, scaleTo(0.5, 0.5)),
      vanish(water),
      meanwhile(on(flame, scaleTo(0.5, 1))),
      call(() => remark(hero, '这点水，还不够我喝！', 2)),
    );
  }

  private _kindOf(tool: Node) {
    return TOOLS[this._level.nodeProp.indexOf(tool)];
  }

  private _stepTo(x: number): Action[] {
    const { nodeRole: hero } = this._level;
    return [walkTo(hero, x, { seconds: STEP }), face(hero, 'right')];
  }

  private _act(...steps: Action[]): void {
    cutScene(this._level, act(...steps));
  }
}
