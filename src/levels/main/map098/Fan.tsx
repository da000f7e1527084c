import { color, instantiate, type Node } from '@/engine';
import { Tools } from '@/framework';
import { Figure, figureOf, GROUND_Y, Picture } from '@/level/kit';

const SKINS = ['normal', 'normal1', 'normal2', 'normal3'];
const GLOWS = ['#7dffb0', '#ff8fe0', '#7fe3ff', '#fff37a'];

/** One of the two ways to cheer, by chance. */
export const someCheer = (): string => Tools.randomArr(['dance_yy', 'dance_yy2'])!;

/** Somebody joins the crowd, with a glow stick in his hand. */
export function addFan(crowd: Node, x: number): { fan: Node; stick: Node } {
  const skin = Tools.randomArr(SKINS)!;
  const fan = crowd.addChild(
    instantiate(
      <Figure
        name="fan"
        who="customer"
        skin={skin}
        x={x}
        y={GROUND_Y - Tools.random(0, 12)}
        scale={0.85}
      />,
    ),
  );
  const stick = instantiate(
    <node name="ygb" width={60} height={58} anchorX={0.13}>
      <Picture path="2d/map098/stick" x={22} color={color(Tools.randomArr(GLOWS)!)} />
    </node>,
  );
  fan.zIndex = GROUND_Y - fan.y;
  figureOf(fan)!.getAttachedNode('chegngan2').addChild(stick);
  return { fan, stick };
}
