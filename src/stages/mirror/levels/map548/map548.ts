import {
  type Action,
  all,
  call,
  delay,
  easeOut,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  scaleTo,
} from '@/engine';
import { bind, bindSeries, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { HeroEvent } from '@/level/hero/GameHero';
import {
  appear,
  clearRolePhysic,
  cutScene,
  Draggable,
  dragAndDrop,
  freeHero,
  GROUND_Y,
  hush,
  lockHero,
  pose,
  recoverRolePhusic,
  relax,
  remark,
  say,
  sound,
  startOver,
  vanish,
  wobble,
} from '@/level/kit';
import { crush, shuffle } from '@/sets/hats';
import { Squashable } from './Hat';
import { playPengPeng } from './playPengPeng';

/** Pixels that a hat is lifted. */
const LIFT = 90;
const FED = 1.5;
/** px/s downwards from which a landing shakes the room, and from which the big hero's throws the hats off. */
const LANDING = { felt: 300, hard: 600 };
const BOUNDS = { left: -470, right: 470, bottom: GROUND_Y + 34, top: 240 };
const SOUND = { eat: 221, thud: 134 };

/** 帽子戏法2. One hat may be lifted, and it always holds food. Who has eaten that lands hard enough to lift them all. */
export class map548 extends mapBase {
  nodeBigMonsters = bind();
  nodeFood = bindSeries();
  nodeKey = bind();
  nodeLayer = bind();
  nodeMagicHat = bindSeries();
  nodeMonster = bind();

  private gameCount = 0;
  private touchedHat = 0;
  private _bAfterEating = false;
  private _bCanotTouch = true;
  private _bHatsOff = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeRole.on(HeroEvent.toGround, this.onToGround, this);
    for (const [i, hat] of this._hats.entries()) {
      hat.onSquashed = () => this._countFlat();
      registerTouchHandler(hat.node, ({ name }) => {
        if (name === 'began') this.onTouchMagicHat(i);
      });
    }
    this.init();
  }

  private get _hats(): Squashable[] {
    return this.nodeMagicHat.map((hat) => hat.getComponent(Squashable)!);
  }

  init(): void {
    const hats = this.nodeMagicHat;
    const move = (way: number) => all(...hats.map((hat) => on(hat, moveBy(0.3, 0, way))));
    this.disableRoleMove();
    cutScene(
      this,
      delay(0.6),
      move(-LIFT),
      vanish(...this.nodeFood, this.nodeKey),
      delay(0.2),
      move(LIFT),
      delay(0.3),
      shuffle(hats),
      delay(0.2),
      move(-LIFT),
      this._rest(true),
      freeHero(),
    );
  }

  /** Only hats at rest are solid and take touches. */
  private _rest(bRest: boolean): Action {
    return call(() => {
      this._bCanotTouch = !bRest;
      for (const hat of this._hats) hat.setSolid(bRest);
    });
  }

  // --- the hats

  /** A flat hat can't be lifted: the last one buries all that there is to eat. */
  private _countFlat(): void {
    const isLost = this.gameCount === 0 && this._hats.every(({ bFlat }) => bFlat);
    const line = isLost ? startOver('全踩扁了，一口没吃着\n……重来吧') : '踩扁了，揭不开了';
    remark(this.nodeRole, line);
  }

  onTouchMagicHat(i: number): void {
    const { nodeMonster: monster } = this;
    const [hat, food] = [this.nodeMagicHat[i], this.nodeFood[i]];
    if (this._bCanotTouch || this._bHatsOff || this._hats[i].bFlat) {
      wobble(hat);
      return;
    }
    this._bCanotTouch = true;
    this.touchedHat = i;
    if (++this.gameCount > 1) {
      monster.x = hat.x;
      cutScene(
        this,
        appear(food, monster),
        meanwhile(on(hat, moveBy(0.5, 0, LIFT))),
        crush(this.nodeBigMonsters),
      );
      return;
    }
    this._offer(food);
    cutScene(
      this,
      this._rest(false),
      appear(food),
      call(() => remark(this.nodeRole, '好香！\n可我手太短……', 1.6)),
      on(hat, moveBy(0.5, 0, LIFT), delay(1), moveBy(0.5, 0, -LIFT)),
      call(() => this._hideUntaken(food)),
      shuffle(this.nodeMagicHat),
      this._rest(true),
    );
  }

  // --- the food

  private _offer(food: Node): void {
    dragAndDrop(food, {
      bounds: BOUNDS,
      targets: [{ at: this.nodeRole, onDrop: () => this._eat(food) }],
      miss: 'fall',
      floor: GROUND_Y - 2,
      onStart: () => food.moveInto(this.nodeLayer),
    });
  }

  private _hideUntaken(food: Node): void {
    if (food.parent === this.nodeLayer) return;
    food.getComponent(Draggable)?.destroy();
    food.active = false;
    remark(this.nodeRole, startOver('我还没吃到呢！\n……重来吧'));
  }

  private _eat(food: Node): void {
    const hero = this.nodeRole;
    clearRolePhysic(hero);
    cutScene(
      this,
      lockHero(),
      hush(hero),
      on(food, moveTo(0.3, hero.x, hero.y + 35)),
      pose(hero, 'chidongxi'),
      sound(SOUND.eat),
      all(on(hero, scaleTo(0.7, FED)), on(food, scaleTo(0.7, 0))),
      vanish(food),
      relax(hero),
      call(() => {
        this._bAfterEating = true;
        recoverRolePhusic(hero);
      }),
      freeHero(),
      say(hero, '嗝——好沉！\n跳一下地都得震'),
    );
  }

  // --- landing

  onToGround(): void {
    const speed = -this._role.velocity.y;
    const camera = this.getCameraNode();
    if (speed <= LANDING.felt) return;
    if (!this._bAfterEating) cutScene(this, playPengPeng(camera, 'light'));
    else if (speed <= LANDING.hard) this._rattleHats();
    else {
      cutScene(this, sound(SOUND.thud), playPengPeng(camera, 'strong'));
      if (!this._bHatsOff) this._throwHats();
    }
  }

  private _rattleHats(): void {
    cutScene(this, playPengPeng(this.getCameraNode(), 'medium'));
    if (this._bHatsOff) return;
    for (const hat of this.nodeMagicHat) wobble(hat, null);
    remark(this.nodeRole, '帽子在晃！还不够高');
  }

  /** The key lies under the next hat in turn, and the other food under the one after. */
  private _throwHats(): void {
    const { nodeKey: key, nodeMagicHat: hats, nodeFood: foods, touchedHat } = this;
    this._bHatsOff = true;
    key.x = foods[(touchedHat + 1) % foods.length].x;
    cutScene(
      this,
      this._rest(false),
      appear(key, foods[(touchedHat + 2) % foods.length]),
      all(...hats.map((hat) => on(hat, moveBy(0.5, 0, 500).ease(easeOut(1.5))))),
      vanish(...hats),
    );
  }
}
