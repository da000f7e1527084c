import { Skeleton } from '@/engine';
import { Dressed } from '@/player/outfit/Dressed';
import { Backdrop } from '@/shell/kit/Backdrop';
import { RoundButton } from '@/shell/kit/pieces';
import { Antics } from '../kit/Antics';

/** Their x is the edge of the screen. */
const Side = ({ side, inwards }: { side: 'Left' | 'Right'; inwards: 1 | -1 }) => (
  <node name={`CC_node${side}`}>
    <node name={`CC_node${side}Banner`} x={inwards * 100} y={-60} width={180} height={260} />
    <node name={`CC_node${side}JumpOtherGame`} x={inwards * 110} y={130} />
  </node>
);

export const vPreviewGameBoxDialog = (
  <node name="vPreviewGameBoxDialog">
    <Backdrop name="CC_spriteBg" path="2d/ui/choose/background" />
    <node name="CC_nodeGird" width={520} height={300} />
    <Side side="Left" inwards={1} />
    <Side side="Right" inwards={-1} />
    <node name="CC_LB_nodeRoleParent" y={16}>
      <node name="CC_nodeRole" width={80} height={100} anchorY={0} scale={2} active={false}>
        <Skeleton path="skeleton/quibbet" animation="idle" />
        <Dressed />
        <Antics movements={['dance', 'huabing_win', 'skill']} />
      </node>
    </node>
    <node name="CC_LLT_nodeBtnClose" x={-468} y={242}>
      <RoundButton name="CC_buttonClose" picture="btnBack" />
    </node>
  </node>
);
