import { Label, type PrefabChild, Skeleton, Sprite } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { Card, edges, INK, TextButton } from '@/shell/kit/pieces';

/** One of the two steps. */
const Step = ({ x, text, children }: { x: number; text: string; children: PrefabChild }) => (
  <node x={x} y={30} width={280} height={230}>
    <Sprite path="2d/ui/common/panelInset" type="sliced" insets={edges(24)} />
    {children}
    <node y={-76} color={INK}>
      <Label text={text} fontSize={24} lineHeight={32} />
    </node>
  </node>
);

export const vStageIWannerTransferGuideDialog = (
  <node name="vStageIWannerTransferGuideDialog">
    <KitAds />
    <Card title="传送门" width={640} height={420}>
      <Step x={-150} text={'先在安全的地方\n点“标记”放下传送点'}>
        <node y={-30} scale={1.3}>
          <Sprite path="2d/game/common/teleportMark" />
        </node>
        <node y={-30} scale={1.1}>
          <Skeleton path="skeleton/quibbet" animation="idle" />
        </node>
      </Step>
      <Step x={150} text={'遇到危险，\n马上传送回来！'}>
        <node x={-40} y={26} scale={0.95}>
          <Sprite path="2d/game/common/portal1" />
        </node>
        <node x={50} y={-30} scale={1.1}>
          <Skeleton path="skeleton/quibbet" animation="jump" />
        </node>
      </Step>
      <TextButton name="CC_buttonClose" y={-146} text="知道了" />
    </Card>
  </node>
);
