import { call, forever, meanwhile, on, rotateTo, Sprite, seq, sineInOut } from '@/engine';
import { Aside, lastWord, setBodily } from '@/level/kit';
import { strokeCrosses } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import type { map3044 } from './map3044';

/** Degrees to either side, and seconds from one to the other. */
const SWING = { angle: 13, seconds: 1.6 };
/** Above this it has not come down. */
const CAUGHT = -60;

/** The trap still wants to strike, until it notices in what it sits. */
export class SwingAtLast extends Aside {
  override atWin({ nodeBlock: trap, nodeSling1, nodeSling2, context }: map3044) {
    const sling = context.gameSceneRef.getComponentInChildren(PhysicLine)!.node;
    if (trap.y < CAUGHT || !strokeCrosses(nodeSling1, nodeSling2)) return [];
    const sit = () => {
      for (const thing of [trap, sling]) {
        setBodily(thing, false);
        thing.moveInto(this.node);
      }
      trap.getComponent(Sprite)!.path = '2d/map3044/swinging';
    };
    const sway = (angle: number) => rotateTo(SWING.seconds, angle).ease(sineInOut);
    return [
      call(sit),
      meanwhile(on(this.node, forever(seq(sway(SWING.angle), sway(-SWING.angle))))),
      lastWord(trap, '哇，秋千！\n再高点！', { below: true }),
    ];
  }
}
