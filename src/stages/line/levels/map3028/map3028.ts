import { type Node, tweenTo } from '@/engine';
import { bind, NodeGroup } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { holdStill, LineLevel, letGo } from '@/stages/line/kit';

/** Pixels by which a drop raises the water, px/s at which it rises, and the height of a full pool. */
const WATER = { perDrop: 10, speed: 100 / 3, full: -85 };

const BESIDE_THE_DOOR = { at: { x: -56, y: 90 }, toThe: 'left' } as const;

/** The door floats in an empty pool, far below any bridge. The tap misses the pool, but there is a gutter. */
export class map3028 extends LineLevel {
  nodeWaterRoot = bind();
  nodePhysicLine = bind();

  override complaint = '过不去呀';
  override cheer = '门到桥头自然开！';
  override taunt = ['CC_nodeDoorEnd', '我还漂着呢~', BESIDE_THE_DOOR] as const;

  private _waveToY = 0;

  override init(): void {
    holdStill(this.nodeRole);
    this.useOwnSurface(this.nodePhysicLine);
    this.beckon(this.find('gutter')!, this.find('warerMaker')!);
    this._waveToY = this.nodeWaterRoot.y;
    this.registerListeners({ [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater });
  }

  /** Water splashes on it as on the ground, instead of running on along it. */
  override onStroke(stroke: Node): void {
    stroke.group = NodeGroup.platform;
  }

  override onFirstStroke(): void {
    letGo(this.nodeRole);
    this.setOff();
  }

  /** The door rises with the water, being its child. */
  onMsgGameWater(): void {
    if (this._waveToY >= WATER.full) return;
    const water = this.nodeWaterRoot;
    const y = Math.min(WATER.full, this._waveToY + WATER.perDrop);
    this._waveToY = y;
    water.stopAllActions();
    water.runAction(tweenTo((y - water.y) / WATER.speed, { y }));
  }
}
