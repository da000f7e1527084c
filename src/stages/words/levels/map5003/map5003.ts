import {
  type Action,
  all,
  backIn,
  call,
  clone,
  delay,
  jumpTo,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  scaleTo,
  show,
  type Vec2,
} from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import {
  appear,
  cutScene,
  type DropTarget,
  hush,
  knockDown,
  lose,
  onTap,
  play,
  say,
  sound,
  vanish,
  win,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { dissolve, dragTile, reveal, WordLevel } from '@/stages/words/kit';

/** The fire's strength is its scale; `decay` is what it loses in a second. */
const FIRE = { decay: 0.8 / 7, out: 0.2, fuel: 0.2, most: 1.2 };
const NIGHT_SECONDS = 15;
/** The last of them, in which it grows light. */
const DAWN_SECONDS = 3;
/** Pixels to either side between which the moon travels. */
const MOON_WAY = 500;
/** Where the axe comes down from a tree. */
const AXE_LIES = -196;
const SOUND = { box: 208, chop: 342, feed: 123 };

/** 如何安全度过黑夜. Each 森 is three 木, and those keep 火 alive until the moon has crossed the sky. */
export class map5003 extends WordLevel {
  nodeFire = bind();
  nodeBlack = bind();
  nodeDawn = bind();
  nodeMoon = bind();
  nodeBoxClose = bind();
  nodeBoxOpen = bind();
  nodeToolStart = bind();
  nodeLian = bind();
  nodeChui = bind();
  nodeFuSpine = bind();
  nodeSen = bindSeries();
  nodeMu = bind();
  nodeMonsters = bind();

  private _bGameEnd = false;
  private _startTime = 0;
  private _bFuAction = false;
  private readonly _chopped = new Set<Node>();

  protected init(): void {
    onTap(this.nodeBoxClose, () => this._openBox());
  }

  // --- tools and wood

  private _openBox(): void {
    const { nodeLian, nodeChui, nodeFuSpine: axe, nodeToolStart: start } = this;
    const axeLands = { x: axe.x + Tools.random(-20, 20), y: axe.y + Tools.random(-20, 20) };
    cutScene(
      this,
      sound(SOUND.box),
      vanish(this.nodeBoxClose),
      appear(this.nodeBoxOpen),
      all(
        springOut(nodeLian, start, nodeLian.position),
        springOut(nodeChui, start, nodeChui.position),
        springOut(axe, start, axeLands),
      ),
      call(() => this._letBurn(nodeLian, nodeChui)),
      call(() => this._letChop()),
    );
  }

  private _letBurn(...fuels: Node[]): void {
    for (const fuel of fuels) {
      dragTile(fuel, { when: () => !this._bGameEnd, targets: [this._fireFor(fuel)] });
    }
  }

  private _letChop(): void {
    const trees = this.nodeSen.map((tree) => ({
      at: tree,
      when: () => !this._bGameEnd && !this._chopped.has(tree),
      again: true,
      onDrop: () => this.tryKanShu(tree),
    }));
    dragTile(this.nodeFuSpine, {
      when: () => !this._bGameEnd && !this._bFuAction,
      targets: [this._fireFor(this.nodeFuSpine), ...trees],
    });
  }

  tryKanShu(tree: Node): void {
    this._chopped.add(tree);
    this._bFuAction = true;
    const { nodeFuSpine: axe, nodeMu } = this;
    const crown = { x: tree.x, y: tree.y + 100 };
    const logs = [0, 1, 2].map(() => nodeMu.parent!.addChild(clone(nodeMu)));
    const landing = (k: number) => ({
      x: crown.x - 100 + k * Tools.random(80, 120),
      y: crown.y - Tools.random(80, 120),
    });
    cutScene(
      this,
      play(axe, 'cut', 'idle'),
      delay(0.3),
      sound(SOUND.chop),
      call(() => (this._bFuAction = false)),
      meanwhile(on(axe, moveTo(0.25, axe.x, AXE_LIES).ease(quadIn))),
      on(tree, scaleTo(0.3, 0).ease(backIn)),
      all(...logs.map((log, k) => springOut(log, crown, landing(k)))),
      call(() => this._letBurn(...logs)),
    );
  }

  // --- the fire and the night

  private _fireFor(fuel: Node): DropTarget {
    const onDrop = () => {
      this.fireUp();
      cutScene(this, dissolve(0.3, fuel));
    };
    return { at: this.nodeFire, onDrop };
  }

  fireUp(): void {
    mgrSound.play(SOUND.feed);
    this.nodeFire.scale = Math.min(FIRE.most, this.nodeFire.scale + FIRE.fuel);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bGameEnd) return;
    const strength = Math.max(FIRE.out, this.nodeFire.scale - FIRE.decay * dt);
    this.nodeFire.scale = strength;
    this.nodeBlack.opacity = Tools.clampf(255 * (1 - strength), 0, 255);
    this._startTime = Math.min(NIGHT_SECONDS, this._startTime + dt);
    this.nodeMoon.x = MOON_WAY * ((2 * this._startTime) / NIGHT_SECONDS - 1);
    const dawn = 1 - (NIGHT_SECONDS - this._startTime) / DAWN_SECONDS;
    this.nodeDawn.opacity = 255 * Math.max(0, dawn);
    if (strength <= FIRE.out) this._letMonstersCome();
    else if (this._startTime >= NIGHT_SECONDS) this._greetMorning();
  }

  private _greetMorning(): void {
    this._bGameEnd = true;
    cutScene(this, play(this.nodeRole, 'dance'), win());
  }

  private _letMonstersCome(): void {
    this._bGameEnd = true;
    const { nodeRole, nodeMonsters } = this;
    const creep = (monster: Node) =>
      meanwhile(
        on(monster, put({ opacity: 0 })),
        delay(Tools.random() * 0.1),
        reveal(0.3, monster),
      );
    cutScene(
      this,
      vanish(this.nodeFire),
      meanwhile(dissolve(0.5, this.nodeDawn)),
      meanwhile(say(nodeRole, '谁、谁在那儿？', { stays: true })),
      delay(1.5),
      hush(nodeRole),
      ...nodeMonsters.children.map(creep),
      appear(nodeMonsters),
      knockDown(nodeRole, { pop: false, timeScale: 0.5 }),
      lose(3),
    );
  }
}

const springOut = (thing: Node, from: Vec2, to: Vec2): Action =>
  on(
    thing,
    put({ x: from.x, y: from.y, scaleX: 0, scaleY: 0 }),
    show(),
    all(scaleTo(0.3, 1), jumpTo(0.3, to.x, to.y, 100)),
  );
