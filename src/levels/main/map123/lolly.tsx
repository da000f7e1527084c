import { Pitch, Ware } from '@/sets/shop';

/** The one ware that never runs out. */
export const lolly = (
  <Ware name="nodeShopXG" picture="2d/map123/lolly">
    <Pitch line="我要化了！" />
  </Ware>
);
