/*
 * Runs the cleaning. Sofa and box answer from the start, while taking the mop brings up the sweep
 * button and makes the bucket draggable. Sweeping and washing both add to curProgress, and
 * refreshProgress shows the sum and wins at 100. Both also enter the mud in _cleaned, so it counts
 * once whichever of them gets it first.
 */
import {
  type Action,
  call,
  delay,
  easeIn,
  fadeIn,
  fadeOut,
  hide,
  jumpTo,
  Label,
  meanwhile,
  type Node,
  on,
  put,
  rotateTo,
  tweenTo,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  cutScene,
  dragAndDrop,
  freeHero,
  hold,
  lockHero,
  onTap,
  overlaps,
  play,
  pose,
  relax,
  say,
  sound,
  vanish,
  win,
  wobble,
} from '@/level/kit';

const SOUND = { sweep: 267, splash: 261, popOut: 121 };
/**
 * Four pieces at 20, the mud at 5 and the wash at 15 make exactly 100, so nothing can be left out.
 * Change one value and the others must follow.
 */
const WORTH = { piece: 20, mud: 5, wash: 15, all: 100 };
/** Between which x the sofa slides, and from where on it is out of the mop's way. */
const SOFA = { left: 40, right: 100, aside: 80 };
/** The y at which the bucket stands and pours, and the px/s of its fall. */
const BUCKET = { stands: -100, pours: 120, falls: 400 };

/** 大扫除 Full marks are only for who looks under the sofa and into the box, and doesn't spare the furball. */
export class map111 extends mapBase {
  nodeTB = bind();
  nodeTong = bind();
  nodeRubbish = bindSeries();
  nodeXX = bindSeries();
  nodeRubbishSprite = bind();
  nodeSofa = bind();
  nodeBox = bind();
  nodeBoxOpen = bind();
  nodeRoleMonster = bind();
  nodeRoleMonsterSpine1 = bind();
  nodeRoleMonsterSpine2 = bind();
  nodePQ = bind();
  labelClean = bind(Label);
  buttonClean = bind(ActionPad, this.onTouchButtonClean);

