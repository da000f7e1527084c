import { BlockTouches } from '@/engine';
import { KitAds } from '@/portal/myJs';
import { TextButton } from '@/shell/kit/pieces';
import { StageWindow } from './StageWindow';
import { WinCard } from './WinCard';

export const vGameSucDialog = (
  <WinCard
    name="vGameSucDialog"
    picture={<StageWindow />}
    button={<TextButton name="CC_buttonGoOnSpecial" width={240} text="继续" fontSize={34} />}
  >
    <KitAds />
    <node name="CC_LLT_nodeTitleBar" x={-400} y={248} />
    <node name="CC_nodeTouchMask" width={1600} height={1000} active={false}>
      <BlockTouches />
    </node>
  </WinCard>
);
