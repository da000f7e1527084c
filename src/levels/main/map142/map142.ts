import { type Action, call, delay, later, meanwhile, type Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  appear,
  type CutScene,
  cutScene,
  face,
  figureOf,
  freeHero,
  hold,
  knockDown,
  lockHero,
  lose,
  onTap,
  play,
  popOpen,
  pose,
  relax,
  say,
  standsAt,
  vanish,
  walkTo,
  win,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { showLevelTip, UNDERFOOT } from '@/level/showLevelTip';
import { complain, eat, faint, playDangDang } from './customers';
import { Fridge } from './Fridge';
import { ORDERS } from './IceCream';
import { Sun } from './Sun';

const LAST = ORDERS.length - 1;
/** Pixels from the fridge within which he can open it. */
const REACH = 60;
/** Where customers leave, and how far the last one gets in the heat. */
const WAY = { out: 700, heatstroke: 400 };

/** 别让顾客中暑！ Three ice creams as ordered aren't enough: the sun has to go into the fridge while that is open. */
export class map142 extends mapBase {
  buttonHuDong = bind(ActionPad, this.onTouchButtonHuDong);
  nodeBingXiang = bind(Fridge);
  nodeBubble = bind();
  nodeButtons = bind(Choices);
  nodeDingDing = bind();
  nodeNpcs = bind();
  nodeNpcTaskPoint = bind();
  nodeSanRoot = bind();
  nodeSun = bind(Sun);

  private npcNum = 0;
  /** An order waits, and he hasn't turned to it yet. */
  private _hasTask = false;
  private _bLost = false;
  /** What the customer is doing; a sunstroke cuts it short. */
  private _story: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeBingXiang: fridge, nodeSun: sun } = this;
    fridge.use(this.nodeButtons);
    fridge.onMade = (iceCream, propStr) => this._serve(iceCream, propStr);
    sun.people = () => (this._bLost ? [] : [hero, this._customer]);
    sun.onStruck = (who) => this._strike(who);
    onTap(this.nodeSanRoot, () => this.onTouchShan());
    this.buttonHuDong.showWhile(() => this._hasTask && standsAt(hero, fridge.node, REACH));
    this._tell(
      delay(1.5),
      call(() => this.npcActiveStart()),
    );
  }

  private get _customer(): Node {
    return this.nodeNpcs.children[this.npcNum];
  }

  private _tell(...steps: Action[]): void {
    if (!this._bLost) this._story = cutScene(this, ...steps);
  }

  onTouchShan(): void {
    for (const look of this.nodeSanRoot.children) look.active = !look.active;
  }

  // --- an order

  npcActiveStart(): void {
    for (const [i, order] of this.nodeBubble.find('props')!.children.entries()) {
      order.active = i === this.npcNum;
    }
    this._tell(
      appear(this._customer),
      walkTo(this._customer, this.nodeNpcTaskPoint, { seconds: 0.7 }),
      playDangDang(this.nodeDingDing.find('dangdang')!),
      delay(0.1),
      call(() => showLevelTip('去冰箱制作冰淇淋', UNDERFOOT)),
      call(() => void (this._hasTask = true)),
      popOpen(this.nodeBubble),
    );
  }

  onTouchButtonHuDong(): void {
    this._hasTask = false;
    this._tell(
      lockHero(),
      pose(this.nodeRole, 'zhuanshen01', 'idle2'),
      delay(1),
      call(() => this.nodeBingXiang.open()),
    );
  }

  private _serve(iceCream: Node, propStr: string): void {
    const { nodeRole: hero, _customer: customer } = this;
    const isRight = propStr === ORDERS[this.npcNum];
    const answer = isRight
      ? [eat(customer, iceCream, this.nodeSanRoot), later(() => this._leave())]
      : [complain(customer, iceCream, this.nodeBingXiang.node), lose()];
    this._tell(
      vanish(this.nodeBubble),
      relax(hero),
      face(hero, customer),
      play(hero, 'zhuanshen02', 'idle'),
      delay(0.5),
      hold(customer, iceCream, { seconds: 0.3, scale: 0.6 }),
      freeHero(),
      ...answer,
    );
  }

  private _leave(): Action[] {
    const customer = this._customer;
    if (this.npcNum === LAST && !this.nodeSun.isStored) return this._heatstroke(customer);
    const next = () => {
      if (++this.npcNum === LAST) this.nodeSun.sunGoOut();
      this.npcActiveStart();
    };
    const walkOff = walkTo(customer, WAY.out, { seconds: 1.5 });
    return [walkOff, vanish(customer), this.npcNum === LAST ? win() : call(next)];
  }

  // --- the heat

  private _heatstroke(customer: Node): Action[] {
    this._bLost = true;
    return [
      walkTo(customer, WAY.heatstroke, { seconds: 0.8 }),
      faint(customer, 1.5),
      delay(0.5),
      meanwhile(say(customer, '好热啊！', { hold: 2 })),
      lose(2),
    ];
  }

  /** The sun was held over somebody for too long. */
  private _strike(who: Node): void {
    this._bLost = this.nodeButtons.busy = true;
    this._hasTask = false;
    this._story?.stop();
    if (who !== this.nodeRole) {
      cutScene(this, faint(who, 0.5), delay(2), vanish(this.nodeBubble), lose());
      return;
    }
    cutScene(
      this,
      lockHero(),
      relax(who),
      delay(1),
      call(() => void (figureOf(who)!.skin = 'normal1')),
      knockDown(who, { falls: 'forward', pop: false }),
      lose(2),
    );
  }
}
