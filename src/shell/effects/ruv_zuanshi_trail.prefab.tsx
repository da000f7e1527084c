import { Trail } from './Trail';

export const ruv_zuanshi_trail = (
  <Trail name="ruv_zuanshi_trail" picture="2d/ui/common/icon_diamond" />
);
