import { call, later, type Node, on, put, tweenFloat, type Vec2 } from '@/engine';
import { cutScene, remark } from '@/level/kit';

const SECONDS = { there: 0.7, stays: 1.2, back: 0.7 };
/** As large as that it is on its way. */
const SIZE = 1.2;
/** Its words hide neither him nor his grapes. */
const BESIDE_HIM = { at: { x: -8, y: 18 }, toThe: 'left' } as const;
/** From the middle of the bunch to where it hovers. */
const BESIDE = { x: -44, y: 30 };

/** Whoever can't keep away from the flower has a look at his grapes, too, and is soon `home` again. */
export function sniff(level: Node, bee: Node, grapes: Node, home: () => void): void {
  const flower = bee.parent!;
  const { x, y, scaleX, scaleY } = bee;
  const fly = (seconds: number, goal: () => Vec2) =>
    later(() => {
      const from = { x: bee.x, y: bee.y };
      bee.scaleX = goal().x > from.x ? -SIZE : SIZE;
      bee.scaleY = SIZE;
      return tweenFloat(seconds, 0, 1, (share) => {
        const to = goal();
        const way = Math.sin((share * Math.PI) / 2);
        bee.setPosition(from.x + (to.x - from.x) * way, from.y + (to.y - from.y) * way);
      });
    });
  const besideGrapes = () => {
    const at = level.convertToNodeSpaceAR(grapes.worldPosition);
    return { x: at.x + BESIDE.x, y: at.y + BESIDE.y };
  };
  const atFlower = () => level.convertToNodeSpaceAR(flower.convertToWorldSpaceAR({ x, y }));
  cutScene(
    level,
    call(() => bee.moveInto(level)),
    on(bee, fly(SECONDS.there, besideGrapes)),
    call(() => remark(bee, '甜是甜……\n没花香！', 1, BESIDE_HIM)),
    on(bee, fly(SECONDS.stays, besideGrapes), fly(SECONDS.back, atFlower)),
    call(() => bee.moveInto(flower)),
    on(bee, put({ x, y, scaleX, scaleY, angle: 0 })),
    call(home),
  );
}
