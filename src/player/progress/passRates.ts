import { Tools } from '@/framework';

/** From here on the shown shares of winners change day by day: midnight, 28 April 2022, local time. */
const EPOCH = new Date(2022, 3, 28).getTime() / 1000;

/** Hours since the shares began; none on a device whose clock says they haven't. */
export const hoursSinceEpoch = () => Math.max(0, Tools.time() - EPOCH) / 3600;
