import { KitAds } from '@/portal/myJs';
import { PauseMenu } from './PauseMenu';

export const vGamePauseDialog = (
  <node name="vGamePauseDialog" width={560} height={300}>
    <KitAds />
    <PauseMenu />
  </node>
);
