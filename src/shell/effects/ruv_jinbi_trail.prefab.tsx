import { Trail } from './Trail';

export const ruv_jinbi_trail = <Trail name="ruv_jinbi_trail" picture="2d/ui/common/icon_gold" />;
