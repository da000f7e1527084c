import {
  all,
  Component,
  call,
  color,
  delay,
  fadeOut,
  Label,
  moveBy,
  ScreenFixed,
  Sprite,
  seq,
} from '@/engine';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { sceneOf } from '@/level/scene/sceneOf';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { edges, INK } from '@/shell/kit/pieces';
import { Picture } from '../things/Picture';
import { RollingNumber } from './RollingNumber';
import { riseUp } from './riseUp';

/** Pixels to the right of the level's label. */
const BESIDE = 203;
/** How a change rises to the counter, which rolls when it has arrived. */
const RISE = { from: { x: 20, y: -70 }, by: 50, seconds: 1 };

const wordsFor = (coins: number) => `金币：${Math.ceil(coins)}`;

/** The hero's money. It changes at once, so that nothing is paid twice with the same coins; only the label lags. */
export class Purse extends Component {
  curMoneyCount = 0;

  private get _label(): RollingNumber {
    return this.node.getComponentInChildren(RollingNumber)!;
  }

  override onLoad(): void {
    this._label.format = wordsFor;
  }

  /** The label keeps to its corner when the window changes its shape. */
  override lateUpdate(): void {
    const { x, y } = sceneOf(this.node).nodeLv.worldPosition;
    this.node.worldPosition = { x: x + BESIDE, y };
  }

  playMoneyAdd(coins: number): void {
    this.curMoneyCount += coins;
    const total = this.curMoneyCount;
    const { from, by, seconds } = RISE;
    const rise = all(moveBy(seconds, 0, by), fadeOut(seconds));
    riseUp(
      this.node.find('labelMoneyAdd')!,
      `${coins < 0 ? '-' : '+'}${Math.abs(coins)}`,
      from,
      rise,
    );
    const roll = () => this._label.rollTo(total);
    this.node.runAction(seq(delay(seconds), call(roll)));
  }

  /** False, and nothing paid, where he hasn't enough. */
  tryPay(price: number): boolean {
    if (this.curMoneyCount < price) return false;
    this.playMoneyAdd(-price);
    return true;
  }
}

/** Shows the coins at the top of the screen, beside the level's label. */
export const CoinCounter = ({ coins = 0 }) => (
  <node name="CC_nodeMoney" zIndex={800}>
    <ScreenFixed />
    <Purse curMoneyCount={coins} />
    <LeavesAtWin />
    <node width={230} height={46}>
      <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
      <AnswersTry />
    </node>
    <Picture path="2d/game/common/coin" x={-92} scale={0.8}>
      <AnswersTry />
    </Picture>
    <node name="labelMoney" x={18} width={170} height={36} color={INK}>
      <Label text={wordsFor(coins)} fontSize={26} overflow="shrink" />
      <RollingNumber value={coins} />
    </node>
    <node name="labelMoneyAdd" color={color('#ffd451')} active={false}>
      <Label fontSize={38} outlineWidth={4} outlineColor={color('#7a4b2f')} />
    </node>
  </node>
);
