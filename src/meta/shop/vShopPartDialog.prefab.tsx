/*
 * Lays out the dress-up shop: the figure on a stand to the left, the card with tabs and parts to
 * the right. Shelf brings the node CC_nodeListItem, which the list of parts is put into.
 */
import { Skeleton, Sprite } from '@/engine';
import { Backdrop } from '@/shell/kit/Backdrop';
import { Card, RoundButton } from '@/shell/kit/pieces';
import { Antics } from '../kit/Antics';
import { Shelf } from './Shelf';

/** Before the mirror of the backdrop. */
const STAGE = { x: -311, y: -226 };

/**
 * Figure and ball share one place on the stand, and the class shows one at a time. Both are
 * anchored at the bottom, so that they keep standing while they are scaled. The ball's picture is
 * a first one, until the figure is dressed.
 */
export const vShopPartDialog = (
  <node name="vShopPartDialog">
    <Backdrop path="2d/ui/shop/background" />

    <node {...STAGE}>
      <node>
        <Sprite path="2d/ui/shop/stand" />
      </node>
      <node name="CC_nodeRoleSpine" y={12} width={80} height={100} anchorY={0} scale={2.4}>
        <Skeleton path="skeleton/quibbet" animation="idle" />
        <Antics
          movements={['zhuanshen01 zhuanshen02', 'huabing_win', 'dance', 'skill']}
          pause={4}
        />
      </node>
      <node name="CC_nodeRoleCircle" y={12} width={80} height={80} anchorY={0} scale={2.2}>
        <node name="CC_spriteCircle" anchorY={0} width={80} height={80}>
          <Sprite path="2d/part/40001" />
        </node>
      </node>
    </node>

    <Card name="card" x={196} y={-28} width={568} height={420}>
      <node name="CC_nodeListType" y={238} width={510} height={60} />
      <Shelf y={3} width={540} height={386} />
    </Card>

    <RoundButton name="CC_LLT_buttonClose" picture="btnBack" x={-468} y={242} />
  </node>
);
