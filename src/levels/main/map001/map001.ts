import { delay, forever, jumpBy, moveTo, type Node, on } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { appear, cutScene, remark, say, sound, TRIED, vanish } from '@/level/kit';
import { dragAndDrop } from '@/level/touch';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Sneaking } from './Sneaking';

/** From here on the door sees him coming; at the second place he is almost there. */
const IN_SIGHT_X = -90;
const ALMOST_THERE_X = 170;
/** Above it he comes flying, and to the right is the button that he jumps with, also after its hop. */
const AT_ITS_FOOT = { below: true, toThe: 'left', at: { x: -36, y: 0 } } as const;
/** How far the door hops out of his reach, once. */
const HOP = { way: 60, height: 32, seconds: 0.45 };
const HOP_SOUND = 141;
const BITE_SOUND = 221;
/** From the tree's foot to where its apple hangs. */
const APPLE = { x: 24, y: 93 };
/** What the tree says when he turns round to it. */
const CAUGHT = ['看什么看？\n我只是棵树', '风……\n风吹的！'];
/** The tree's way after him, once the card of the win is open: it stops so far before the door. */
const RUN = { after: 0.7, seconds: 1.3, short: 100 };

/** 进门就过关了！ Nothing but a walk to a door that can't resist a joke. Whoever pokes things learns that they answer. */
export class map001 extends mapBase {
  nodeDoorEnd = bind();
  nodeTree = bind();
  nodeApple = bind();
  nodeRunner = bind();

  private _shakes = 0;
  private _greetings = 0;
  private _glances = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const crown: Node = this.nodeTree.children[0];
    crown.on(TRIED, this.onShaken, this);
    this.nodeTree.addComponent(Sneaking, {
      hero: this.nodeRole,
      still: crown,
      afoot: this.nodeRunner,
      onCaught: () => remark(this.nodeTree, CAUGHT[this._glances++ % CAUGHT.length]),
    });
    dragAndDrop(this.nodeApple, {
      miss: 'fall',
      targets: [
        { at: this.nodeRole, onDrop: () => this._eat(this.nodeRole, '真甜！\n还有吗？') },
        { at: this.nodeDoorEnd, onDrop: () => this._eat(this.nodeDoorEnd, '贿赂我？\n……下不为例') },
      ],
    });
  }

  onShaken(): void {
    if (++this._shakes !== 2) return;
    const { x, y } = this.nodeTree;
    this.nodeApple.setPosition(x + APPLE.x, y + APPLE.y);
    this.nodeApple.active = true;
  }

  private _eat(who: Node, line: string): void {
    this.nodeApple.active = false;
    mgrSound.play(BITE_SOUND);
    remark(who, line);
  }

  override update(dt: number): void {
    super.update(dt);
    const { x } = this.nodeRole;
    if (this._greetings === 0 && x > IN_SIGHT_X) this._greet('站住！\n……对，就是你');
    if (this._greetings === 1 && x > ALMOST_THERE_X) this._tease();
  }

  private _greet(line: string): void {
    this._greetings++;
    cutScene(this, say(this.nodeDoorEnd, line, { hold: 1.4, ...AT_ITS_FOOT }));
  }

  /** What later doors do in earnest. */
  private _tease(): void {
    this._greet('逗你玩的！\n后面的门才会跑~');
    mgrSound.play(HOP_SOUND);
    this.nodeDoorEnd.runAction(jumpBy(HOP.seconds, HOP.way, 0, HOP.height));
  }

  /** Nobody looks any more. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.nodeTree.getComponent(Sneaking)!.enabled = false;
    const { nodeTree: tree, nodeRunner: runner, nodeDoorEnd: door } = this;
    cutScene(
      this,
      delay(RUN.after),
      vanish(tree.children[0]),
      appear(runner),
      sound(HOP_SOUND),
      on(tree, jumpBy(0.35, 0, 0, 36), delay(0.25)),
      on(tree, moveTo(RUN.seconds, door.x - RUN.short, tree.y)),
      on(tree, forever(jumpBy(0.4, 0, 0, 18))),
    );
  }
}