  curProgress = 0;
  /**
   * Whether the sofa was last let go far enough to the right for the mop to reach piece 1.
   */
  _bCanCleanRubbish1 = false;
  private readonly _cleaned = new Set<Node>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeSofa: sofa } = this;
    this.nodeRubbish[4].active = false;
    dragAndDrop(sofa, {
      axis: 'x',
      bounds: SOFA,
      miss: 'stay',
      // Checked on letting go, not during the drag. The sofa slides from 40 to 100: left at 85 it
      // frees the piece, pushed back to 60 it covers it again.
      onMiss: () => (this._bCanCleanRubbish1 = sofa.x >= SOFA.aside),
    });
    onTap(this.nodeBox, () => this.onTouchBox());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  refreshProgress(): void {
    this.labelClean.text = String(this.curProgress);
    if (this.curProgress >= WORTH.all) cutScene(this, win(0.5));
  }

  /**
   * Gives back a step, so the points are added when the scene gets there and not when it is put
   * together.
   */
  private _score(points: number): Action {
    return call(() => {
      this.curProgress += points;
      this.refreshProgress();
    });
  }

  // --- the mop

  onMsgGameMap1(): void {
    this._role.setPose('qiang');
    cutScene(this, hold(this.nodeRole, this.nodeTB, { seconds: 0.5, height: 0, angle: 24 }));
    this.buttonClean.show();
    // Until the mop is taken the bucket has no drag handling, so the furball can't be washed
    // first.
    this._offerBucket();
  }

  onTouchButtonClean(): void {
    const { nodeRole: hero } = this;
    cutScene(
      this,
      lockHero(),
      sound(SOUND.sweep),
      pose(hero, 'jj_dasaochu'),
      delay(1),
      call(() => this.tryCleanRubbish()),
      relax(hero),
      freeHero(),
    );
  }

  /**
   * Cleans at most one piece per sweep, the first in the series that the mop overlaps. A piece
   * still in the box is inactive and is passed over, and _cleaned covers the time in which a swept
   * piece is still fading.
   */
  tryCleanRubbish(): void {
    const [underSofa, , , mud] = this.nodeRubbish;
    const piece = this.nodeRubbish.find(
      (each) =>
        each.active &&
        !this._cleaned.has(each) &&
        overlaps(each, this.nodeTB) &&
        (each !== underSofa || this._bCanCleanRubbish1),
    );
    if (!piece) return;
    const sparkle = this.nodeXX[this.nodeRubbish.indexOf(piece)];
    const shine = on(this.nodeRubbishSprite, put({ opacity: 0 }), fadeIn(0.5));
    // Entered before the scene starts, so another sweep or the bucket can't count the same piece
    // during the fade.
    this._cleaned.add(piece);
    cutScene(
      this,
      ...(piece === mud
        ? [vanish(mud), appear(this.nodeRubbishSprite), shine, this._score(WORTH.mud)]
        : [on(piece, fadeOut(0.5)), this._score(WORTH.piece)]),
      appear(sparkle),
      delay(1),
      vanish(sparkle, piece),
    );
  }

  // --- the box

  onTouchBox(): void {
    const { nodeBox: box } = this;
    const piece = this.nodeRubbish[4];
    // The open flaps double as the mark that the box has been opened; later taps do nothing.
    if (this.nodeBoxOpen.active) return;
    wobble(box, SOUND.popOut);
    // The goal of the jump is read from the piece while this list is built, before put moves it to
    // the box. So it flies from the box at x 434 back to its own place at 555.
    cutScene(
      this,
      vanish(box.find('smell')!),
      appear(this.nodeBoxOpen, piece),
      on(piece, put({ x: box.x, y: box.y + 40 }), jumpTo(0.4, piece.x, piece.y, 70)),
    );
  }

  // --- the bucket

  private _offerBucket(): void {
    const { nodeTong: bucket } = this;
    // A function, because the height is known only on letting go: from y 100 the fall is 200 px at
    // 400 px/s, so 0.5 s.
    const fall = () =>
      tweenTo(Math.abs(bucket.y - BUCKET.stands) / BUCKET.falls, { y: BUCKET.stands }).ease(
        easeIn(1.5),
      );
    dragAndDrop(bucket, {
      targets: [{ at: this.nodeRoleMonster, onDrop: () => this._wash() }],
      miss: 'stay',
      // Gripped again in mid-fall, the bucket would otherwise still be pulled down by the running
      // tween.
      onStart: () => bucket.stopAllActions(),
      onMiss: () => bucket.runAction(fall()),
    });
  }

  /**
   * The mud is rinsed before the wash is scored, because _rinseMud leaves the label alone and
   * relies on the _score that follows. With 80 points and the mud still there, the sum goes to 85
   * unseen and then shows 100.
   */
  private _wash(): void {
    const { nodeTong: bucket, nodePQ: water, nodeRoleMonsterSpine1: dirty } = this;
    cutScene(
      this,
      on(bucket, put({ x: this.nodeRoleMonster.x, y: BUCKET.pours }), rotateTo(0.3, 180)),
      sound(SOUND.splash),
      appear(water),
      play(water, 'pq00t02', 'pq02'),
      play(dirty, 'jingxia'),
      delay(2),
      call(() => this._rinseMud()),
      appear(this.nodeRoleMonsterSpine2),
      meanwhile(say(this.nodeRoleMonsterSpine2, '原来我是紫色的！')),
      this._score(WORTH.wash),
      meanwhile(on(dirty, fadeOut(0.5), hide())),
      on(water, fadeOut(0.5), hide()),
      on(bucket, fadeOut(0.5), hide()),
    );
  }

  private _rinseMud(): void {
    const mud = this.nodeRubbish[3];
    if (this._cleaned.has(mud)) return;
    this._cleaned.add(mud);
    mud.active = false;
    this.curProgress += WORTH.mud;
  }
}
