/*
 * Lays out a level that seems to end at a false door: two banks, two platforms over the sea
 * between them, and at x = 400 a door whose sensor sends map1 when the hero comes and map2 when he
 * goes. The dialog and the parked nodes stay inactive until the map052 class needs them.
 */
import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Plant,
  Platform,
  Prop,
  Retort,
  ScriptDoor,
  Sea,
} from '@/level/kit';
import { Parked } from './Backstage';
import { FakeDialog } from './FakeDialog';

/** Pixels from the middle to each bank. The card hides all that lies between. */
const BANK = 170;

/**
 * The platforms reach from -144 to 144, which leaves a gap of 26 px to the bank on either side.
 */
export const map052 = (
  <Level name="map052" title="轻松惬意" place="coast">
    <Plant kind="palm" x={-215} scale={1.3} retort={['这一关好轻松~', '……轻松得\n有点可疑']} />
    <Sea y={GROUND_Y - 60} safe />
    <Ground name="CC_nodeGroud" to={-BANK} />
    <Ground from={BANK} />
    <Prop picture="2d/map052/hammock" x={258} scale={0.75}>
      <Retort line={'躺会儿？\n反正你赢定了'} />
    </Prop>
    <Platform name="CC_nodePlatForm0" x={-72} y={GROUND_Y + 36} width={144} />
    <Platform name="CC_nodePlatForm1" x={72} y={GROUND_Y + 36} width={144} />
    <ScriptDoor name="CC_nodeDoorEnd1Spine" x={400}>
      <RigidBody type="static" />
      <BoxCollider width={36} height={110} offsetY={56} sensor />
      <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
    </ScriptDoor>
    <LastWord
      line={'这回是真的？\n你拽一下试试'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <Hero x={-370} />
    <FakeDialog />
    <Parked />
  </Level>
);
