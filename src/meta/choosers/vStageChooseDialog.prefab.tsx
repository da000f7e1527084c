import { BlockTouches, Skeleton, Sprite } from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import { KitAds } from '@/portal/myJs';
import { Backdrop } from '../kit/Backdrop';
import { ActivityButton, CloseButton, Clouds, Pages, WorldButton } from '../kit/chooserPieces';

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
    <node name="CC_LT_worlds" y={240}>
      <WorldButton name="CC_buttonStage" text="大冒险故事" x={-108} on />
      <WorldButton name="CC_buttonStageMirror" text="镜中世界" x={108} on={false} />
      <node name="CC_nodeBottomStage" />
    </node>
    <CloseButton />
    <ActivityButton />
    <node name="CC_LRT_nodeTitleBar" x={400} y={246} />
    <node name="CC_nodeTouchMask" width={1600} height={1000}>
      <BlockTouches />
    </node>
  </node>
);
