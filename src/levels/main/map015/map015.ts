import { backOut, call, delay, Label, type Node, on, rotateTo, tweenTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameDrag } from '@/level/components/GameDrag';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  changeLook,
  cutScene,
  hush,
  popOut,
  puff,
  rattle,
  remark,
  type Saying,
  say,
  TRIED,
  wobble,
} from '@/level/kit';
import { Rolling } from './Credits';

/** Seconds after his words in which whoever still looks for a way is shown the title. */
const POINTS_UP_AFTER = 4;
/** From the block's middle to his words, and their height above his feet: block and cursor stay in sight. */
const BESIDE_BLOCK = { x: 78, y: 60 };
/** Seconds after which the credits roll, as if all were over. */
const CREDITS_AFTER = 1;

/** 没有下一关了吗？ No door anywhere. What jumps out of the block can tap the title's own words: 下一关. */
export class map015 extends mapBase {
  node1 = bind();
  nodeDoorFalse = bind();
  nodeNextStage = bind();
  nodeCredits = bind(Rolling);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeNextStage.on(TRIED, () => remark(this.nodeRole, '点不动……\n是不是缺个鼠标？'));
    this._rollCredits();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgWayBack,
    });
  }

  private get _sign(): Node {
    return this.find('sign')!;
  }

  private _rollCredits(): void {
    this.nodeCredits.onEnd = () => remark(this.find('treeBig')!, '字幕都放完了，\n你咋还不走？', 2);
    cutScene(this, delay(CREDITS_AFTER), appear(this.nodeCredits.node));
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    changeLook(block);
    // His words would hide what comes out.
    cutScene(this, hush(this.nodeRole));
    puff(block, block.worldPosition);
    popOut(block, this.node1, { rise: 80, done: () => this._handOverCursor(block) });
  }

  private _beside(block: Node): Saying {
    const { x } = this.nodeRole;
    const side = x < block.x ? -1 : 1;
    const at = { x: block.x + BESIDE_BLOCK.x * side - x, y: BESIDE_BLOCK.y };
    return { at, toThe: side < 0 ? 'left' : 'right' };
  }

  private _handOverCursor(block: Node): void {
    registerTouchHandler(this.nodeNextStage, this.onTouchNextStage, this);
    this.node1.addComponent(GameDrag);
    registerTouchHandler(this.node1, this.onTouchCursor, this);
    cutScene(
      this,
      say(this.nodeRole, '指我干嘛？\n我又不是门', { hold: 2, ...this._beside(block) }),
      delay(POINTS_UP_AFTER),
      on(this.node1, rotateTo(0.5, 0).ease(backOut)),
    );
  }

  /** Let go on the words, it clicks them. */
  onTouchCursor({ name }: EventTouchEx): void {
    if (name === 'began' || name === 'moved') return;
    const isOnWords = this.node1.getBoundingBox().intersects(this.nodeNextStage.getBoundingBox());
    if (isOnWords) this.sendMsg(GameMsgStrs[GameMsgIds.end]);
    else wobble(this.node1);
  }

  /** The door that the hero came through is shut. */
  onMsgWayBack(): void {
    rattle(this.nodeDoorFalse);
  }

  onTouchNextStage(event: EventTouchEx): void {
    if (event.isClick()) this.sendMsg(GameMsgStrs[GameMsgIds.end]);
  }

  /** There is a next stage, after all. */
  override celebrateWin(): void {
    super.celebrateWin();
    const sign = this._sign;
    cutScene(
      this,
      delay(0.9),
      on(sign, tweenTo(0.15, { scaleX: 0 })),
      call(() => void (sign.getComponentInChildren(Label)!.text = '待续')),
      on(sign, tweenTo(0.4, { scaleX: 1 }).ease(backOut)),
    );
  }

  /** He and the sign. */
  override get winView(): WinView {
    return { at: this._sign, above: 60, width: 720 };
  }
}
