/*
 * Builds the node tree that `HudScene` animates and hides: number plate, three round buttons, tip
 * bubble and watermark. `Hud` assembles the smaller pieces and puts the caller's children beside
 * the number. Nothing here keeps state.
 */
import { Label, type PrefabChild, Sprite } from '@/engine';
import { DEEP_BLUE, edges, RoundButton } from '@/shell/kit/pieces';
import { Beckoning } from './Beckoning';
import { TipAlert } from './TipAlert';

interface HudButtonProps {
  name: string;
  picture: string;
  /**
   * Tip's 340 is also the x of `TipAlert`; moving one alone parts button and bubble.
   */
  x: number;
  children?: PrefabChild;
}

/**
 * `name` ends both node names: `Tip` gives `CC_LRT_nodeBtnTip` and `CC_buttonTip`, matching
 * `nodeBtnTip` and `buttonTip` in `HudScene`, so rename them together.
 */
const HudButton = ({ name, picture, x, children }: HudButtonProps) => (
  <node name={`CC_LRT_nodeBtn${name}`} x={x} y={238}>
    <RoundButton name={`CC_button${name}`} picture={picture}>
      {children}
    </RoundButton>
  </node>
);

/**
 * The picture is sliced, so its ends keep their shape at whatever `width`.
 */
export const Pill = ({ width, children }: { width: number; children: PrefabChild }) => (
  <node width={width} height={46}>
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    {children}
  </node>
);

/** What every scene with stages shows at its edges. Children stand in the upper left corner, with the stage's number. */
export const Hud = ({ children }: { children?: PrefabChild }) => (
  <>
    <node name="CC_LLT_node3" x={-512} y={288}>
      <node name="CC_nodeLv" x={94} y={-46}>
        <Pill width={140}>
          <node name="CC_labelLv" color={DEEP_BLUE}>
            <Label text="第 1 关" fontSize={27} />
          </node>
        </Pill>
      </node>
      {children}
    </node>
    <TipAlert />
    <HudButton name="Tip" picture="btnTip" x={340} />
    <HudButton name="Stop" picture="btnPause" x={472} />
    <HudButton name="Restart" picture="btnRestart" x={406}>
      <Beckoning />
    </HudButton>
    <node name="CC_LB_node4399" y={-270} opacity={120}>
      <Label text="4399" fontSize={20} outlineWidth={2} />
    </node>
  </>
);
