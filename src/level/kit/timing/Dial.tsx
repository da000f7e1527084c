import { type PrefabChild, ref } from '@/engine';
import { Picture } from '../things/Picture';
import { Needle } from './Needle';

/** A face of a dial: a picture of 260 x 160, around a pivot 10 px above its foot. */
export const DialFace = (face: {
  name?: string;
  path: string;
  active?: boolean;
  children?: PrefabChild;
}) => <Picture {...face} anchorY={10 / 160} />;

/** A needle that swings over its children, between the pads. Hidden until `showBar`: `nodeBar = bind(Needle)`. */
export const Dial = ({ children }: { children: PrefabChild }) => (
  <node name="CC_nodeBar" x={40} y={-272} active={false}>
    <Needle needle={ref('CC_nodeBarMask')} />
    {children}
    <Picture name="CC_nodeBarMask" path="2d/ui/common/needle" anchorY={14 / 132} scale={0.85} />
  </node>
);
