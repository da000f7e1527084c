import type { PrefabChild } from '@/engine';
import { Picture } from '@/level/kit/things/Picture';
import { Prop } from '@/level/kit/things/Prop';

/** Pixels above the ground, and to either side of the middle. */
export const WINDOWS = { y: 122, x: 66 };

const Windows = ({ name, picture }: { name: string; picture: string }) => (
  <node name={name}>
    {[-WINDOWS.x, WINDOWS.x].map((x) => (
      <Picture path={`2d/game/noise/${picture}`} x={x} y={WINDOWS.y} />
    ))}
  </node>
);

/** The neighbour's house. Hide `CC_nodeLights`, and she sleeps; children are seen in the light. */
export const House = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <Prop picture="2d/game/noise/house" x={x}>
    <Windows name="dark" picture="windowDark" />
    <node name="CC_nodeLights">
      <Windows name="lit" picture="windowLit" />
      {children}
    </node>
  </Prop>
);
