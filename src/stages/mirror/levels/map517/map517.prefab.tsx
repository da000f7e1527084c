import { color, Label, Sprite } from '@/engine';
import { BumpBlock, ExitDoor, GROUND_Y, Ground, Hero, Plant, Prop, Title } from '@/level/kit';
import { edges } from '@/shell/kit/pieces';
import { MirrorLevel } from '@/stages/mirror/kit';

const BOX = { x: -20, y: 40 };

/** What the block gives. Its question mark is the very one that was on the block. */
const Notice = () => (
  <node name="CC_node1" active={false}>
    <node width={370} height={84}>
      <Sprite path="2d/ui/common/panelCream" type="sliced" insets={edges(36)} />
    </node>
    <node x={-28} y={3} color={color('#2b2340')}>
      <Label text="没有下一关了吗" fontSize={38} />
    </node>
    <node name="CC_node2" x={140} width={70} height={76}>
      <node x={12} y={3}>
        <Label text="？" fontSize={58} outlineWidth={5} outlineColor={color('#239a8f')} />
      </node>
    </node>
  </node>
);

export const map517 = (
  <MirrorLevel name="map517" place="city">
    <Title text="重复利用" y={240} />
    <ExitDoor x={220} y={GROUND_Y - 150} active={false} />
    <Ground />
    <Prop picture="2d/map517/bins" x={400} retort={'还好好的，\n扔什么！'} />
    <Plant kind="tree" x={-200} />
    <BumpBlock name="CC_nodeBox" {...BOX} />
    <node name="CC_nodeBoxArea" {...BOX} width={90} height={80} />
    <Notice />
    <Hero x={-330} />
  </MirrorLevel>
);
