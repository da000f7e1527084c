import { BoxCollider, RigidBody } from '@/engine';
import { GROUND_Y, Lively, Picture } from '@/level/kit';
import { GameBodySavePoint } from './GameBodySavePoint';

/** Pixels: nobody jumps over it. */
const REACH = 700;
/** Pixels by which the flag goes up. */
const HOIST = 72;

/** A pole whose flag rises when the hero passes. After a death he stands where it does. */
export const SavePoint = ({ id, x, y = GROUND_Y }: { id: number; x: number; y?: number }) => (
  <node name={`restartPoint${id}`} x={x} y={y}>
    <RigidBody type="static" />
    <BoxCollider width={30} height={REACH} offsetY={REACH / 2} sensor />
    <GameBodySavePoint serialId={id} />
    <node name="flag" y={-HOIST}>
      <Picture path="2d/game/common/saveFlag" x={2} y={104} anchorX={0} scale={0.9}>
        <Lively breathe={0.04} period={1.1} />
      </Picture>
    </node>
    <Picture path="2d/game/common/savePole" y={-3} anchorY={0} scale={1.1} />
  </node>
);
