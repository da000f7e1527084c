import { ButtBox } from '@/level/kit/blocks/ButtBox';
import { Prop } from '@/level/kit/things/Prop';

/** Pixels from the middle of the crane's picture to its hook. */
const JIB = 65;

/** A `ButtBox` of steel on the hook of a crane, whose mast stands to the left. */
export const SteelBox = ({ x }: { x: number }) => (
  <>
    <Prop picture="2d/game/site/crane" x={x - JIB} />
    <ButtBox x={x} size={84} whole="2d/game/site/steelBox" broken="2d/game/site/steelBoxDented" />
  </>
);
