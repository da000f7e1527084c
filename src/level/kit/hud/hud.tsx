import { Label, type PrefabChild, Sprite } from '@/engine';
import { Beckoning } from '@/level/scene/Beckoning';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { DEEP_BLUE, edges } from '@/shell/kit/pieces';

const PICTURES = { Tip: 'btnTip', Restart: 'btnRestart', Stop: 'btnPause' };

/** One of the scene's buttons as a thing of the level, whose class is a `HudLevel`. Give it a body to stand on it. */
export const HudButton = ({
  kind,
  children,
}: {
  kind: keyof typeof PICTURES;
  children?: PrefabChild;
}) => (
  <node name={`CC_node${kind}`} width={56} height={60}>
    <Sprite path={`2d/ui/common/${PICTURES[kind]}`} />
    {kind === 'Restart' && <Beckoning />}
    {children}
  </node>
);

/** The same for the label that tells which level it is. */
export const HudLabel = ({
  name = 'CC_nodeLv',
  children,
}: {
  name?: string;
  children?: PrefabChild;
}) => (
  <node name={name} width={140} height={46}>
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    <node name="CC_labelLv" color={DEEP_BLUE}>
      <Label text="第 1 关" fontSize={27} />
    </node>
    <AnswersTry />
    {children}
  </node>
);
