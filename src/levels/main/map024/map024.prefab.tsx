import { BoxCollider, color, Label, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameDragBody } from '@/level/components/GameDragBody';
import { SlipsUnderfoot } from '@/level/components/SlipsUnderfoot';
import {
  AnswersTry,
  Board,
  CardView,
  ExitDoor,
  Ground,
  GroundShadow,
  Hero,
  LeavesAtWin,
  Level,
  Retort,
  Title,
  WithinReach,
} from '@/level/kit';
import { Furniture } from '@/level/kit/rooms';
import { CarriedAlone } from './CarriedAlone';
import { FindsFooting } from './FindsFooting';
import { LeaningLadder } from './Ladder';
import { Learning, ProudLadder } from './map024.aside';

/** Lower than usual, so that the door on the bookcase keeps clear of the buttons. */
const FLOOR = -152;
/** From the stool and one book he falls 15 px short of it. */
const BOOKCASE = { x: 170, height: 270 };
/** The sill of the window. */
const SHELF_Y = 22;
/** Thick enough for a thumb. */
const BOOK = 44;

interface ThingProps {
  name: string;
  x: number;
  y: number;
  width: number;
  height: number;
  bOnLegs?: boolean;
  /** Width that bears: at the very edge the hero would stand in the air beside it. */
  seat?: number;
  children?: PrefabChild;
}

/** Stands, falls and is carried about by the finger. */
const Thing = ({ name, bOnLegs = false, seat = 0, children, ...place }: ThingProps) => (
  <node name={name} {...place} anchorY={0} group={NodeGroup.platform}>
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider width={seat} density={1} friction={0.8} />
    <Sprite path={`2d/map024/${name}`} sizeMode="custom" />
    {children}
    <GameDragBody />
    <CarriedAlone />
    <SlipsUnderfoot />
    <FindsFooting bOnLegs={bOnLegs} />
    <WithinReach floor={FLOOR} />
  </node>
);

const Book = (props: { name: string; x: number; y: number }) => (
  <Thing {...props} width={112} height={BOOK} />
);

const Motto = ({ x, y, text }: { x: number; y: number; text: string }) => (
  <node name="motto" x={x} y={y}>
    <Sprite path="2d/map024/motto" />
    <AnswersTry />
    <LeavesAtWin />
    <Retort line={'恨什么？\n我又不爱看书'} by={ref('CC_nodeRole')} />
    <node y={2} color={color('#7a4b2f')}>
      <Label text={text} fontSize={23} />
    </node>
  </node>
);

export const map024 = (
  <Level name="map024" place="indoor">
    <Title text="该怎么上去呢？" x={-50} y={190} />
    <Motto x={-60} y={95} text="书到用时方恨少" />
    <Ground y={FLOOR} />
    <node
      name="bookcase"
      x={BOOKCASE.x}
      y={FLOOR}
      width={952}
      height={BOOKCASE.height}
      anchorX={0}
      anchorY={0}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      <Sprite path="2d/map024/bookcase" type="tiled" />
      <AnswersTry />
      <Retort line={'抽不出来，\n全粘一块儿了……'} by={ref('CC_nodeRole')} />
    </node>
    {/* Before the clock of the backdrop, which the bookcase would cut. */}
    <Furniture kind="nightstand" x={424} y={FLOOR + BOOKCASE.height - 8} scale={1.2} />
    <LeaningLadder x={75} y={FLOOR} />
    <ExitDoor x={245} y={FLOOR + BOOKCASE.height}>
      <Retort line={'书读够了\n再上来~'} />
    </ExitDoor>
    <Board name="shelf" x={-386} y={SHELF_Y} width={244} />
    <Book name="bookRed" x={-436} y={SHELF_Y} />
    <Book name="bookBlue" x={-433} y={SHELF_Y + BOOK} />
    <Book name="bookGreen" x={-322} y={SHELF_Y} />
    <Book name="bookYellow" x={-326} y={SHELF_Y + BOOK} />
    <Thing name="stool" x={-60} y={FLOOR} width={84} height={54} seat={72} bOnLegs>
      <GroundShadow />
    </Thing>
    {/* Out from under the shelf: he hops onto every book that is dropped on him. */}
    <Hero x={-215} y={FLOOR} />
    <ProudLadder />
    <Learning />
    <CardView above={-10} />
  </Level>
);
