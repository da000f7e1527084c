import { delay, destroySelf, instantiate, type Node, scaleTo, seq, tweenTo } from '@/engine';
import { Tools } from '@/framework';
import { Picture } from '@/level/kit';

const SKY = 400;
/** px/s */
const SPEED = 500;

const drop = <Picture name="nodeRain" path="2d/game/common/drop" y={SKY} scale={0.7} />;

/** A shower of two seconds over the whole level. */
export function rain(level: Node): void {
  for (let left = Tools.random(150, 200); left > 0; left--) {
    const node = level.addChild(instantiate(drop));
    const y = Tools.random(-260, -100);
    node.x = Tools.random(-500, 500);
    node.runAction(
      seq(
        delay(Tools.random(0, 200) / 100),
        tweenTo((SKY - y) / SPEED, { y }),
        scaleTo(0.2, 0),
        destroySelf(),
      ),
    );
  }
}
