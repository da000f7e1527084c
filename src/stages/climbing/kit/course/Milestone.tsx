import { BoxCollider, RigidBody } from '@/engine';
import { Sign } from '@/level/kit';
import { GameBodyStatistics } from '../run/GameBodyStatistics';

interface MilestoneProps {
  /** Number of the stage. */
  course: number;
  metres: number;
  x: number;
  y: number;
}

/** Tells a climber how high he has come, and the statistics how many do. */
export const Milestone = ({ course, metres, x, y }: MilestoneProps) => (
  <>
    <Sign x={x} y={y} text={`${metres}米`} />
    <node name="triggerStatisticsNode" x={x} y={y} width={400} height={80} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyStatistics statisticsId={course * 10000 + metres} />
    </node>
  </>
);
