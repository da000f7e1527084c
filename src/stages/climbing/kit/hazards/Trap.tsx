import {
  Animation,
  type AnimationClip,
  BoxCollider,
  type PrefabChild,
  RigidBody,
  ref,
} from '@/engine';
import { GameBodyTiggerAction } from '../run/GameBodyTiggerAction';
import { ClipSounds } from './ClipSounds';

interface TrapProps {
  /** The only one of that name in its level. */
  name: string;
  x?: number;
  y?: number;
  /** What sets it off, counted from its own place; `y` is the lower edge. */
  wire: { from: number; to: number; y?: number; height?: number };
  /** What then happens to its children. The clip's events are the ids of sounds. */
  clip: AnimationClip;
  /** Lies in wait behind the ground. */
  buried?: boolean;
  children?: PrefabChild;
}

/** Things that begin to move when the hero touches an unseen wire, once in each attempt. */
export function Trap({ name, wire, clip, buried, children, ...at }: TrapProps) {
  const { from, to, y = 0, height = 600 } = wire;
  return (
    <node {...at} zIndex={buried ? -1 : 0}>
      <node
        name={`${name}Wire`}
        x={(from + to) / 2}
        y={y}
        width={to - from}
        height={height}
        anchorY={0}
      >
        <RigidBody type="static" />
        <BoxCollider sensor />
        <GameBodyTiggerAction tagetNode={ref(name)} animClips={clip} />
      </node>
      <node name={name}>
        <Animation />
        <ClipSounds />
        {children}
      </node>
    </node>
  );
}
