/*
 * Lays out the picture for the countdown view: a large cover, a stage with a dancing figure, a
 * clock and a button for leaving early. Nothing here turns the clock or answers touches; the view
 * class does that through fields whose names end the CC_ node names, such as progressClock and
 * labelSeconds, so a rename has to be made in both places.
 */
import { color, Label, ProgressBar, Skeleton, Sprite } from '@/engine';
import { edges, INK, TextButton } from '@/shell/kit/pieces';

/** Covers the widest frame. */
const COVER = 3000;

/**
 * The seconds label starts at "5" to agree with DURATION in the view: the first _showSeconds then
 * finds its text unchanged and returns, so the number doesn't jump at the start.
 */
export const vCountdownVideo = (
  <node name="vCountdownVideo">
    <node name="CC_nodeCover" width={COVER} height={COVER} color={INK}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <node name="stage" y={10}>
      <node name="CC_nodeRays" y={20} width={560} height={560} opacity={60}>
        <Sprite path="2d/ui/common/rays" />
      </node>
      <node name="light" y={-10} width={420} height={420} opacity={150}>
        <Sprite path="2d/ui/common/glow" />
      </node>
      <node name="boards" y={-126}>
        <Sprite path="2d/game/common/stage" />
      </node>
      <node name="hero" y={-106} scale={2}>
        <Skeleton path="skeleton/quibbet" animation="dance" />
      </node>
    </node>
    <node name="CC_LLT_mark" x={-420} y={248} width={150} height={46}>
      <Sprite path="2d/ui/common/plateYellow" type="sliced" insets={edges(22)} />
      <node color={INK}>
        <Label text="奖励视频" fontSize={26} />
      </node>
    </node>
    <node name="CC_LRT_clock" x={440} y={228}>
      <node name="track" width={92} height={92} opacity={70}>
        <Sprite path="2d/ui/common/ring" />
      </node>
      <node name="CC_progressClock" width={92} height={92} color={color('#ffe08a')}>
        <Sprite path="2d/ui/common/ring" type="filled" fillType="radial" fillStart={0.25} />
        <ProgressBar />
      </node>
      <node name="CC_labelSeconds">
        <Label text="5" fontSize={44} />
      </node>
    </node>
    <node name="CC_LB_promise" y={-182}>
      <Label text="看完这段表演，奖励就归你！" fontSize={32} />
    </node>
    <TextButton
      name="CC_LB_buttonGiveUp"
      y={-244}
      width={180}
      height={56}
      look="White"
      fontSize={24}
      text="放弃奖励"
    />
  </node>
);
