import { Sprite } from '@/engine';
import { Ground, Hero, Key, Level, LockedExit, Plant, Title } from '@/level/kit';
import { LuckyWheel } from '@/level/kit/wheel';

const GIFT = { x: 0, y: 82 };
const KEYS = [
  { x: -80, y: 0 },
  { x: 80, y: 0 },
  { x: 0, y: -82 },
];

const Prize = ({
  x,
  y,
  picture,
  size,
}: {
  x: number;
  y: number;
  picture: string;
  size: number;
}) => (
  <node x={x} y={y} scale={size}>
    <Sprite path={`2d/ui/map/${picture}`} />
  </node>
);

export const map034 = (
  <Level name="map034" place="spring">
    <Title name="LabelDesc" text="欧气时刻" x={-250} y={165} />
    <Ground name="CC_nodeGroud" />
    <Plant kind="bush" x={-230} />
    <Plant kind="tulip" x={240} />
    <LockedExit x={400} />
    <LuckyWheel x={70}>
      <node name="CC_nodeWheelItemGift" {...GIFT}>
        <Prize x={0} y={0} picture="b24" size={0.5} />
      </node>
      <node name="CC_nodeWheelItemKey">
        {KEYS.map((at) => (
          <Prize {...at} picture="b02" size={0.9} />
        ))}
      </node>
    </LuckyWheel>
    <node name="CC_nodeItems" />
    <Key active={false} />
    <Hero x={-360} />
  </Level>
);
