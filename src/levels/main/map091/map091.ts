import {
  type Action,
  call,
  delay,
  fadeIn,
  forever,
  later,
  type Node,
  on,
  Skeleton,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  cutScene,
  dragAndDrop,
  figureOf,
  freeHero,
  GROUND_Y,
  lockHero,
  puff,
  wobble,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { mgrSound } from '@/shell/sound/mgrSound';
import { withBareHands, withTheGun, withTheLongMallet, withTooLittle } from './duel';

/** Who comes so far has accepted the duel. */
const DUEL_X = 560;
/** Heights through which a weapon hovers over its chest. */
const HOVER = [160, 150, 140, 150];
const SOUND = { chest: 208, merge: 140 };

/** 决斗！！！ No weapon is both long and heavy enough, until two are made one. */
export class map091 extends mapBase {
  nodeRoleMonster = bind();
  nodeSlash = bind();
  nodeBox = bindSeries();
  nodeGunProp = bind();
  nodeWeaponProp2 = bind();
  nodeGun = bind();
  nodeWeapon2 = bind();
  nodeSpecialWeapon = bindSeries();
  nodeButtons = bind(Choices);
  buttonSpecialWeapon = bindSeries();
  nodeSpecialWeaponProp = bindSeries();
  nodeMask = bind();
  nodePlatform = bind();

  curWeaponNode: Node | null = null;
  touchCount = 0;
  private readonly _open = new Set<Node>();
  /** The two chests whose weapons hover above them. */
  private _shelves: { chest: Node; prop: Node; weapon: Node }[] = [];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._shelves = [
      { chest: this.nodeBox[0], prop: this.nodeGunProp, weapon: this.nodeGun },
      { chest: this.nodeBox[1], prop: this.nodeWeaponProp2, weapon: this.nodeWeapon2 },
    ];
    this.nodeButtons.onChoose((index) => this._choose(index));
    this.buttonSpecialWeapon[2].active = false;
    this._letMerge(0, 1);
    this._letMerge(1, 0);
    this._letUncover();
    this.showPk();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private _letUncover(): void {
    dragAndDrop(this.nodeMask, {
      threshold: 50,
      miss: 'stay',
      onTap: () => wobble(this.nodeMask),
      onStart: () => (this.nodePlatform.active = true),
    });
  }

  // --- chests and weapons

  /** He has touched a chest, or a weapon above one. */
  onMsgGameMap1(touch?: TriggerPayload): void {
    const node = touch?.selfCollider?.node;
    const shelf = this._shelves.find(({ prop }) => prop === node);
    if (shelf) this.collectWeapon(shelf.weapon);
    else if (node && !this._open.has(node)) this._openChest(node);
  }

  private _openChest(chest: Node): void {
    this._open.add(chest);
    chest.getComponent(Skeleton)!.setAnimation('open', false);
    mgrSound.play(SOUND.chest);
    const shelf = this._shelves.find((each) => each.chest === chest);
    if (shelf) {
      this.showWeapon(shelf.prop, 0.3);
      return;
    }
    this.disableRoleMove();
    this.nodeButtons.show();
  }

  showWeapon(prop: Node, wait = 0): void {
    if (prop.active) return;
    prop.active = true;
    prop.opacity = 0;
    prop.stopAllActions();
    const hover = seq(...HOVER.map((y) => tweenTo(0.5, { y })));
    prop.runAction(seq(delay(wait), fadeIn(0.1), forever(hover)));
  }

  /** What he had before returns to its chest; a special weapon is gone. */
  collectWeapon(weapon: Node): void {
    if (this.curWeaponNode) this.curWeaponNode.active = false;
    this.curWeaponNode = weapon;
    weapon.parent = figureOf(this.nodeRole)!.getAttachedNode('chegngan2');
    weapon.active = true;
    this._role.setPose('qiang');
    for (const { chest, prop, weapon: own } of this._shelves) {
      if (own === weapon) prop.active = false;
      else if (this._open.has(chest)) this.showWeapon(prop);
    }
  }

  private _choose(index: number): void {
    this.enableRoleMove();
    this.collectWeapon(this.nodeSpecialWeapon[index]);
    this.nodeButtons.hide();
  }

  private _letMerge(dragged: number, other: number): void {
    const buttons = this.buttonSpecialWeapon;
    dragAndDrop(this.nodeSpecialWeaponProp[dragged], {
      onStart: () => (buttons[dragged].zIndex = ++this.touchCount),
      targets: [
        { at: this.nodeSpecialWeaponProp[other], onDrop: () => this._merge(buttons[other]) },
      ],
    });
  }

  private _merge(at: Node): void {
    const [first, second, merged] = this.buttonSpecialWeapon;
    first.active = second.active = false;
    merged.x = at.x;
    merged.active = true;
    puff(merged, merged.worldPosition, SOUND.merge, 1.5);
  }

  // --- the duel

  /** Once, when he has come near. */
  showPk(): void {
    const { nodeRole: hero } = this;
    cutScene(
      this,
      until(() => hero.x >= DUEL_X),
      lockHero(),
      call(() => this._role.setSpeed({ x: 0, y: 0 })),
      on(hero, tweenTo(0.1, { y: GROUND_Y })),
      later(() => this._duel()),
    );
  }

  private _duel(): Action[] {
    const duellists = { hero: this.nodeRole, monster: this.nodeRoleMonster, slash: this.nodeSlash };
    const weapon = this.curWeaponNode;
    if (!weapon) return withBareHands(duellists);
    if (weapon === this.nodeGun) return withTheGun(duellists, weapon);
    if (weapon !== this.nodeSpecialWeapon[2])
      return withTooLittle(duellists, weapon, weapon === this.nodeWeapon2 ? 30 : 50);
    return [...withTheLongMallet(duellists, weapon), freeHero()];
  }
}
