import { type Node, type NodeProps, type Ref, Sprite } from '@/engine';
import { AnswersTry, Lively, Retort } from '@/level/kit';

interface PicProps extends NodeProps {
  path: string;
  /** `y` is that of its lower edge. */
  stands?: boolean;
  /** As in `Lively`. */
  sway?: number;
  bob?: number;
  breathe?: number;
  period?: number;
  /** The answer to a finger, and who gives it, if not the thing itself. */
  says?: Retort['line'];
  by?: Ref<Node>;
}

/**
 * A picture within a scene. Where it moves a little, its twin moves in step with it. What stands, moves or has
 * something to say is a thing, and shakes when it is tried in vain.
 */
export function Pic({ path, stands, says, by, children, ...props }: PicProps) {
  const { sway = 0, bob = 0, breathe = 0, period = 3, ...node } = props;
  const motion = { sway, bob, breathe, period, phase: Math.abs(node.x ?? 0) / 70 };
  const isLively = sway + bob + breathe > 0;
  return (
    <node anchorY={stands ? 0 : 0.5} {...node}>
      <Sprite path={path} />
      {isLively && <Lively {...motion} />}
      {(stands || isLively || !!says) && <AnswersTry />}
      {!!says && <Retort line={says} by={by} />}
      {children}
    </node>
  );
}
