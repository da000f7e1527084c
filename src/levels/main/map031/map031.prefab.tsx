import { ref } from '@/engine';
import { SlipsUnderfoot } from '@/level/components/SlipsUnderfoot';
import {
  BESIDE_EXIT,
  Crate,
  Ground,
  Hero,
  Key,
  LastWord,
  Level,
  LockedExit,
  Plant,
  Retort,
  Title,
  WithinReach,
} from '@/level/kit';
import { HIGH } from './map031';
import { Rattles } from './map031.aside';

/** Off the hill's yellow tree, before which nobody would see the key. */
const CRATE_X = 60;

const Wrapping = ({
  name,
  size,
  active,
}: {
  name: string;
  size: 'big' | 'normal' | 'small';
  active?: boolean;
}) => (
  <Crate name={name} x={CRATE_X} size={size} active={active} push drag breaksFrom={HIGH}>
    <SlipsUnderfoot />
    <WithinReach />
  </Crate>
);

export const map031 = (
  <Level name="map031" place="autumn">
    <Title name="CC_nodeLabelDesc" text="钥匙在箱子里！" fontSize={46} />
    <Ground />
    <Plant kind="treeAutumn" x={-160} />
    <Plant kind="little05" x={170} />
    <Plant kind="bushAutumn" x={460} />
    <LockedExit x={350}>
      <Retort line={'没钥匙？\n那就没门~'} />
    </LockedExit>
    <Wrapping name="CC_nodeBox" size="big" />
    <Wrapping name="CC_nodeBox1" size="normal" active={false} />
    <Wrapping name="CC_nodeBox2" size="small" active={false} />
    <Key active={false} />
    <Hero x={-330} />
    <Rattles />
    <LastWord line={'一把钥匙包三层？\n差评！'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.left} />
  </Level>
);
