import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  Area,
  Figure,
  FlipBook,
  GROUND_Y,
  Lively,
  Picture,
  Trigger,
} from '@/level/kit';

/** Its middle, the y of its wall's top and of its floor, and the pixels from its middle to either inner wall. */
export const HOUSE = { x: 270, top: GROUND_Y + 290, floor: GROUND_Y + 30, room: 215 };

/** The upper row from left to right, then the lower one. */
const WINDOWS = [
  ...[-153, -51, 51, 153].map((x) => ({ x: HOUSE.x + x, y: GROUND_Y + 222 })),
  ...[-172, -94, 94, 172].map((x) => ({ x: HOUSE.x + x, y: GROUND_Y + 78 })),
];

const Solid = (box: { x: number; y: number; width: number; height: number }) => (
  <node {...box} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
  </node>
);

const Neighbour = ({ n, who }: { n: number; who: string }) => (
  <Figure
    name={`CC_nodeB${n}NPC`}
    who={who}
    x={WINDOWS[n - 1].x}
    y={WINDOWS[n - 1].y - (n < 5 ? 36 : 48)}
    scale={0.85}
    facesLeft
  />
);

const Alarm = () => (
  <node name="CC_nodeJBQI" x={WINDOWS[4].x} y={WINDOWS[4].y - 8}>
    <Picture path="2d/map152/alarm" />
    <node name="lit" active={false}>
      <FlipBook every={0.2} />
      <Picture path="2d/map152/alarmRed" />
      <Picture path="2d/map152/alarmBlue" />
    </node>
  </node>
);

/** What lies between its back wall and its front is seen through the windows. */
export const House = () => (
  <>
    <Picture path="2d/map152/inside" x={HOUSE.x} y={GROUND_Y - 4} anchorY={0} />
    <Picture
      name="CC_nodeTGBox"
      path="2d/map152/candyBox"
      x={HOUSE.x + 132}
      y={HOUSE.floor}
      anchorY={0}
    >
      <Lively breathe={0.02} period={0.8} />
      <AnswersTry />
    </Picture>
    <Trigger
      name="CC_nodeTG_2"
      {...WINDOWS[1]}
      width={40}
      height={40}
      msgId={GameMsgIds.map3}
      count={1}
    >
      <Picture path="2d/map152/candy">
        <AnswersTry />
      </Picture>
    </Trigger>
    <Neighbour n={3} who="neighbour" />
    <Neighbour n={6} who="muscle" />
    <Alarm />
    <node name="CC_nodeMask" />
    <node name="CC_nodeHoseWall" active={false}>
      <Solid x={HOUSE.x} y={HOUSE.floor} width={2 * HOUSE.room} height={30} />
      {[-1, 1].map((side) => (
        <Solid x={HOUSE.x + side * (HOUSE.room + 15)} y={HOUSE.top + 300} width={30} height={600} />
      ))}
    </node>
    <node name="CC_nodeFacade">
      <Picture
        name="CC_nodeHouse"
        path="2d/map152/house"
        x={HOUSE.x}
        y={GROUND_Y - 4}
        anchorY={0}
      />
      {WINDOWS.map((place, i) => (
        <node name={`CC_nodeB${i + 1}`} {...place} width={56} height={70}>
          <AnswersTry />
          <Picture path="2d/map152/window" />
          <Picture path="2d/map152/windowBroken" active={false} />
        </node>
      ))}
    </node>
    <Area name="CC_nodeDoorLock" x={HOUSE.x} width={80}>
      <AnswersTry />
    </Area>
  </>
);
