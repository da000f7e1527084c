import {
  Crate,
  ExitDoor,
  Ground,
  Hero,
  LetHeroPass,
  Level,
  Plant,
  Title,
  WithinReach,
} from '@/level/kit';
import { Lookout } from '@/level/kit/lookout';

/** The hero walks behind it, as if that were of any use. */
const Cover = ({ x, size }: { x: number; size: 'big' | 'normal' }) => (
  <Crate x={x} size={size} drag breaksFrom={-20}>
    <LetHeroPass />
    <WithinReach />
  </Crate>
);

export const map044 = (
  <Level name="map044" place="forest">
    <Title text="别被发现" x={-90} y={185} />
    <Ground name="CC_nodeGroud" />
    <Plant kind="mushroom" x={-270} />
    <ExitDoor x={430} />
    <Lookout x={-90} />
    <Hero x={-350} />
    <node name="CC_nodeBoxs">
      <Cover x={-185} size="normal" />
      <Cover x={-10} size="big" />
      <Cover x={86} size="normal" />
    </node>
    <node name="CC_nodeBoxItems" />
  </Level>
);
