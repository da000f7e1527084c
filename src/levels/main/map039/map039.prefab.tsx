import { BoxCollider, RigidBody, ref } from '@/engine';
import {
  BESIDE_EXIT,
  Board,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  Plant,
  Retort,
  Sign,
  Title,
} from '@/level/kit';
import { HudButton, LiftLabel } from '@/level/kit/hud';

/** Too wide for a jump, and its far side too high. */
const CHASM = { from: -90, to: 280 };
/** Above the reach of a jump from the ground. Its near end keeps clear of the heads under the lift. */
const HIGH_ROAD = 75;
const CLIFF = 40;

export const map039 = (
  <Level name="map039" place="sunset" mirrored>
    <Title text="天无绝人之路2" y={225} fontSize={46} />
    <LiftLabel />
    <Ground to={CHASM.from} />
    <Ground from={CHASM.to} y={CLIFF} depth={560} />
    <Sign x={-132} text="真没路了">
      <Retort line={'真没路了？\n我不信！'} by={ref('CC_nodeRole')} />
    </Sign>
    <Board x={-205} y={HIGH_ROAD} width={180}>
      <Retort line={'路倒是有，\n就是太高了'} by={ref('CC_nodeRole')} />
    </Board>
    <Board x={90} y={HIGH_ROAD} width={200} />
    <Plant kind="bush" x={330} y={CLIFF} scale={0.6} />
    <ExitDoor x={430} y={CLIFF}>
      <Retort line={'我这儿风景好，\n就是没人来'} />
    </ExitDoor>
    {(['Tip', 'Restart', 'Stop'] as const).map((kind) => (
      <HudButton kind={kind}>
        <RigidBody type="static" />
        <BoxCollider width={54} height={54} friction={0} />
      </HudButton>
    ))}
    <Hero x={-225} />
    <LastWord
      line={'续集经费多，\n都装上电梯了~'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
