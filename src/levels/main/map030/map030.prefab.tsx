import { color, Label, ref } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import { GROUND_Y, Hero, LastWord, Level, Lively, Picture, Title } from '@/level/kit';
import { Crossing, Signal } from '@/sets/crossing';
import { GuardOnDuty, Temptations } from './map030.aside';

/** Of all places it hangs here. The lamps just glimmer through. */
const Smog = () => (
  <node name="smog" y={-24} width={250} height={220}>
    <Picture path="2d/map030/smog">
      <Lively breathe={0.015} bob={3} period={3.5} />
    </Picture>
    <GameDrag />
  </node>
);

/** The colour of ducklings. */
const DOWN = color('#ffd451');

const Duck = ({ child, ...at }: { name?: string; x?: number; child?: true }) => (
  <node {...at} scale={child ? 0.55 : 1} width={68} height={66} anchorY={0}>
    <node>
      <Picture path="2d/map030/duck" y={33} color={child && DOWN} />
      <Picture name="wing" path="2d/map030/wing" x={8} y={32} anchorX={1} color={child && DOWN} />
      <Lively sway={6} period={0.4} />
    </node>
  </node>
);

export const map030 = (
  <Level name="map030" entry={false} place="city">
    <Signal>
      <node name="CC_labelCount" y={-27}>
        <Label text="" fontSize={44} />
      </node>
      <Smog />
    </Signal>
    {/* Before the smog, wherever that is left. */}
    <Title text="遵守规则" x={-170} />
    <Crossing>
      <Picture name="coin" path="2d/game/common/coin" scale={0.9} active={false} />
    </Crossing>
    <node name="ducks" y={GROUND_Y} active={false}>
      <Duck name="mother" />
      <Duck child x={-62} />
      <Duck child x={-106} />
      <Duck child x={-150} />
    </node>
    <Hero x={-390} />
    <node name="butterfly" active={false}>
      <Picture path="2d/map030/butterfly">
        <Lively breathe={0.2} sway={8} period={0.5} />
      </Picture>
    </node>
    <Temptations />
    <GuardOnDuty />
    <LastWord
      line={'红灯停，绿灯行，\n好样的！'}
      by={ref('CC_nodeGuard')}
      how={{ at: { x: -40, y: 62 }, toThe: 'left' }}
    />
  </Level>
);
