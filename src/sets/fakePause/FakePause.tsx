import type { NodeProps, PrefabChild } from '@/engine';
import { PauseMenu } from '@/level/dialogs/PauseMenu';

interface FakePauseProps extends NodeProps {
  activities?: boolean;
  children?: PrefabChild;
}

/** What a `FakePauseLevel` opens, over everything else. Children lie behind the menu. */
export const FakePause = ({ activities, children, ...at }: FakePauseProps) => (
  <node name="CC_nodePauseDialog" {...at} zIndex={950} active={false}>
    {children}
    <PauseMenu activities={activities} />
  </node>
);
