/*
 * Lays out the chooser of the main line: background and clouds, the corner with the secret door,
 * its lock and its key, then the shared pages and rim.
 */
import { Skeleton, Sprite } from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import { KitAds } from '@/portal/myJs';
import { Backdrop } from '@/shell/kit/Backdrop';
import { Clouds, Pages, WorldRim } from '../kit/chooserPieces';

/**
 * Door and lock share x 462. The key has a size of its own, 90 by 90, with its sprite in a child.
 */
export const vStageChooseDialog = (
  <node name="vStageChooseDialog">
    <KitAds />
    <Backdrop path="2d/ui/choose/background" />
    <Clouds />
    <node name="secret">
      <node name="CC_LRB_nodeDoorSpine" x={462} y={-276} scale={0.6}>
        <Skeleton path="skeleton/men" animation="idle" />
        <GameDoor />
      </node>
      <node name="CC_LRB_nodeDoorLock" x={462} y={-242} scale={0.8}>
        <Sprite path="2d/ui/common/lock" />
      </node>
      <node name="CC_LLB_nodeKey" x={-392} y={-262} angle={-24} scale={0.7} width={90} height={90}>
        <node>
          <Sprite path="2d/game/common/key" />
        </node>
      </node>
    </node>
    <Pages />
    <WorldRim />
  </node>
);
