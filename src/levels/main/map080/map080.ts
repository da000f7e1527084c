import { call, delay, easeOut, type Node, on, tweenBy } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameKey } from '@/level/components/GameKey';
import {
  CameraFollow,
  cutScene,
  facingOf,
  freeHero,
  getUp,
  knockDown,
  lockHero,
  say,
  startOver,
  trail,
} from '@/level/kit';
import { Rival } from './Rival';
import { Bike } from './Unicycle';

/** Of the world: beyond these he has left the race. */
const LIMITS = { leftLimit: -100, rightLimit: 2660 };
/** Pixels that the cloud keeps ahead of the camera, and how lazily. */
const CLOUD = { ahead: 190, lag: 0.95 };
/** Pixels by which the camera looks ahead at most, so that he stays in the picture. */
const LOOK_AHEAD = 420;
/** Pixels that a burst tyre still rolls. */
const ROLL_OUT = 100;
const TRIP_SOUND = 146;

/** 疯狂的独轮车. The rival takes the key and the first unicycle on his way. See to it that this is the patched one. */
export class map080 extends mapBase {
  nodeBike1 = bind(Bike);
  nodeBike2 = bind(Bike);
  nodeBoomPos = bind();
  nodeCloud = bind();
  nodeKey = bind(GameKey);
  nodeMenSpine = bind(GameDoor);
  nodeRoleTemp = bind();
  nodeFollow = bind(CameraFollow);

  /** He has been run over; that happens only once. */
  _bDaodi = false;
  _rival: Rival = null!;
  /** Who has been on a unicycle gets on no other. */
  private readonly _riders = new Set<Node>();
  /** Unicycles that have got to the tacks. */
  private readonly _tested = new Set<Bike>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    Object.assign(this._role, LIMITS);
    this.nodeBike1.letDragPast(this.nodeBike2);
    this.nodeBike2.letDragPast(this.nodeBike1);
    this._rival = new Rival(this.nodeRoleTemp, this.nodeKey);
    this.controls.onFirstMove(() => this._rival.comeOutOf(this.nodeMenSpine));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const { nodeRole: hero, _rival: rival } = this;
    if (!this.nodeKey.bTake) {
      trail(this.nodeCloud, this.getCameraNode().x + CLOUD.ahead, CLOUD.lag, dt);
    }
    if (!this._bDaodi && rival.node.x >= hero.x) this._runOver();
    this._offerBikes(rival.node);
    this._offerBikes(hero);
    rival.copy(hero, facingOf(hero));
    this.refreshBike(this.nodeBike1, dt);
    this.refreshBike(this.nodeBike2, dt);
    rival.refreshKey();
  }

  private _runOver(): void {
    const hero = this.nodeRole;
    this._bDaodi = true;
    cutScene(this, knockDown(hero, { pop: false, sound: TRIP_SOUND }), delay(0.5), getUp(hero));
  }

  private _offerBikes(who: Node): void {
    if (this._riders.has(who)) return;
    const [bike] = [this.nodeBike1, this.nodeBike2]
      .filter((each) => each.isWithinReachOf(who))
      .sort((a, b) => a.node.x - b.node.x);
    if (!bike) return;
    this._riders.add(who);
    bike.mount(who);
    if (who === this.nodeRole) {
      this._role.setSpeed({ x: 0, y: 0 });
      this._setRiding(true);
    } else {
      this._rival.rideAheadOf(this.nodeRole);
      this.nodeFollow.offset = Math.min(LOOK_AHEAD, this.getCameraNode().x - this.nodeRole.x);
    }
  }

  private _setRiding(bRiding: boolean): void {
    const hero = this._role;
    hero.moveSpeed1 *= bRiding ? 2 : 0.5;
    hero.bLaden = bRiding;
    if (bRiding) hero.holdPose('qiche');
    else hero.dropPose();
  }

  refreshBike(bike: Bike, dt: number): void {
    const rider = bike._nodeRole;
    if (!rider) return;
    bike.roll(dt, this._role.bMoving, facingOf(rider));
    if (rider.x < this.nodeBoomPos.x || this._tested.has(bike)) return;
    this._tested.add(bike);
    if (bike.bWorn) this._burst(bike, rider);
    else if (rider === this.nodeRole) this._getOff(bike);
  }

  private _getOff(bike: Bike): void {
    bike.dismount();
    this._setRiding(false);
  }

  private _burst(bike: Bike, rider: Node): void {
    const rollOut = on(rider, tweenBy(1, { x: ROLL_OUT }).ease(easeOut(1.5)));
    bike.playWheelBoom();
    if (rider === this.nodeRole) {
      const getOff = call(() => this._getOff(bike));
      cutScene(
        this,
        lockHero(),
        rollOut,
        getOff,
        freeHero(),
        say(rider, startOver('破车！追不上了……\n重来吧'), { hold: 3 }),
      );
      return;
    }
    this._rival._followDeltaX = null;
    const fall = call(() => {
      bike.dismount();
      this._rival.fall();
    });
    cutScene(this, rollOut, fall);
  }
}
