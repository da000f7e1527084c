import { Backdrop, Caption, SideList } from '@/shell/debug/Frame';

export const TestAnimNode = (
  <node name="TestAnimNode">
    <Backdrop />
    <SideList />
    <Caption name="CC_labelTitle" x={150} y={250} size={26} />
  </node>
);
