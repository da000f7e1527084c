import {
  type Action,
  all,
  call,
  delay,
  destroySelf,
  fadeOut,
  forever,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  seq,
  tweenTo,
} from '@/engine';
import { bind, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import {
  animate,
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  fight,
  fling,
  freeHero,
  hold,
  hopTo,
  lockHero,
  lose,
  onTap,
  overlaps,
  pose,
  relax,
  setBodily,
  TRIED,
  vanish,
  walkTo,
  wear,
  wobble,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { addFan, someCheer } from './Fan';
import { CROWD_SPAN, CURTAIN_UP } from './Stage';

const FANS = 20;
/** Pixels to either side by which the stage can be dragged. */
const STAGE_WAY = 150;
/** Seconds between two swaps of the idols, and between two fans whom the door lets in. */
const SWAP_EVERY = 2;
const DOOR_REST = 2;
/** Degrees that somebody turns while he is flung out. */
const SPIN = 1200;
const CHEERING = 211;

const somewhereInCrowd = () => Tools.random(-CROWD_SPAN / 2, CROWD_SPAN / 2);

/** 偶像计划 The crowd lets nobody by while the show is on. In an idol's dress he can end it himself. */
export class map098 extends mapBase {
  nodeStage = bind();
  nodeIdols = bind();
  nodeFloor = bind();
  nodeFront = bind();
  nodeLianzi = bind();
  nodeAudiences = bind();
  nodeAudienceArea = bind();
  nodeClothTempParent = bind();
  nodeMonster = bind();
  nodeDoorEnd = bind();

  /** He cheers with a glow stick. */
  _bPlayYY = false;
  /** The show has ended, or he has been thrown out. */
  _bEnd = false;
  private _bDoorRests = false;
  private _stage: Draggable = null!;
  /** The dress or stick under the finger. */
  private _borrowed: Node | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const girl of this.nodeIdols.children) {
      const dress = girl.find('cloth')!;
      this._lend(dress, () => this.playEndAction(girl, dress));
    }
    for (let i = 0; i < FANS; i++) {
      const { fan, stick } = addFan(this.nodeAudiences, somewhereInCrowd());
      this._cheer(fan, stick);
    }
    this._stage = dragAndDrop(this.nodeStage, {
      when: () => this._isFree,
      axis: 'x',
      bounds: { left: -STAGE_WAY, right: STAGE_WAY },
      miss: 'stay',
      // What is carried would come in front of the hero and the curtain.
      onStart: () => (this.nodeStage.zIndex = 0),
      onMove: () => (this.nodeFront.x = this.nodeStage.x),
    });
    onTap(this.nodeDoorEnd, () => this.onTouchDoor());
    startLoop(this, CHEERING);
    const swap = call(() => this._swapIdols());
    cutScene(this, forever(seq(delay(SWAP_EVERY), swap)));
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._stage) this.checkRole();
  }

  private get _isFree(): boolean {
    return !this._bEnd && !this._bPlayYY;
  }

  /** A thing can be dragged to the hero, and goes back to its owner from anywhere else. */
  private _lend(thing: Node, taken: () => void): void {
    let owner: Node | null = null;
    // Or the stage would come along.
    registerTouchHandler(thing, (event) => event.stopPropagation());
    dragAndDrop(thing, {
      when: () => this._isFree && !this._borrowed,
      miss: 'stay',
      onTap: () => {
        wobble(thing);
        thing.emit(TRIED);
      },
      targets: [
        {
          at: this.nodeRole,
          when: () => this._isFree,
          onDrop: () => {
            this._borrowed = null;
            taken();
          },
        },
      ],
      onStart: () => {
        owner ??= thing.parent;
        this._borrowed = thing;
        thing.moveInto(this.nodeClothTempParent);
      },
      onMiss: () => {
        const back = hopTo(thing, owner!, { height: 0, scale: 1, bTurnsAlong: true });
        cutScene(
          this,
          back,
          call(() => (this._borrowed = null)),
        );
      },
    });
  }

  private _swapIdols(): void {
    if (this._bEnd) return;
    const one = Tools.randomArr(this.nodeIdols.children)!;
    const other = Tools.randomArr(this.nodeIdols.children.filter((girl) => girl !== one))!;
    one.runAction(tweenTo(0.5, { x: other.x }));
    other.runAction(tweenTo(0.5, { x: one.x }));
  }

  // --- the crowd

  private _cheer(fan: Node, stick: Node): void {
    animate(fan, someCheer());
    this._lend(stick, () => this.playYY(stick));
  }

  /** The fans beat up whoever pushes in, unless they are busy keeping up with the stage. */
  checkRole(): void {
    const hero = this.nodeRole;
    if (this._bEnd || this._stage.isCarried || !overlaps(hero, this.nodeAudienceArea)) return;
    this._bEnd = true;
    setBodily(hero, false);
    cutScene(this, lockHero(), fight([hero]), fling(hero, { sound: null, spin: -SPIN }), lose(0.8));
  }

  /** A knock only lets another fan in. */
  onTouchDoor(): void {
    const { nodeDoorEnd: door, nodeAudiences: crowd } = this;
    if (!this._isFree || this._bDoorRests) {
      wobble(door);
      return;
    }
    const leaf = door.getComponent(GameDoorEnd)!;
    const comeIn = () => {
      const { fan, stick } = addFan(crowd, crowd.convertToNodeSpaceAR(door.worldPosition).x);
      const walk = walkTo(fan, somewhereInCrowd(), { seconds: 1 });
      return [walk, face(fan, 'right'), call(() => this._cheer(fan, stick))];
    };
    this._bDoorRests = true;
    leaf.doOpen();
    cutScene(
      this,
      delay(0.3),
      call(() => leaf.doClose()),
      meanwhile(later(comeIn)),
      delay(DOOR_REST - 0.3),
      call(() => (this._bDoorRests = false)),
    );
  }

  // --- the glow stick

  /** He is a fan himself, until the stick is pulled out of his hand. */
  playYY(stick: Node): void {
    const hero = this.nodeRole;
    const letGo = () =>
      dragAndDrop(stick, { threshold: 50, miss: 'stay', onStart: () => this.stopYY(stick) });
    this._bPlayYY = true;
    this.disableRoleMove();
    cutScene(this, hold(hero, stick, { angle: 0, scale: 1 }), pose(hero, someCheer()), call(letGo));
  }

  stopYY(stick: Node): void {
    if (!this._bPlayYY || !stick.isDescendantOf(this.nodeRole)) return;
    this._bPlayYY = false;
    this.enableRoleMove();
    stick.moveInto(this.nodeClothTempParent);
    cutScene(this, relax(this.nodeRole), on(stick, fadeOut(1), destroySelf()));
  }

  // --- the end of the show

  /** Without her dress the idol is a furball. He takes her place, and has the last dance. */
  playEndAction(girl: Node, dress: Node): void {
    const { nodeRole: hero, nodeMonster: monster, nodeLianzi: curtain } = this;
    const place = () => hero.parent!.convertToNodeSpaceAR(girl.worldPosition);
    this._bEnd = true;
    setBodily(hero, false);
    cutScene(
      this,
      lockHero(),
      all(wear(hero, dress, 'hang01', { scale: 1 }), fight([girl], { seconds: 1.5, sound: null })),
      call(() => (monster.position = place())),
      vanish(girl),
      appear(monster, this.nodeFloor),
      pose(hero, 'jump02'),
      later(() => on(hero, jumpTo(0.5, place().x, place().y, 200))),
      call(() => setBodily(hero, true)),
      pose(hero, 'dance'),
      fling(monster, { to: 'right', spin: SPIN }),
      delay(2),
      on(curtain, tweenTo(0.5, { scaleY: 1 })),
      delay(0.5),
      call(() => stopLoop(this, CHEERING)),
      later(() => this.nodeAudiences.children.map((fan) => this._goHome(fan))),
      delay(1),
      vanish(this.nodeIdols),
      relax(hero),
      on(curtain, tweenTo(0.5, { scaleY: CURTAIN_UP })),
      freeHero(),
    );
  }

  private _goHome(fan: Node): Action {
    const away = mgrDirector.fullWidth / 2 + 100 - this.nodeStage.x;
    // In a hanging hand it would scrape along the ground.
    fan.find('ygb')?.destroy();
    return meanwhile(walkTo(fan, away, { seconds: Tools.random(10, 30) / 10 }), vanish(fan));
  }
}
