import type { Node } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { bodyOf, tune, UfoLevel } from '@/stages/line/kit';

const UNDER_WATER = { gravityScale: -1.5, linearDamping: 0.2 };

/** The door is at the bottom of the water, and the egg floats like a cork. It takes a weight to bring it down. */
export class map3011 extends UfoLevel {
  nodeTop = bind();

  override complaint = '我够不着门呀';
  override taunt = ['fish', '刚才那个是泡泡吗？'] as const;
  override cheer = ['fish', '头一颗会潜水的蛋'] as const;

  override init(): void {
    this.nodeTop.active = false;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { density: 5 });
  }

  /** It has gone under. */
  onMsgGameMap1(): void {
    this.nodeTop.active = true;
    Object.assign(bodyOf(this.nodeRole), UNDER_WATER);
  }

  /** It is up again, and floats. */
  onMsgGameMap2(): void {
    const body = bodyOf(this.nodeRole);
    body.linearVelocity = { x: body.linearVelocity.x, y: 0 };
    body.gravityScale = 0;
    // Weightless as it is, it would roll up the wall.
    body.angularVelocity = 0;
  }
}
