import {
  type Action,
  all,
  backIn,
  call,
  clone,
  delay,
  fadeOut,
  jumpTo,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  scaleTo,
  seq,
  show,
  type Vec2,
} from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  type Draggable,
  type DropTarget,
  hush,
  knockDown,
  lose,
  onTap,
  overlaps,
  play,
  Remarks,
  remark,
  say,
  sound,
  TRIED,
  vanish,
  win,
  wobble,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { dissolve, dragTile, reveal } from '@/stages/words/kit';

/** The fire's strength is its scale; `decay` is what it loses in a second. */
const FIRE = { decay: 0.8 / 7, low: 0.55, out: 0.2, fuel: 0.2, most: 1.2 };
/** Seconds for which a low fire still burns. */
const EMBERS = (FIRE.low - FIRE.out) / FIRE.decay;
const NIGHT_SECONDS = 15;
/** The last of them, in which it grows light. */
const DAWN_SECONDS = 3;
/** Pixels to either side between which the moon travels. */
const MOON_WAY = 500;
/** Where the axe comes to rest on either side of the fire: below the logs, and with nobody and nothing under it. */
const AXE_LIES = { left: -250, right: 238, y: -196 };
const SOUND = { box: 208, chop: 342, feed: 123 };

/** 如何安全度过黑夜. Each 森 is three 木, and those keep 火 alive until the moon has crossed the sky. */
export class map5003 extends mapBase {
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
  /** It is taken: somebody's eyes are in it. */
  nodeTent = bind();
  nodeEyes = bind();

  private _bGameEnd = false;
  private _startTime = 0;
  private _bFuAction = false;
  private readonly _chopped = new Set<Node>();
  private _hero: Draggable = null!;

  /** What a tree says to the tools that can't fell it, and the tent to who wants to hide there. */
  private readonly _tickled = new Remarks(['哈哈哈，别挠！\n我怕痒', '割草的，\n也想砍树？']);
  private readonly _knocked = new Remarks(['谁敲门？\n没人在家！', '敲也不开！\n……斧头没来吧？']);
  private readonly _taken = new Remarks(['有人了！', '都说了，有人！\n……算是人吧']);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    onTap(this.nodeBoxClose, () => this._openBox());
    this.nodeTent.on(TRIED, () => this._peepOut());
    this._hero = dragTile(this.nodeRole, {
      when: () => !this._bGameEnd,
      miss: 'home',
      onTap: () => remark(this.nodeRole, '别戳我，\n看着火！'),
      onMiss: () => this._tryToHide(),
    });
  }

  private _tryToHide(): void {
    if (this._bGameEnd) return;
    if (overlaps(this.nodeRole, this.nodeTent)) this._peepOut();
    else if (overlaps(this.nodeRole, this.nodeFire)) remark(this.nodeRole, '烫烫烫！\n我不是柴！');
  }

  private _peepOut(words?: string): void {
    if (this._bGameEnd) return;
    if (words) remark(this.nodeTent, words);
    else this._taken.by(this.nodeTent);
    this.nodeEyes.stopAllActions();
    this.nodeEyes.runAction(seq(put({ opacity: 255 }), delay(1.8), fadeOut(0.3)));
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
      call(() => this._letBurn(nodeLian, this._tickled)),
      call(() => this._letBurn(nodeChui, this._knocked)),
      call(() => this._letChop()),
    );
  }

  /** @param answers what a tree says to it */
  private _letBurn(fuel: Node, answers?: Remarks): void {
    const isStruck = (tree: Node) => !this._chopped.has(tree) && overlaps(fuel, tree);
    dragTile(fuel, {
      when: () => !this._bGameEnd,
      targets: [this._fireFor(fuel)],
      onMiss: () => {
        const tree = answers && this.nodeSen.find(isStruck);
        if (!tree) {
          this._answerTool(fuel, '给我干嘛？\n给火啊！', '柴放门口就行，\n谢谢！');
          return;
        }
        wobble(tree);
        answers.by(tree);
      },
    });
  }

  /** Hero and tent have words for what is laid at their feet. */
  private _answerTool(tool: Node, hero: string, tent: string): void {
    if (this._bGameEnd) return;
    if (overlaps(tool, this.nodeRole)) remark(this.nodeRole, hero);
    else if (overlaps(tool, this.nodeTent)) this._peepOut(tent);
  }

  private _swingAxe(): void {
    const { nodeFuSpine: axe, nodeMoon } = this;
    if (this._bGameEnd) return;
    if (overlaps(axe, nodeMoon)) remark(this.nodeRole, '月亮上那棵树，\n有人在砍了');
    else this._answerTool(axe, '看清楚！\n我不是树！', '别砍！\n我不打呼噜了！');
  }

  /** It doesn't hang in the air where a tree has been, nor do the logs bury it. */
  private _dropAxe(): void {
    const { nodeFuSpine: axe } = this;
    const x = axe.x < 0 ? AXE_LIES.left : AXE_LIES.right;
    axe.runAction(moveTo(0.25, x, AXE_LIES.y).ease(quadIn));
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
      onStart: () => this.nodeFuSpine.stopAllActions(),
      targets: [this._fireFor(this.nodeFuSpine), ...trees],
      onMiss: () => this._swingAxe(),
    });
  }

  tryKanShu(tree: Node): void {
    this._chopped.add(tree);
    this._bFuAction = true;
    const crown = { x: tree.x, y: tree.y + 100 };
    const logs = [0, 1, 2].map(() => this.nodeMu.parent!.addChild(clone(this.nodeMu)));
    const landing = (k: number) => ({
      x: crown.x - 100 + k * Tools.random(80, 120),
      y: crown.y - Tools.random(80, 120),
    });
    cutScene(
      this,
      play(this.nodeFuSpine, 'cut', 'idle'),
      delay(0.3),
      sound(SOUND.chop),
      call(() => (this._bFuAction = false)),
      call(() => this._dropAxe()),
      on(tree, scaleTo(0.3, 0).ease(backIn)),
      all(...logs.map((log, k) => springOut(log, crown, landing(k)))),
      call(() => {
        for (const log of logs) this._letBurn(log);
      }),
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

  /** The fire that has lasted, and the neighbour whom it has kept awake. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 109, width: 680 };
  }

  override update(dt: number): void {
    super.update(dt);
    // The night begins with the first touch, so that nobody loses it while he is still reading.
    if (!this.isResourceLoaded() || this._bGameEnd || !this.bTouched) return;
    const strength = Math.max(FIRE.out, this.nodeFire.scale - FIRE.decay * dt);
    const bLasts = this._startTime + EMBERS > NIGHT_SECONDS;
    if (strength < FIRE.low && this.nodeFire.scale >= FIRE.low && !bLasts)
      remark(this.nodeRole, '快添柴！', 0.6);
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
    this._hero.release();
    this.nodeEyes.stopAllActions();
    this.nodeEyes.opacity = 255;
    cutScene(
      this,
      meanwhile(say(this.nodeRole, '天亮喽！', { stays: true })),
      play(this.nodeRole, 'dance'),
      win(),
    );
  }

  private _letMonstersCome(): void {
    this._bGameEnd = true;
    this._hero.release();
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
      call(() => (this.bHushed = true)),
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
