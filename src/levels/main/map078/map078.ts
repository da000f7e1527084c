import {
  type Action,
  call,
  delay,
  easeIn,
  elasticOut,
  later,
  meanwhile,
  on,
  put,
  rotateTo,
  seq,
  sineInOut,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  appear,
  type CutScene,
  cutScene,
  freeHero,
  GROUND_Y,
  hit,
  hopTo,
  knockDown,
  lose,
  onTap,
  overlaps,
  pose,
  putDown,
  relax,
  say,
  setBodily,
  sound,
  startOver,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { BARB, plunge, sink, Tackle, takeRod, tug } from '@/sets/fishing';
import { GOD_SOUND, rise } from '@/sets/riverGod';
import { GOD, STAND, SURFACE } from './layout';

const SOUND = { cast: 121, nail: 114 };
/** Pixels of a cast, degrees a second of the circling line, degrees of his swing about the nail. */
const REACH = 1000;
const CIRCLING = 90;
const SWING = 100;
/** Degrees about the nail at which the rod that he has let go hangs straight down. */
const AT_REST = 62;
/** Seconds in which the god rises and makes his offer. */
const GOD_SPEAKS = 3.6;

/** 鲨口脱险 Shark, door and river god all bite, and none of them helps. The nail that holds the title does. */
export class map078 extends mapBase {
  buttonGou = bind(ActionPad, this.onTouchButtonGou);
  nodeGan = bind();
  nodeLine = bind(Tackle);
  nodeShark = bind();
  nodeDoorEnd = bind();
  nodeDoorEndArea = bind();
  nodeDing = bind();
  nodeDingArea = bind();
  nodePai = bind();
  nodePaiArea = bind();
  nodeGod = bind();
  nodeGodRole = bind();
  nodeGodArea = bind();
  nodeRiverGodSpine = bind();
  nodeTempRoot = bind();

  _bLineAction = false;
  /** About the nail, to the far shore. */
  private _swing: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeLine.bites = [
      { at: this.nodeShark, onBite: () => this.playSharkAction() },
      { at: this.nodeDoorEndArea, onBite: () => this.playMenAction() },
      { at: this.nodeDingArea, onBite: () => this.playRoleAction() },
      { at: this.nodeGodArea, onBite: () => this.playGodAction() },
    ];
    onTap(this.nodeGan, () => this.onTouchGan());
    onTap(this.nodePaiArea, () => this.onTouchPai());
    cutScene(
      this,
      until(() => overlaps(this.nodeRole, this.nodeGan)),
      call(() => this.playLineAction()),
      takeRod(this.nodeRole, STAND),
    );
  }

  playLineAction(): void {
    this._bLineAction = true;
    this.buttonGou.show();
    this.nodeLine.swing(
      (angle) => [rotateTo((360 - Math.abs(angle)) / CIRCLING, -360), put({ angle: 0 })],
      rotateTo(0.5, -45),
      rotateTo(1, 45),
    );
  }

  onTouchGan(): void {
    if (this._bLineAction) this.nodeLine.cast(REACH, SOUND.cast);
    else wobble(this.nodeGan);
  }

  /** The key for jumps does nothing here: who only mashes keys would catch the nail sooner or later. */
  onTouchButtonGou(): void {
    if (!sceneOf(this).pads.keysDown.jump) this.onTouchGan();
  }

  // --- what bites

  playSharkAction(): void {
    const { nodeRole: hero, nodeShark: shark } = this;
    cutScene(
      this,
      tug(hero),
      this.nodeLine.reelIn(shark),
      delay(0.2),
      hopTo(shark, this, { x: hero.x + 90, y: hero.y + 100, seconds: 0.1, height: 30, angle: 20 }),
      knockDown(hero),
      lose(0.5),
    );
  }

  playMenAction(): void {
    const { nodeRole: hero, nodeDoorEnd: door, nodeLine: line } = this;
    this.nodeDoorEndArea.active = false;
    setBodily(door, false);
    cutScene(
      this,
      tug(hero),
      line.reelIn(door),
      line.swingOn(),
      call(() => door.moveInto(this.nodeTempRoot)),
      sink(door, SURFACE),
      call(() => this.showGod(door.x)),
      this._regret('门没了，只好重来'),
    );
  }

  playGodAction(): void {
    const { nodeGod: god, nodeGodRole: offer, nodeLine: line } = this;
    this.nodeGodArea.active = false;
    god.stopAllActions();
    god.runAction(tweenTo(1, { y: GOD.deep }).ease(easeIn(1.5)));
    cutScene(
      this,
      tug(this.nodeRole),
      line.reelIn(offer),
      line.swingOn(),
      call(() => offer.moveInto(god)),
      plunge(offer, GOD.offer.y, SURFACE),
      on(offer, put(GOD.offer)),
      call(() => (god.active = god.y > GOD.deep)),
    );
  }

  /** The nail holds: with rod and line he swings about it to the far shore. */
  playRoleAction(): void {
    const { nodeRole: hero, nodeDingArea: pivot, nodeLine: line } = this;
    this.buttonGou.hide();
    line.stretchTo(pivot.worldPosition, BARB);
    for (const each of [line.node, this.nodeGan, hero]) each.moveInto(pivot);
    this._swing = cutScene(
      this,
      pose(hero, 'diaoyu02'),
      on(pivot, rotateTo(1, SWING).ease(sineInOut)),
      meanwhile(on(pivot, rotateTo(4, AT_REST).ease(elasticOut))),
      pose(hero, 'jump02'),
      later(() => {
        const { x } = this.convertToNodeSpaceAR(hero.worldPosition);
        return putDown(hero, this, { x: x + 100, y: GROUND_Y, height: 30 });
      }),
      relax(hero),
      freeHero(),
    );
  }

  // --- the sign and the god

  onTouchPai(): void {
    const { nodeDing: nail, nodePai: sign } = this;
    if (!nail.active || this._swing?.isPlaying) return;
    nail.active = this.nodeDingArea.active = false;
    cutScene(
      this,
      hit(nail, { sound: SOUND.nail }),
      sink(sign, SURFACE),
      call(() => this.showGod(sign.x)),
      later(() => !this._swing && this._regret('钉子没了，只好重来')),
    );
  }

  /** It can't be won any more, and he says so when the god has finished. */
  private _regret(words: string): Action {
    return seq(delay(GOD_SPEAKS), say(this.nodeRole, startOver(words), { hold: 3 }));
  }

  showGod(x: number): void {
    const { nodeGod: god, nodeRiverGodSpine: figure } = this;
    if (this.nodeGodArea.active) return;
    god.stopAllActions();
    god.setPosition(x, GOD.deep);
    god.runAction(
      seq(
        appear(god),
        sound(GOD_SOUND),
        rise([figure], 1, tweenTo(1, { y: GOD.risen })),
        appear(this.nodeGodArea),
        say(figure, '要这扇金门吗？', { hold: 2, at: { x: 44, y: 48 }, toThe: 'right' }),
      ),
    );
  }
}
