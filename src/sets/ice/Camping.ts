import { bounceOut, call, delay, jumpTo, type Node, tweenTo } from '@/engine';
import { ComponentBase, Tools } from '@/framework';
import { burst } from '@/level/components/drops';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import type { GameHero } from '@/level/hero/GameHero';
import { heroOf } from '@/level/kit/actors/actor';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { FireDrill, Scorching } from '@/level/kit/fire';
import { GROUND_Y } from '@/level/measures';
import { dragAndDrop } from '@/level/touch/dragAndDrop';

const BURN_SOUND = 107;
/** What was in the crates stays clear of the open water. */
const DRY = { left: -470, right: 240 };

/** The life of a `Camp`: `nodeCamp = bind(Camping)`. */
export class Camping extends ComponentBase {
  nodeFireFriction: Node = null!;
  nodeRoast: Node = null!;
  nodeRoadblock: Node = null!;
  nodeSeed: Node = null!;

  private _bRoleRed = false;

  /** The hero has stood in the fire long enough, and stays red-hot. */
  get bRoleRed(): boolean {
    return this._bRoleRed;
  }

  override onLoad(): void {
    super.onLoad();
    this.nodeFireFriction.getComponent(FireDrill)!.onLit = () => {
      this.nodeRoast.active = true;
    };
    this.node.getComponent(Scorching)!.onDone = (who) => {
      const hero = heroOf(who);
      if (hero) this._turnRed(hero);
      else burst(who, BURN_SOUND);
    };
    this.registerListeners({ [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall });
  }

  private _turnRed(hero: GameHero): void {
    this._bRoleRed = true;
    hero.tryToPlayBianHong();
    const glow = () => {
      hero.spineRef.skeleton.skin = 'normal1';
      hero.dropPose();
    };
    cutScene(this.node, delay(0.2), call(glow));
  }

  onMsgGameBoxFall({ boxRef: { node: crate } }: { boxRef: GameBoxFall }): void {
    const content = crate.name === 'CC_nodeBox1' ? this.nodeRoadblock : this.nodeSeed;
    content.worldPosition = crate.worldPosition;
    content.active = true;
    const x = Tools.clampf(content.x, DRY.left, DRY.right);
    const fall = tweenTo(0.4, { y: GROUND_Y }).ease(bounceOut);
    content.runAction(x === content.x ? fall : jumpTo(0.5, x, GROUND_Y, 60));
    dragAndDrop(content, { bounds: DRY, miss: 'fall' });
  }
}
