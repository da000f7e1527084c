import { app, Component, hitTest, type Node, TOUCH_MISSED, type Vec2 } from '@/engine';
import type { EventTouchEx } from '@/framework';
import { wobble } from '../motion/wobble';

/** Event of a node that has been tried in vain, for a level that has something to say to that. */
export const TRIED = 'tried';

/**
 * Wobbles under a finger that nobody wanted, so that the player can tell a wrong idea from a missed touch. It takes
 * no touch itself: whatever listens there, also behind it, gets the finger, and then nothing wobbles.
 */
export class AnswersTry extends Component {
  override onEnable(): void {
    app.events.on(TOUCH_MISSED, this._onMissed, this);
  }

  override onDisable(): void {
    app.events.off(TOUCH_MISSED, this._onMissed, this);
  }

  private _onMissed(at: Vec2): void {
    const isTried = hitTest(this.node, at, answers) === this.node;
    if (!isTried || hitTest(app.scene, at, answers) !== this.node) return;
    wobble(this.node);
    this.node.emit(TRIED);
  }
}

/** For a surface that hears every touch: at a tap, things before and behind it answer as if it weren't there. */
export function passTap(event: EventTouchEx): void {
  if (event.isClick()) app.events.emit(TOUCH_MISSED, event.getLocation());
}

/** The same for a surface that isn't pulled itself: what is before and behind it hears pulls as well. */
export function passTry(event: EventTouchEx): void {
  passTap(event);
  if (event.isPull()) app.events.emit(TOUCH_MISSED, event.getStartLocation());
}

/** Whether anything there would answer a tap. */
export const somethingAnswers = (at: Vec2): boolean => hitTest(app.scene, at, answers) !== null;

const answers = (node: Node) => !!node.getComponent(AnswersTry)?.enabled && isSeen(node);

/** What a level hides must not give itself away. */
export const isSeen = (node: Node | null): boolean =>
  !node || (node.opacity > 0 && isSeen(node.parent));
