import { type Action, call, delay, later, type Node } from '@/engine';
import { bind, bindSeries, type EventTouchEx } from '@/framework';
import {
  appear,
  cutScene,
  dragAndDrop,
  fight,
  fling,
  LeavesAtWin,
  lose,
  play,
  pose,
  sound,
  vanish,
  wobble,
} from '@/level/kit';
import { FakePauseLevel } from '@/sets/fakePause';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { Dog } from './Dog';
import type { PropKind } from './nextStep';
import { Spot } from './Spot';

/** Who comes so far has woken the dog. */
const TRESPASS = -235;
/** Seconds in which a prop settles: too many for a jump that has begun. */
const SETTLING = { calm: 1, duringJump: 2 };
const FLIGHT = { seconds: 1.5, spin: 1080, hero: { x: -600, y: 500 }, dog: { x: 800, y: 500 } };
const BANG_SOUND = 250;

/** 抓住时机 The dog jumps over every trap that it sees. The pause stops the dog, but not the setting of a trap. */
export class map149 extends FakePauseLevel {
  nodeDog = bind(Dog);
  nodeXJ = bindSeries(Spot);
  nodeChi = bind();
  nodeLuZhang = bind();
  nodeTNT = bind();
  nodeTNTForDog = bind();

  _bStart = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // Only the real menu tells where to get help.
    this.labelKefu.text = '';
    this.nodeDog.spots = this.nodeXJ;
    this.nodeDog.onCaught = () => this.enableRoleMove();
    this.nodeDog.onArrived = () => this.atkRole();
    this._letSet(this.nodeChi, 'Chi');
    this._letSet(this.nodeLuZhang, 'LuZhang');
    this._letSet(this.nodeTNT, 'TNT');
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded() || this._bStart || this.nodeRole.x <= TRESPASS) return;
    this._bStart = true;
    this.disableRoleMove();
    this._role.playAni(['jingya', 'idle']);
    this.nodeDog.chase();
  }

  private _letSet(prop: Node, kind: PropKind): void {
    const seconds = () => (this.nodeDog.dogJump ? SETTLING.duringJump : SETTLING.calm);
    dragAndDrop(prop, {
      onMiss: () => wobble(prop),
      targets: this.nodeXJ.map((spot) => ({
        at: spot.node,
        when: () => !spot.building,
        onDrop: () => {
          prop.removeComponent(LeavesAtWin);
          spot.putXianJing(prop, kind, seconds());
        },
      })),
    });
  }

  /** Only the dog rests. */
  override onTouchNodeStop(event: EventTouchEx): void {
    super.onTouchNodeStop(event);
    if (event.isClick()) this.nodeDog.pause();
  }

  override onTouchButtonClose(event: EventTouchEx): void {
    super.onTouchButtonClose(event);
    if (event.isClick()) this.nodeDog.resume();
  }

  atkRole(): void {
    cutScene(this, ...(this.nodeDog.hasTNT ? this._explosion() : this._brawl()));
  }

  private _brawl(): Action[] {
    const [hero, dog] = [this.nodeRole, this.nodeDog.node];
    return [
      vanish(hero),
      fight([hero, dog], { seconds: 2, scale: 1.5 }),
      appear(hero),
      play(dog, 'idle'),
      flyTo(hero, FLIGHT.hero, FLIGHT.spin),
      lose(FLIGHT.seconds),
    ];
  }

  private _explosion(): Action[] {
    const [hero, dog] = [this.nodeRole, this.nodeDog.node];
    const { x, y } = hero.worldPosition;
    return [
      call(() => playSpineOnce('explosion', x + 50, y + 50, 1.5, this.nodeResource, 'bong')),
      sound(BANG_SOUND),
      vanish(this.nodeTNTForDog),
      pose(hero, 'burnt'),
      play(dog, 'jingxia'),
      delay(0.2),
      flyTo(hero, FLIGHT.hero, -FLIGHT.spin, null),
      flyTo(dog, FLIGHT.dog, FLIGHT.spin),
      lose(FLIGHT.seconds + 0.5),
    ];
  }
}

const flyTo = (who: Node, { x, y }: { x: number; y: number }, spin: number, pose?: null): Action =>
  later(() =>
    fling(who, {
      by: { x: x - who.x, y: y - who.y },
      seconds: FLIGHT.seconds,
      spin,
      pose,
      sound: null,
    }),
  );
