/*
 * Runs the puzzle of map144, from dragged food and torch to the open door. Released food reserves
 * a box and hops in, and the third to land has the row read as a code. A right code opens the door
 * after the lamp has blinked; a wrong one sends all three back to the floor. The torch lights
 * keepers and burns food along the same drag.
 */
import { type Action, call, delay, fadeIn, fadeOut, meanwhile, on, repeat, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  dragAndDrop,
  GROUND_Y,
  hopTo,
  overlaps,
  rattle,
  sound,
  standsAt,
  win,
} from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { Animals } from './Animals';
import { Boxes } from './Boxes';
import { Food, ROOM } from './Food';

/** Places in the pool of banana, carrot and fish. */
const winStr = '315';
/** The lowest that the torch can be held. */
const TORCH_FLOOR = GROUND_Y + 66;
const SOUND = { right: 330, wrong: 109 };

/**
 * 拖动物品到方框组成正确的密码. The numbered keepers sit in the dark. The torch shows who they are, and burns all food
 * that it touches on its way.
 */
export class map144 extends mapBase {
  nodeBoxes = bind(Boxes);
  nodeMural = bind(Animals);
  nodePropPool = bind();
  nodeHuoBa = bind();
  nodeLight = bind();
  nodeDoorEnd = bind(GameDoorEnd);

  nodeProps: Food[] = [];
  /**
   * Counts finished hops, not reservations, so the code is read only when the last piece has
   * arrived.
   */
  private _landed = 0;
  private _open = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeProps = this.nodePropPool.getComponentsInChildren(Food);
    for (const food of this.nodeProps) food.onRelease = () => this.onTouchProp(food);
    dragAndDrop(this.nodeHuoBa, {
      bounds: { ...ROOM, bottom: TORCH_FLOOR },
      onMove: () => this.onTouchHuoBa(),
    });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onTouchHuoBa(): void {
    this.nodeMural.feelTorch(this.nodeHuoBa);
    // One piece catches fire per move; burnt ones are skipped, so the next move can light another.
    const food = this.nodeProps.find(
      ({ isBurnt, node }) => !isBurnt && overlaps(node, this.nodeHuoBa),
    );
    if (!food) return;
    food.playFire();
    // Food in a box still counts as its digit when it is ash, so its keeper needn't mourn yet.
    if (!this.nodeBoxes.props.includes(food.node)) this.nodeMural.mourn(food.node);
  }

  // --- the code

  onTouchProp(food: Food): void {
    const box = this.nodeBoxes.under(food.node);
    // The box is taken before the hop starts, so no second piece can claim it meanwhile. Over a
    // taken box the food just falls, without a word from the keepers.
    if (!box || !this.nodeBoxes.reserve(box, food.node)) {
      if (!box) this.nodeMural.offer(food.node);
      food.fall();
      return;
    }
    food.fasten();
    cutScene(
      this,
      hopTo(food.node, box, { height: 0 }),
      call(() => this.tryGameWin()),
    );
  }

  tryGameWin(): void {
    if (++this._landed < winStr.length) return;
    this.nodeMural.judge(this.nodeBoxes.props);
    // Read from left to right as the boxes stand now: banana, carrot, fish gives 3, 1, 5 and
    // matches, while carrot, fish, banana gives 153.
    const ids = this.nodeBoxes.props.map((prop) =>
      this.nodeProps.findIndex(({ node }) => node === prop),
    );
    if (ids.join('') === winStr) {
      const open = call(() => this._openDoor());
      cutScene(this, delay(1), sound(SOUND.right), this._blink('yes'), open);
    } else {
      const giveBack = call(() => this._giveBack());
      cutScene(this, sound(SOUND.wrong), meanwhile(this._blink('no')), delay(1.5), giveBack);
    }
  }

  private _blink(light: string): Action {
    return on(this.nodeLight.getChildByName(light)!, repeat(3, seq(fadeIn(0.3), fadeOut(0.3))));
  }

  private _giveBack(): void {
    for (const prop of this.nodeBoxes.props) {
      const food = prop.getComponent(Food)!;
      prop.moveInto(this.nodePropPool);
      // Has no effect on burnt food, which stays on the floor as ash.
      food.loosen();
      food.fall();
      if (food.isBurnt) this.nodeMural.mourn(prop);
    }
    // Comes after the loop, which reads the same reservations. The count must go back to 0 with
    // them, or the next single piece would be judged as a full row.
    this.nodeBoxes.clear();
    this._landed = 0;
  }

  // --- the door

  private _openDoor(): void {
    // Set before the doorway is checked, since onMsgGameMap1 wins only with it and otherwise
    // rattles the door.
    this._open = true;
    this.nodeDoorEnd.doOpen();
    // Who has been waiting in the doorway won't touch it anew.
    if (standsAt(this.nodeRole, this.nodeDoorEnd.node)) this.onMsgGameMap1();
  }

  onMsgGameMap1(): void {
    if (this._open) {
      cutScene(this, win());
      return;
    }
    rattle(this.nodeDoorEnd.node);
    showLevelTip('无法打开！');
  }
}
