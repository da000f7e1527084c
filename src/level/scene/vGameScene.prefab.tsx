/*
 * Lays out the scene in which a level is played: backdrops first, then an empty node for the
 * level, a camera that points at that node by name, the pads in the lower corners and the hud on
 * top. The scene class finds its nodes by the names given here, so a renamed node breaks a binding
 * there. The test beside it compares the two.
 */
import { Camera, color, Label, ref, Sprite } from '@/engine';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { LeavesAtWin } from '../motion/LeavesAtWin';
import { FillsFrame } from './FillsFrame';
import { Hud, Pill } from './hudPieces';

const Backdrop = ({ name, picture }: { name: string; picture: string }) => (
  <node name={name}>
    <Sprite path={picture} />
    <FillsFrame />
  </node>
);

/** A pad answers a thumb that comes down beside it, too. */
const Pad = ({ name, picture, x }: { name: string; picture: string; x: number }) => (
  <node name={name} x={x} y={78} width={118} height={140}>
    <node>
      <Sprite path={`2d/ui/common/${picture}`} />
    </node>
  </node>
);

/**
 * Pads are placed from their corner: the left one lands at x = -512 + 80 = -432, y = -288 + 78 =
 * -210. Its neighbour is 120 further on, and both are 118 wide, so 2 units stay free between them.
 */
export const vGameScene = (
  <node name="vGameScene">
    <Backdrop name="CC_nodeBg" picture="2d/game/bg/meadow" />
    <Backdrop name="CC_nodeBgMirror" picture="2d/game/bg/sunset" />
    <Backdrop name="CC_nodeBgDFinder" picture="2d/game/bg/wallpaper" />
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
    <Hud>
      <node name="CC_nodeEnergy" x={232} y={-46}>
        <LeavesAtWin />
        <Pill width={108}>
          <node x={-34} width={38} height={38}>
            <Sprite path="2d/ui/common/icon_energy" />
          </node>
          <node name="CC_labelEnergy" x={14} color={DEEP_BLUE}>
            <Label text="x10" fontSize={27} />
          </node>
        </Pill>
      </node>
    </Hud>
  </node>
);
