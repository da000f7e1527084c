import { KitAds } from '@/portal/myJs';
import { TextButton } from '@/shell/kit/pieces';
import { OFFER, PauseMenu } from './PauseMenu';

export const vGamePauseDialog = (
  <node name="vGamePauseDialog" width={560} height={300}>
    <KitAds />
    <PauseMenu>
      <TextButton name="CC_buttonAdvActivity" {...OFFER} look="Purple" text="活动" />
    </PauseMenu>
  </node>
);
