import {
  backIn,
  backOut,
  type Collider,
  call,
  delay,
  fadeOut,
  Label,
  meanwhile,
  type Node,
  on,
  scaleTo,
  until,
} from '@/engine';
import { bind, CustomTween } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import {
  ActionPad,
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  GROUND_Y,
  hit,
  knockDown,
  lose,
  overlaps,
  remark,
  setBodily,
  sound,
  vanish,
  win,
  wobble,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Armor } from './Armor';
import { showerCandy } from './candy';
import { celebrate } from './Street';
import { Thieves } from './Thieves';
import { Weapons } from './Weapons';

/** px/s downwards, at which a landing in armor shakes the street. */
const POUND_SPEED = 600;
const BALL_RADIUS = 72;
const DRAG_BOUNDS = { left: -470, right: 470, bottom: GROUND_Y, top: 200 };
const SOUND = { kick: 173, pound: 170, bowled: 129, smash: 242 };

/**
 * 保护节日糖果！ The last level. Whatever he fights with, the thieves come faster. But who goes down the candy pile in
 * armor arrives as a ball of candy, and nothing stops that: not even their jar.
 */
export class map153 extends mapBase {
  buttonSheJi = bind(ActionPad, () => this._weapons.fire());
  buttonJiDa = bind(ActionPad, () => this._weapons.swing());
  nodeButtons = bind(Choices);
  nodeBtnBang = bind();
  nodeBtnQiang = bind();
  nodeBang = bind();
  nodeQiang = bind();
  nodeJia = bind();
  nodeBubble = bind();
  labelTimer = bind(Label);
  nodeMounsterLayer = bind();
  nodeBulletLayer = bind();
  nodeTGDui = bind();
  nodeTGDuiTrigger = bind();
  nodeTTT = bind();
  nodeZha = bind();
  /** The ball of candy that he becomes. */
  nodeTiSheng = bind();
  nodeEvemyPoint = bind();
  nodeGuanZi = bind();
  nodeFriends = bind();

