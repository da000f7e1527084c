/*
 * Lays out the vault of map144: the keepers' mural on the left, three boxes with fixed numbers
 * below them, the door under its lamp, and the food and torch to drag. Food goes into boxes and
 * the torch over the mural, while the level's class judges the result.
 */
import { color, Label, ref } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CardView,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Title,
} from '@/level/kit';
import { Flame } from '@/level/kit/fire';
import { Room } from '@/level/kit/rooms';
import { Mural } from './Animals';
import { Boxes } from './Boxes';
import { Morsel } from './Food';

/**
 * The index here is the digit that the code is made of: carrot is 1, banana 3 and fish 5.
 * Reordering the list changes the solution.
 */
const POOL = ['cheese', 'carrot', 'bone', 'banana', 'honey', 'fish'];
/**
 * Gives x = -20, 110 and 240. The numbers stay put when boxes change places, so a box counts by
 * where it stands.
 */
const SLOTS = ['Left', 'Middle', 'Right'].map((name, i) => ({ name, x: -20 + 130 * i }));
const DOOR_X = 430;
/** High enough to be carried over to the keepers without touching the food on the floor. */
const TORCH = { x: 335, y: GROUND_Y + 132 };

/**
 * Boxes takes all children of CC_nodeBoxes for boxes, so nothing else may be put there.
 */
export const map144 = (
  <Level name="map144" place="indoor">
    <Room picture="2d/map144/vault" />
    <Ground place="desert" />
    <Title text="拖动物品到方框组成正确的密码" y={240} fontSize={44} />
    <Mural x={-258} y={62} />
    {SLOTS.map(({ x }, i) => (
      <node x={x} y={4} color={color('#a8503c')}>
        <Label text={String(i + 1)} fontSize={30} />
      </node>
    ))}
    <Picture name="CC_nodeLight" path="2d/map144/lamp" x={DOOR_X} y={62}>
      <Picture name="yes" path="2d/map144/yes" x={-26} opacity={0} />
      <Picture name="no" path="2d/map144/no" x={26} opacity={0} />
      <AnswersTry />
    </Picture>
    <ExitDoor x={DOOR_X} msgId={GameMsgIds.map1} />
    <node name="CC_nodeBoxes">
      {SLOTS.map(({ name, x }) => (
        <Picture name={`CC_node${name}`} path="2d/map144/box" x={x} y={74} />
      ))}
      <Boxes />
    </node>
    <Hero x={-385} />
    {/* In front of him, so that he never stands on the food that is looked for. */}
    <node name="CC_nodePropPool">
      {POOL.map((name, i) => (
        <Morsel name={name} x={-280 + 92 * i} />
      ))}
    </node>
    <Prop picture="2d/map144/holder" x={TORCH.x} />
    <node name="CC_nodeHuoBa" {...TORCH} width={60} height={120}>
      <Picture path="2d/map144/torch" y={-20} />
      <Flame y={16} scale={0.6} every={0.1} />
    </node>
    <LastWord
      line={'密码用完，\n请立即吃掉！'}
      by={ref('CC_nodeDoorEnd')}
      how={{ at: { x: -52, y: 40 }, toThe: 'left' }}
    />
    <CardView above={80} />
  </Level>
);
