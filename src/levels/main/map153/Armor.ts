import { call, delay, type Node } from '@/engine';
import {
  act,
  appear,
  cutScene,
  figureOf,
  GROUND_Y,
  hopTo,
  sound,
  stageOf,
  vanish,
} from '@/level/kit';

const CRACK_SOUND = 270;

/** A helmet that takes two hits. Its node shows it whole, cracked, and falling apart in three frames. */
export class Armor {
  _bHasJia = false;
  hp = 2;
  private _bTaken = false;

  constructor(
    private readonly _node: Node,
    private readonly _hero: Node,
  ) {}

  /** False when its card is empty. */
  putOn(): boolean {
    if (this._bTaken) return false;
    this._bTaken = true;
    const head = figureOf(this._hero)!.getAttachedNode('maozi');
    cutScene(
      stageOf(this._hero),
      act(hopTo(this._node, head, { seconds: 0.5, scale: 1, bTurnsAlong: true })),
      call(() => (this._bHasJia = true)),
    );
    return true;
  }

  onKuiJiaBad(): void {
    const { _node: node, _hero: hero } = this;
    const [whole, cracked, po] = node.children;
    const stage = stageOf(hero);
    if (--this.hp > 0) {
      cutScene(stage, sound(CRACK_SOUND), vanish(whole), appear(cracked));
      return;
    }
    this._bHasJia = false;
    cutScene(
      stage,
      sound(CRACK_SOUND),
      vanish(cracked),
      appear(po),
      hopTo(node, hero.parent!, { x: hero.x, y: GROUND_Y + 12, seconds: 0.1, height: 0 }),
      ...po.children
        .slice(1)
        .flatMap((frame, i) => [delay(0.2), vanish(po.children[i]), appear(frame)]),
    );
  }
}
