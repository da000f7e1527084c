import { type PrefabChild, ScreenFixed } from '@/engine';
import { Cat, Level, type PlaceName, Title } from '@/level/kit';
import type { Point } from './points';

/** Without pads the ground may lie lower than in the main line, which leaves room to draw. */
export const FLOOR = -200;

interface LineStageProps {
  name: string;
  title: string;
  /** The plain pen is dark: not `night`, `cave` or `space`. */
  place?: PlaceName;
  mirrored?: boolean;
  /** Where the cat sits, if it may. */
  cat?: Point;
  pits?: boolean;
  /** Something hangs right under the title, which makes room for it. */
  lowSky?: boolean;
  children?: PrefabChild;
}

/** Around everything in a line level. It has no walls, and the title stands high, out of the pen's way, wherever the camera goes. */
export const LineStage = ({ title, cat, lowSky, children, ...level }: LineStageProps) => {
  const fontSize = title.length > 12 ? 30 : 44;
  return (
    <Level {...level} open cat={false}>
      <Title text={title} y={lowSky ? 246 : 238} fontSize={fontSize}>
        <ScreenFixed />
      </Title>
      {children}
      {!!cat && <Cat x={cat[0]} y={cat[1]} />}
    </Level>
  );
};
