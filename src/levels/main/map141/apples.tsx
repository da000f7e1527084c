import {
  type Action,
  BoxCollider,
  call,
  delay,
  destroySelf,
  fadeOut,
  type Node,
  on,
  put,
  RigidBody,
  Sprite,
  seq,
} from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Draggable,
  figureOf,
  hopTo,
  LetHeroPass,
  Picture,
  play,
  setBodily,
  sound,
} from '@/level/kit';

const EATING_SOUND = 221;
/** Pixels from the bone of the hat up to an apple's middle. */
const ON_HEAD = 24;

/** It hangs until it is picked. `duApple` is the poisoned one. */
export const Apple = ({ name = 'apple', x, y }: { name?: string; x: number; y: number }) => (
  <node name={name} x={x} y={y} width={60} height={60}>
    <Picture path={`2d/map141/${name}1`} />
    <RigidBody type="static" fixedRotation />
    <BoxCollider width={40} height={44} />
    <LetHeroPass />
    <GameBodyMsg3 msgId={GameMsgIds.map3} />
  </node>
);

export const isPoisoned = (apple: Node): boolean => apple.name === 'duApple';

/** Neither finger nor physics moves it any more. */
function claim(apple: Node): void {
  apple.getComponent(Draggable)?.destroy();
  setBodily(apple, false);
}

/** A step: it comes to lie on somebody's head, above those that are there. */
export function perch(apple: Node, who: Node, hop = { seconds: 0.1, height: 0 }): Action {
  const head = figureOf(who)!.getAttachedNode('maozi');
  claim(apple);
  return hopTo(apple, head, { y: ON_HEAD + 36 * head.children.length, ...hop });
}

/** A step: two bites, each of so many seconds, and the core is gone. */
export function munch(apple: Node, who: Node, bite: number): Action {
  const sprite = apple.getComponentInChildren(Sprite)!;
  const become = (look: number) => call(() => (sprite.path = `2d/map141/${apple.name}${look}`));
  claim(apple);
  apple.parent = figureOf(who)!.node;
  return seq(
    on(apple, put({ x: 34, y: 36 }), delay(0.1)),
    play(who, 'chidongxi', 'chidongxi', 'idle'),
    sound(EATING_SOUND),
    on(apple, delay(bite), become(2), delay(bite), become(3), fadeOut(bite), destroySelf()),
  );
}
