import { EntryDoor, ExitDoor, Ground, Plant, Prop, Sea } from '@/level/kit';
import { Geyser } from '@/sets/geyser';
import { Beam, Crag, circle, FLOOR, Hint, LineStage, Post, Walker } from '@/stages/line/kit';

const SHAFT = 220;
const DECK = -66;
const BUTTON = 48;
/** Height at which the button is pressed: a crumb of ink that rolls in is too low. */
const CAP = 18;

export const map3043 = (
  <LineStage name="map3043" title="奇怪的按钮" place="meadow" cat={[-466, FLOOR + 112]}>
    <Sea y={-240} sharks={[SHAFT - 20]} />
    <Post x={-380} from={FLOOR} to={96} />
    <Post x={-60} from={FLOOR} to={DECK} />
    <Post x={100} from={FLOOR} to={DECK} />
    <Geyser x={SHAFT} y={FLOOR} lift={100} width={150} />
    <Ground name="CC_nodeGroud" to={SHAFT - 75} y={FLOOR} />
    <Ground from={SHAFT + 75} y={-6} />
    <EntryDoor x={-466} y={FLOOR} />
    <Plant kind="bush" x={-220} y={FLOOR} />
    <Beam from={[-420, 110]} to={[-70, DECK]} />
    <Beam from={[-80, DECK]} to={[130, DECK]} />
    <Crag
      stone="brown"
      points={[
        [100, DECK],
        [104, DECK + 70],
        [126, DECK + 70],
        [130, DECK],
      ]}
    />
    <Prop name="CC_nodeSwitchUp" picture="floorButton" x={BUTTON} y={DECK} />
    <Prop name="CC_nodeSwitchDown" picture="floorButtonDown" x={BUTTON} y={DECK} active={false} />
    <node name="CC_nodeSwitchCheckPos1" x={BUTTON - 44} y={DECK + CAP} />
    <node name="CC_nodeSwitchCheckPos2" x={BUTTON + 44} y={DECK + CAP} />
    <ExitDoor x={410} y={-6} />
    <Walker x={-400} />
    <Hint first={circle([-290, 134], 42)} />
  </LineStage>
);
