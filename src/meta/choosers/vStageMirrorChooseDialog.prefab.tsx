import { BlockTouches } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { Backdrop } from '../kit/Backdrop';
import { ActivityButton, CloseButton, Clouds, Pages, WorldButton } from '../kit/chooserPieces';

export const vStageMirrorChooseDialog = (
  <node name="vStageMirrorChooseDialog">
    <KitAds />
    <Backdrop path="2d/ui/choose/backgroundMirror" />
    <Clouds />
    <Pages />
    <node name="CC_LT_worlds" y={240}>
      <WorldButton name="CC_buttonStage" text="大冒险故事" x={-108} on={false} />
      <WorldButton name="CC_buttonStageMirror" text="镜中世界" x={108} on />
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