  /** He has been knocked down. */
  _gmaeOver = false;
  /** He has been put on the pile. */
  _bGun = false;
  private _bSmashed = false;
  private _thieves: Thieves = null!;
  private _armor: Armor = null!;
  private readonly _weapons: Weapons = new Weapons(this);
  private _drag: Draggable = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._thieves = new Thieves(this.nodeMounsterLayer, this.nodeFriends.find('girl')!);
    this._armor = new Armor(this.nodeJia, this.nodeRole);
    this.nodeButtons.onChoose((index, card) => this._choose(index) || wobble(card));
    this.nodeButtons.show();
    this.buttonJiDa.showWhile(() => this._mayFight && this._weapons.hasWuQi === 'bang');
    this.buttonSheJi.showWhile(() => this._mayFight && this._weapons.hasWuQi === 'qiang');
    this._offerDrag();
    this.nodeRole.on(HeroEvent.toGround, (ground: Collider) => this._land(ground.node));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
    this._announce();
  }

  private _announce(): void {
    cutScene(
      this,
      on(this.nodeBubble, scaleTo(0.5, 1).ease(backOut)),
      ...['2', '1', ''].flatMap((text) => [delay(1), call(() => (this.labelTimer.text = text))]),
      on(this.nodeBubble, scaleTo(0.5, 0).ease(backIn)),
      call(() => this.tryStartGame()),
    );
  }

  tryStartGame(): void {
    if (!this._bSmashed) this._thieves.stream.open();
  }

  // --- the fight

  private get _mayFight(): boolean {
    return !this._gmaeOver && !this._bGun;
  }

  /** False when that card has nothing for him. */
  private _choose(card: number): boolean {
    if (card === 2) return !this._gmaeOver && this._armor.putOn();
    return this._mayFight && this._weapons.take(card === 0 ? 'bang' : 'qiang');
  }

  /** A thief has touched something. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const [thief, other] = [touch?.selfCollider?.node, touch?.otherCollider?.node];
    if (!thief || !this._thieves.mounstPool.has(thief) || this._gmaeOver) return;
    if (other !== this.nodeRole && other !== this.nodeTiSheng) return;
    if (!this._armor._bHasJia) this._beKnockedDown();
    else if (this._bGun) {
      mgrSound.play(SOUND.bowled);
      this._thieves.bowl(thief);
    } else {
      this._thieves.remove(thief);
      this._armor.onKuiJiaBad();
    }
  }

  /** The thieves do the rest; should his last shot still get the last of them, it is over all the same. */
  private _beKnockedDown(): void {
    this._gmaeOver = true;
    this._drag.destroy();
    this._thieves.stream.close();
    cutScene(
      this,
      knockDown(this.nodeRole, { sound: SOUND.kick }),
      until(() => this._thieves.mounstPool.size === 0),
      lose(1),
    );
  }

  private _land(ground: Node): void {
    if (this._mayFight && overlaps(this.nodeRole, this.nodeTGDui))
      remark(this.nodeRole, '自己跳，站不住！\n把我放到顶上！');
    const bHard = this._role.velocity.y < -POUND_SPEED;
    if (ground.name !== 'groud' || !bHard || !this._armor._bHasJia) return;
    mgrSound.play(SOUND.pound);
    CustomTween.shake1(this.getCameraNode());
    if (!this.nodeTiSheng.active) this._armor.onKuiJiaBad();
    this._thieves.shakeOff();
  }

  // --- the trick

  private _offerDrag(): void {
    const top = { x: 0, y: this.nodeTGDui.height + 2 };
    this._drag = dragAndDrop(this.nodeRole, {
      bounds: DRAG_BOUNDS,
      miss: 'fall',
      targets: [
        { at: this.nodeTGDuiTrigger, snap: top, again: true, onDrop: () => this._standOnPile() },
      ],
    });
  }

  private _standOnPile(): void {
    this._bGun = true;
    this._drag.destroy();
    setBodily(this.nodeTGDui, true);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || !this._bGun) return;
    const { nodeRole: hero, nodeTiSheng: ball } = this;
    const hasPassed = (mark: Node) => hero.worldPosition.x >= mark.worldPosition.x;
    if (!overlaps(hero, this.nodeTGDui) && !overlaps(hero, this.nodeTGDuiTrigger))
      setBodily(this.nodeTGDui, false);
    if (!this._armor._bHasJia || this._gmaeOver) return;
    if (!ball.active && hasPassed(this.nodeTTT)) this._becomeBall();
    ball.angle = (-hero.x / BALL_RADIUS) * (180 / Math.PI);
    ball.setPosition(hero.x, hero.y + BALL_RADIUS);
    if (!this._bSmashed && hasPassed(this.nodeEvemyPoint)) this._smashJar();
  }

  private _becomeBall(): void {
    const { nodeRole: hero, nodeZha: burst } = this;
    this.nodeTiSheng.active = true;
    this.nodeButtons.hide();
    hero.opacity = 0;
    burst.setPosition(hero.x, hero.y + BALL_RADIUS);
    cutScene(this, sound(SOUND.kick), on(burst, scaleTo(0.1, 1), fadeOut(0.5)));
  }

  private _smashJar(): void {
    const { nodeGuanZi: jar, _thieves: thieves, nodeBulletLayer: layer } = this;
    const [whole, broken] = jar.children;
    this._bSmashed = true;
    this.disableRoleMove();
    thieves.stream.close();
    for (const thief of thieves.mounstPool) thieves.bowl(thief);
    showerCandy(layer, { x: jar.x, y: jar.y + 40 });
    cutScene(
      this,
      hit(jar, { sound: SOUND.smash, scale: 1.6 }),
      vanish(whole),
      appear(broken),
      meanwhile(...celebrate(this.nodeFriends, layer)),
      win(1),
    );
  }
}
