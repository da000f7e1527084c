/*
 * Plays the toll from the first move to the open door. One cut scene raises the tree, states the
 * demand, allows jumps in the air and then waits for the counter to reach TOLL. Meanwhile the
 * touch messages bring in money: packets and the big gold both go through getFlyRedPacket, which
 * adds their worth to that counter. The counter is all that links the two, so whatever pays must
 * go through it.
 */
import {
  type Action,
  all,
  call,
  delay,
  destroySelf,
  jumpTo,
  later,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  tweenBy,
  tweenTo,
  until,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  figureOf,
  GROUND_Y,
  popOpen,
  popShut,
  say,
  sound,
  vanish,
} from '@/level/kit';
import { riseUp } from '@/level/kit/counter';
import { LURKING } from './BanditTree';
import { Mammon } from './Mammon';
import { TOLL, Toll } from './Toll';

const CATCH_SOUND = 143;
/** Least seconds between two jumps in the air. */
const JUMP_SPACING = 0.3;
/** Pixels from the fallen god to his gold, and x beyond which a narrow screen would cut that off. */
const GOLD = { aside: -100, leftmost: -440 };

/** 天降横财. Small change never pays the bandit's toll; the god who throws it has a big piece of gold. */
export class map061 extends mapBase {
  nodeTree = bind();
  nodeTreeRedPacket = bind();
  nodeBubbleTarget = bind(Toll);
  labelTempAdd = bind();
  nodeMammon = bind(Mammon);
  nodeBigGoldTemp = bind();
  nodeBigGold = bind();
  nodeDoorFalse = bind();
  nodeDoorEnd = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // His tuft would stick out of the basin.
    figureOf(this.nodeRole)!.setAttachment('mao', null);
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  tryPlayBegin(): void {
    const { nodeTree: tree, nodeBubbleTarget: toll } = this;
    const demand = (line: string) =>
      say(tree, line, { hold: 0.6, close: 0, at: { x: -70, y: 130 } });
    // The steps run in turn, and the packets already rain after the first line. giveWay() is
    // called now, though its action runs only after the wait, so it must not read anything that
    // changes in between.
    cutScene(
      this,
      on(tree, tweenTo(0.5, { y: GROUND_Y - 5 })),
      demand('此树是我栽\n此路是我开'),
      call(() => this.nodeMammon.beginFlyRedPacket()),
      demand('要想从此过'),
      demand('红包留下来'),
      popOpen(toll.node),
      call(() => toll.nag()),
      call(() => this._allowAirJumps()),
      until(() => toll._countRedPacket >= TOLL),
      this.giveWay(),
    );
  }

  private _allowAirJumps(): void {
    // The aside in Despair waits for this flag too, before he speaks of jumping.
    this._role.bJumpOne = false;
    this._role.jumpSpacing = JUMP_SPACING;
  }

  giveWay(): Action {
    // Both branches start together. The tree sinks from 0.4 to 0.9 seconds by as much as it
    // lurked, ending 5 pixels deeper than it began.
    return all(
      seq(
        delay(0.2),
        popShut(this.nodeBubbleTarget.node),
        appear(this.nodeDoorEnd),
        vanish(this.nodeDoorFalse),
      ),
      on(this.nodeTree, delay(0.4), tweenBy(0.5, { y: -LURKING })),
    );
  }

  /** The hero has bumped into the god. */
  onMsgGameMap1(): void {
    const { nodeMammon: god, nodeBigGold: gold } = this;
    // The gold's x is worked out late, since the god's own x is final only after his fall. Landing
    // at 0 puts it at -100; landing at -450 would give -550, so it is held at -440.
    cutScene(
      this,
      god.knockOff(this.nodeRole),
      vanish(this.nodeBigGoldTemp),
      later(() => on(gold, put({ x: Math.max(GOLD.leftmost, god.node.x + GOLD.aside) }))),
      appear(gold),
    );
  }

  /** The larger a packet, the more is in it. */
  onMsgGameMap2(payload?: TriggerPayload): void {
    const packet = payload!.selfCollider!.node;
    // The flip turns only the child, so this scale is the true size: 0.45 gives ceil(4.5) = 5.
    this.getFlyRedPacket(packet, Math.ceil(10 * packet.scaleY));
  }

  onMsgGameMap3(): void {
    this.getFlyRedPacket(this.nodeBigGold, TOLL);
  }

  getFlyRedPacket(money: Node, worth: number): void {
    const hand = money.parent!.convertToNodeSpaceAR(this.nodeTreeRedPacket.worldPosition);
    const above = { x: money.x, y: money.y + (money.height * money.scaleY) / 2 };
    // A packet is still falling, and would otherwise go on sinking and then destroy itself during
    // its flight to the hand.
    money.stopAllActions();
    riseUp(this.labelTempAdd, `+${worth}`, above);
    money.runAction(
      seq(
        sound(CATCH_SOUND),
        all(jumpTo(0.5, hand.x, hand.y, Tools.random(100, 200)), scaleTo(0.5, 0.3)),
        call(() => this.nodeBubbleTarget.addCountRedPacket(worth)),
        destroySelf(),
      ),
    );
  }
}
