import { BoxCollider, type PrefabChild, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { type Harm, Harmful } from '@/level/harms';
import { Lively, Picture } from '@/level/kit';
import { Bumper } from './Bumper';
import { Spin } from './Spin';

interface HazardProps {
  name?: string;
  picture: string;
  /** Of its middle. */
  x?: number;
  y?: number;
  /** Of what hurts. Keep it well inside the picture: a near miss is a miss. */
  width: number;
  height?: number;
  /** The end of the hero; a `bump` only knocks him off his feet. */
  harm: Harm | 'bump';
  /** Pixels by which the picture's middle lies above its own. */
  lift?: number;
  /** Degrees a second. */
  spin?: number;
  /** Degrees to and fro, for whatever has legs or wings. */
  waddle?: number;
  children?: PrefabChild;
}

/** Something that the hero must not touch. */
export const Hazard = ({
  name = 'hazard',
  picture,
  width,
  height = width,
  harm,
  lift,
  spin,
  waddle,
  children,
  ...at
}: HazardProps) => (
  <node name={name} {...at} width={width} height={height}>
    <RigidBody type="static" />
    <BoxCollider sensor />
    {harm === 'bump' ? (
      <Bumper />
    ) : (
      [<GameBodyMsg msgId={GameMsgIds.dead} count={1} />, <Harmful harm={harm} />]
    )}
    <Picture name="look" path={picture} y={lift}>
      {!!spin && <Spin speed={spin} />}
      {!!waddle && <Lively sway={waddle} period={0.45} />}
    </Picture>
    {children}
  </node>
);
