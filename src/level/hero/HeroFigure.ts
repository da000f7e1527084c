import type { Node } from '@/engine';
import { NodeGroup, type Spine } from '@/framework';
import { mgrPool } from '@/shell/effects/mgrPool';
import { HARMS } from '../harms';
import { Springy } from '../motion/Springy';
import { POSES, type Pose, type PoseName } from './poses';

/** Movements of the figure. */
export const ANI = {
  idle: 'idle',
  jump: 'jump',
  jump01: 'jump01',
  jump02: 'jump02',
  jump03: 'jump03',
  walk: 'walk',
  red: 'bianhong',
  jump01_xuli: 'jump01_xuli',
} as const;

/** What `aniNode` hears, so that it can move like the hero. */
export const HeroEvent = {
  /** (names, true) whenever the hero changes his movement by himself. */
  ani: 'ani',
  /** (-1 or 1) whenever he is told where to go. */
  scaleX: 'scaleX',
  /** (the ground's collider) at every landing. */
  toGround: 'toGround',
} as const;

/** px/s: when he turns or stops he gives in a little, as if he had landed so fast. */
const JOLT = 170;
/** The figure stands a trace behind the middle of its body. */
const FIGURE_X = -2;

interface Actor {
  aniNode: Node | null;
  /** False in the air, where he neither stands nor walks. */
  readonly bOnFeet: boolean;
  /** What he does by himself. */
  readonly movement: string;
}

/** What is seen of the hero: his poses, where he looks, and how he gives in to a blow. */
export class HeroFigure {
  spine: Spine = null!;
  private _springy: Springy = null!;
  private _pose: Pose = {};
  private _bHeld = false;

  constructor(private readonly _actor: Actor) {}

  appear(parent: Node): void {
    const spine = mgrPool.get('spine', 'quibbet')!;
    spine.transient = true;
    spine.group = NodeGroup.actor;
    spine.x = FIGURE_X;
    this._springy = spine.addComponent(Springy);
    this.spine = parent.addChild(spine);
    this.show(ANI.idle);
    spine.trySetMix(ANI.jump02, ANI.idle, 0.1);
    spine.trySetMix(ANI.jump02, ANI.walk, 0.1);
  }

  face(facing: 1 | -1): void {
    if (this.spine.scaleX !== facing) this.jolt();
    this.spine.scaleX = facing;
    this.spine.x = facing * FIGURE_X;
    this._actor.aniNode?.emit(HeroEvent.scaleX, facing);
  }

  /** @param speed px/s at which he hits the ground */
  giveIn(speed: number): void {
    this._springy.squeeze(speed);
  }

  jolt(): void {
    this.giveIn(JOLT);
  }

  // --- his own movements, which are copied by who follows him

  show(...names: string[]): void {
    if (this._bHeld) return;
    this.spine.play(names.map((name) => this.posed(name)));
    this._actor.aniNode?.emit(HeroEvent.ani, names, true);
  }

  /** On his feet only, and not all over again. @param current what is played of it last */
  showOnFeet(name: string, current = name): void {
    if (this._mayShow(current)) this.show(name);
  }

  blush(): void {
    if (!this._mayShow(ANI.red)) return;
    this.spine.play(ANI.red, false);
    this._actor.aniNode?.emit(HeroEvent.ani, [ANI.red], true);
  }

  private _mayShow(current: string): boolean {
    const bShown = this.spine.getCurAnimation() === this.posed(current);
    return this._actor.bOnFeet && !this._bHeld && !bShown;
  }

  /** Nobody stands or walks in the air, and who falls deep is afraid. */
  flounder(bPlunging: boolean): void {
    if (this._bHeld) return;
    const current = this.spine.getCurAnimation();
    if (current === ANI.walk || current === ANI.idle) this.spine.play(ANI.jump02);
    else if (current === ANI.jump02 && bPlunging) this.spine.play(HARMS.fall);
  }

  // --- poses

  setPose(pose: PoseName | Pose | null): void {
    this._pose = typeof pose === 'string' ? POSES[pose] : (pose ?? {});
    this.show(this._actor.movement);
  }

  posed(name: string): string {
    return this._pose[name] ?? name;
  }

  hold(names: string | readonly string[], bLoop?: boolean): void {
    this._bHeld = true;
    this.spine.play(names, bLoop);
  }

  drop(): void {
    this._bHeld = false;
    this.show(this._actor.movement);
  }

  get bHeld(): boolean {
    return this._bHeld;
  }
}
