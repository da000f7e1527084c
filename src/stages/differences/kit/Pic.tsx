import { type NodeProps, Sprite } from '@/engine';
import { AnswersTry, Lively } from '@/level/kit';

interface PicProps extends NodeProps {
  path: string;
  /** `y` is that of its lower edge. */
  stands?: boolean;
  /** As in `Lively`. */
  sway?: number;
  bob?: number;
  breathe?: number;
  period?: number;
}

/** A picture within a scene. Where it moves a little, its twin moves in step with it. */
export function Pic({ path, stands, children, ...props }: PicProps) {
  const { sway = 0, bob = 0, breathe = 0, period = 3, ...node } = props;
  const motion = { sway, bob, breathe, period, phase: Math.abs(node.x ?? 0) / 70 };
  return (
    <node anchorY={stands ? 0 : 0.5} {...node}>
      <Sprite path={path} />
      {sway + bob + breathe > 0 && <Lively {...motion} />}
      {stands && <AnswersTry />}
      {children}
    </node>
  );
}
