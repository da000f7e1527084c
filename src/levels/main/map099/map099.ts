import {
  type Action,
  call,
  clone,
  delay,
  destroySelf,
  fadeTo,
  meanwhile,
  moveTo,
  type Node,
  on,
  scaleTo,
  seq,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  cutScene,
  face,
  freeHero,
  isSeated,
  lockHero,
  onFlick,
  onTap,
  pose,
  say,
  seat,
  sound,
  standsAt,
  startOver,
  unseat,
  win,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { showLevelTip } from '@/level/showLevelTip';
import { brawl } from '@/sets/queue';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Belt } from './Belt';
import { Machine } from './Machine';
import { Plate } from './Plate';
import { Seat, SITTING } from './Seat';

const SOUND = { eat: 221, switch: 190 };
const LAMPLIGHT = 180;

/** Quibby想吃寿司. Three pieces at most on a plate, and three diners before him. But a belt has two directions. */
export class map099 extends mapBase {
  buttonSeat = bind(ActionPad, this.onClickSeat);
  nodeFoodMachine = bind(Machine);
  nodeLights = bind();
  nodeLoopParent = bind(Belt);
  nodeNight = bind(Dark);
  nodePlate = bind();
  nodePlateParent = bind();
  nodeSeat0 = bind();
  nodeSeat1 = bind(Seat);
  nodeSeat2 = bind(Seat);
  nodeSeat3 = bind(Seat);
  nodeSwitchSprite = bind();
  nodeSwitchSpriteMachine = bind();

  _bSeating = false;
  /** The bar is dark. */
  _bSwitchOpen = false;
  /** Pieces that have been served and not eaten, wherever they are. */
  foodCount = 0;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeFoodMachine.onPlate = () => this.genPlate();
    this.nodeFoodMachine.onBroken = () => this.nodeLoopParent.stop();
    this.buttonSeat.showWhile(() => !this._bEnd && standsAt(this.nodeRole, this.nodeSeat0));
    onFlick(this.nodeSwitchSprite, () => this.onTouchSwitch());
    onTap(this.nodeSwitchSpriteMachine, () => this.onTouchSwitchMachine());
    cutScene(
      this,
      until(() => this._isStranded),
      say(this.nodeRole, startOver('机器被戳坏了……\n重来吧')),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
  }

  // --- plates

  genPlate(): void {
    const plate = this.nodePlateParent.addChild(clone(this.nodePlate));
    plate.active = true;
    plate.getComponent(Plate)!.serve(this.nodeLoopParent);
    this.foodCount += plate.getComponent(Plate)!.pieces.length;
  }

  get allPlates(): Plate[] {
    return this.nodePlateParent.children.map((plate) => plate.getComponent(Plate)!);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    for (const plate of this.allPlates) {
      for (const place of [this.nodeSeat1, this.nodeSeat2, this.nodeSeat3]) {
        this._offerToDiner(plate, place);
      }
      if (this._bSeating && !this._bEnd) this._offerToHero(plate);
    }
  }

  private _offerToDiner(plate: Plate, place: Seat): void {
    const { diner } = place;
    const piece = diner && plate.offerTo(diner);
    if (!piece) return;
    place.count();
    this.foodCount--;
    const swallow = () => this.bCelebrated || place.tryLeave(diner) || this._wonderIfStarving();
    cutScene(this, eat(diner, piece), delay(1), pose(diner, SITTING), call(swallow));
  }

  private _offerToHero(plate: Plate): void {
    const hero = this.nodeRole;
    const piece = plate.offerTo(hero);
    if (!piece) return;
    this._bEnd = true;
    cutScene(this, eat(hero, piece), win(1));
  }

  private _wonderIfStarving(): void {
    if (this.foodCount <= 0 && this.nodeFoodMachine._bMachineClose) showLevelTip('？？？');
  }

  /** The machine is broken, and nothing that is left on the belt comes to him. */
  private get _isStranded(): boolean {
    const isOver = this._bEnd || !this.nodeFoodMachine._bMachineBad;
    return !isOver && !this.allPlates.some((plate) => plate.comesTo(this.nodeSeat0));
  }

  // --- the hero

  onClickSeat(): void {
    const hero = this.nodeRole;
    if (this._bEnd || isSeated(hero) !== this._bSeating) return;
    const sits = (bSeating: boolean) => call(() => void (this._bSeating = bSeating));
    const hop = { seconds: 0.1, height: 10 };
    this.buttonSeat.setText(this._bSeating ? '坐下' : '起身');
    this.buttonSeat.node.find('icon')!.angle = this._bSeating ? 0 : 180;
    if (this._bSeating) cutScene(this, sits(false), unseat(hero), freeHero());
    else
      cutScene(this, lockHero(), face(hero, 'right'), seat(hero, this.nodeSeat0, hop), sits(true));
  }

  /** He has gone among the diners. */
  onMsgGameMap2(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    cutScene(this, brawl(this.nodeRole));
  }

  // --- switches

  onTouchSwitch(): void {
    this._bSwitchOpen = !this._bSwitchOpen;
    flip(this.nodeSwitchSprite);
    if (this._bSwitchOpen) this.nodeNight.fall(0.3);
    else this.nodeNight.lift(0.3);
    this.nodeLights.stopAllActions();
    this.nodeLights.runAction(fadeTo(0.3, this._bSwitchOpen ? LAMPLIGHT : 0));
  }

  onTouchSwitchMachine(): void {
    this.nodeFoodMachine._bMachineClose = !this.nodeFoodMachine._bMachineClose;
    flip(this.nodeSwitchSpriteMachine);
    this._wonderIfStarving();
  }
}

function flip(lever: Node): void {
  lever.scaleY *= -1;
  mgrSound.play(SOUND.switch);
}

/** The piece is off the plate at once, and flies into his mouth. */
function eat(eater: Node, piece: Node): Action {
  piece.moveInto(eater);
  return seq(
    meanwhile(on(piece, moveTo(0.3, 0, 35), scaleTo(0.1, 0), destroySelf())),
    pose(eater, 'chidongxi'),
    sound(SOUND.eat),
  );
}
