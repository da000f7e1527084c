import { Label, Skeleton, Sprite } from '@/engine';
import { Hud } from '@/level/scene/hudPieces';
import { PopIn } from '@/shell/kit/PopIn';
import { edges, INK } from '@/shell/kit/pieces';
import { Lid, Suitcase } from '../table/Suitcase';

/** The stages' `itemPosArr` are laid out for these two sizes. */
const BOARD = { width: 432, height: 400 };
const TRAY = { width: 476, height: 464 };

export const vGamePuzzleScene = (
  <node name="vGamePuzzleScene" width={3000} height={3000}>
    <node name="CC_nodeBg" width={2048} height={1280}>
      <Sprite path="2d/ui/stagePuzzle/floor" type="tiled" />
    </node>
    <node x={-254} y={-52}>
      <Suitcase name="CC_nodeSuitcase" />
      <node name="CC_nodeMap" {...BOARD} />
    </node>
    <node x={252} y={-42}>
      <node width={TRAY.width + 24} height={TRAY.height + 20}>
        <Sprite path="2d/ui/stagePuzzle/blanket" type="sliced" insets={edges(40)} />
      </node>
      <node name="CC_nodeTexture" {...TRAY} />
    </node>
    <Lid name="CC_nodeLid" />
    <node name="CC_nodeSmoke" active={false}>
      <node scale={1.4}>
        <Skeleton path="skeleton/fight" skin="bees" animation="mov_1" />
      </node>
    </node>
    <node name="CC_nodeTipParent" x={-20} y={244} width={580} height={68}>
      <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
      <PopIn />
      <node name="CC_labelTip" width={550} height={60} color={INK}>
        <Label fontSize={25} lineHeight={28} overflow="shrink" />
      </node>
    </node>
    <Hud />
  </node>
);
