import { BoxCollider, Label, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  ActionButton,
  AnswersTry,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LetHeroPass,
  Level,
  LockedExit,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { Heavy, Room } from '@/level/kit/rooms';
import { INK } from '@/shell/kit/pieces';
import { CODE, UPSIDE_DOWN } from './code';

/** A corner of the canvas looks out from behind its cabinet. */
const Cabinet = ({ index }: { index: number }) => (
  <node x={-330 + 200 * index} y={62}>
    <Picture
      path="2d/map137/canvas"
      x={19}
      y={-3}
      anchorY={42 / 96}
      angle={index === UPSIDE_DOWN ? 180 : 0}
    >
      <node color={INK}>
        <Label text={String(CODE[index])} fontSize={56} />
      </node>
    </Picture>
    <Picture name={`CC_nodeGuiZi${index + 1}`} path={`2d/map137/cabinet${index + 1}`} zIndex={1} />
  </node>
);

/** What he thinks of each exhibit. */
const REVIEWS = [
  ['钥匙！\n可惜罩着玻璃', '砸了它？\n保安可养着狗呢'],
  ['这罐子比我爷爷还老'],
  ['它一直盯着我……'],
  ['水晶球说：\n别乱摸展品'],
];

const Exhibit = ({ number, x }: { number: number; x: number }) => (
  <node
    name={`CC_nodeProp${number}`}
    x={x}
    y={GROUND_Y}
    width={56}
    height={104}
    anchorY={0}
    group={NodeGroup.ball}
  >
    <RigidBody type="static" />
    <BoxCollider friction={1} />
    <LetHeroPass />
    <AnswersTry />
    <Retort line={REVIEWS[number - 1]} by={ref('CC_nodeRole')} />
    <Picture path={`2d/map137/exhibit${number}`} y={-4} anchorY={0} />
    <Picture path="2d/map137/shards" y={-4} anchorY={0} active={false} />
  </node>
);

export const map137 = (
  <Level name="map137" place="museum" entry={false}>
    <Room picture="2d/map137/gallery" />
    <Ground place="livingRoom" />
    <Title text="离开艺术馆" y={175} />
    {CODE.map((_, index) => (
      <Cabinet index={index} />
    ))}
    {[-280, -160, -40, 80].map((x, i) => (
      <Exhibit number={i + 1} x={x} />
    ))}
    <LockedExit x={430} />
    <Heavy
      name="CC_nodeBaoXiangXiang"
      x={315}
      width={90}
      height={90}
      gravityScale={3}
      hardFrom={400}
    >
      <Picture path="2d/map137/safe" anchorY={0} />
      <Picture path="2d/map137/safeOpen" anchorY={0} active={false} />
    </Heavy>
    <Key active={false} />
    <Picture name="CC_nodeKeyFalse" path="2d/game/common/keyRusty" active={false} />
    <Figure name="CC_nodeBaoAn" who="guard" x={-740} active={false} />
    <Figure name="CC_nodeGou" who="dog" x={-660} active={false} />
    <Hero x={190} />
    <ActionButton text="密码" />
  </Level>
);
