import { Camera, color, Label, type PrefabChild, ref, Sprite } from '@/engine';
import { DEEP_BLUE, edges, INK, RoundButton } from '@/shell/kit/pieces';
import { FillsFrame } from '../kit/place/FillsFrame';
import { PAD_Y } from './slidePads';

const Backdrop = ({ name, picture }: { name: string; picture: string }) => (
  <node name={name}>
    <Sprite path={picture} />
    <FillsFrame />
  </node>
);

/** A pad answers a thumb that comes down beside it, too. */
const Pad = ({ name, picture, x }: { name: string; picture: string; x: number }) => (
  <node name={name} x={x} y={PAD_Y} width={118} height={140}>
    <node>
      <Sprite path={`2d/ui/common/${picture}`} />
    </node>
  </node>
);

const HudButton = ({ name, picture, x }: { name: string; picture: string; x: number }) => (
  <node name={`CC_LRT_nodeBtn${name}`} x={x} y={238}>
    <RoundButton name={`CC_button${name}`} picture={picture} />
  </node>
);

const Pill = ({ width, children }: { width: number; children: PrefabChild }) => (
  <node width={width} height={46}>
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    {children}
  </node>
);

export const vGameScene = (
  <node name="vGameScene">
    <Backdrop name="CC_nodeBg" picture="2d/game/bg/meadow" />
    <Backdrop name="CC_nodeBgMirror" picture="2d/game/bg/sunset" />
    <Backdrop name="CC_nodeBgDFinder" picture="2d/game/bg/indoor" />
    <node name="CC_nodeBgWordGame" width={1400} height={800} color={color('#fff6df')} opacity={150}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <node name="CC_nodeGame" />
    <node name="CC_nodeCamera">
      <Camera layer={ref('CC_nodeGame')} />
    </node>
    <node name="CC_LLB_node1" x={-512} y={-288}>
      <Pad name="CC_nodeTouchLeft" picture="padLeft" x={80} />
      <Pad name="CC_nodeTouchRight" picture="padRight" x={200} />
    </node>
    <node name="CC_LRB_node2" x={512} y={-288}>
      <Pad name="CC_nodeTouchJump" picture="padJump" x={-80} />
    </node>
    <node name="CC_LLT_node3" x={-512} y={288}>
      <node name="CC_nodeLv" x={94} y={-46}>
        <Pill width={140}>
          <node name="CC_labelLv" color={DEEP_BLUE}>
            <Label text="第 1 关" fontSize={27} />
          </node>
        </Pill>
      </node>
      <node name="CC_nodeEnergy" x={232} y={-46}>
        <Pill width={108}>
          <node x={-34} width={38} height={38}>
            <Sprite path="2d/ui/common/icon_energy" />
          </node>
          <node name="CC_labelEnergy" x={14} color={DEEP_BLUE}>
            <Label text="x10" fontSize={27} />
          </node>
        </Pill>
      </node>
    </node>
    <HudButton name="Tip" picture="btnTip" x={340} />
    <HudButton name="Restart" picture="btnRestart" x={406} />
    <HudButton name="Stop" picture="btnPause" x={472} />
    <node name="CC_LRT_nodeTipAlert" x={340} y={200} width={190} height={104} anchorY={1}>
      <node y={-8} scaleY={-1}>
        <Sprite path="2d/ui/common/bubbleTail" />
      </node>
      <node x={54} y={-60} width={162} height={84}>
        <Sprite path="2d/ui/common/bubble" type="sliced" insets={edges(28)} />
        <node color={INK}>
          <Label text={'点击可以获\n取提示哦~'} fontSize={24} lineHeight={30} />
        </node>
      </node>
    </node>
    <node name="CC_LB_node4399" y={-270} opacity={120}>
      <Label text="4399" fontSize={20} outlineWidth={2} />
    </node>
  </node>
);
