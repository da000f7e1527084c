import { BoxCollider, Component, RigidBody } from '@/engine';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { GROUND_Y } from '@/level/measures';
import { wobble } from '@/level/motion/wobble';
import { TRIED } from '@/level/touch/AnswersTry';
import { dragAndDrop } from '@/level/touch/dragAndDrop';
import { onTap } from '@/level/touch/gestures';

/** Where its foot stays, so that a finger finds it again. */
const BOUNDS = { left: -470, right: 470, bottom: GROUND_Y, top: 200 };

class CarriedOnceLit extends Component {
  override onLoad(): void {
    const { node } = this;
    const [flame] = node.children;
    dragAndDrop(node, { when: () => flame.active, bounds: BOUNDS, miss: 'fall' });
    onTap(node, () => {
      wobble(node);
      node.emit(TRIED);
    });
  }
}

/** Goes into a fire whose first child is the flame. Once that burns the finger carries it; let go, it falls. */
export const LooseFire = ({ gravityScale = 3 }) => (
  <>
    <RigidBody gravityScale={gravityScale} fixedRotation />
    <BoxCollider width={50} height={70} offsetY={35} friction={1} />
    <LetHeroPass />
    <CarriedOnceLit />
  </>
);
