import { BlockTouches, Skeleton, Sprite } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { TextButton } from '@/shell/kit/pieces';
import { WinCard } from './WinCard';

const dance = (
  <>
    <node y={-4} scale={0.58}>
      <Sprite path="2d/game/bg/meadow" />
    </node>
    <node y={-72} width={540} height={280} anchorY={1}>
      <Sprite path="2d/game/ground/ground640" />
    </node>
    <node x={-150} y={-72}>
      <Skeleton path="skeleton/men" animation="open" loop={false} />
    </node>
    <node x={20} y={-74} scale={1.3}>
      <Skeleton path="skeleton/quibbet" animation="dance" />
    </node>
  </>
);

export const vGameSucDialog = (
  <WinCard
    name="vGameSucDialog"
    picture={dance}
    button={<TextButton name="CC_buttonGoOnSpecial" width={240} text="继续" fontSize={34} />}
  >
    <KitAds />
    <node name="CC_LLT_nodeTitleBar" x={-400} y={248} />
    <node name="CC_nodeTouchMask" width={1600} height={1000} active={false}>
      <BlockTouches />
    </node>
  </WinCard>
);
