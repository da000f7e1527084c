import { assets } from '../assets/assets';
import { getHost } from '../host';
import { Node } from '../scene/Node';
import { AnimationState, type BoneTransform, type SkeletonData, SkeletonPose } from '../skeleton';
import { Drawable } from './Drawable';

interface Follower {
  readonly node: Node;
  readonly bone: number;
}

const place: BoneTransform = { x: 0, y: 0, rotation: 0, scaleX: 1, scaleY: 1 };

/** Shows a figure that moves by its bones. What is asked for before its data has arrived is done on arrival. */
export class Skeleton extends Drawable {
  private _path = '';
  private _animation = '';
  private _loop = true;
  private _skin = 'normal';
  private _timeScale = 1;
  private _stretch = 1;
  /** Holds the pose; the node's own actions go on. */
  paused = false;

  private _completeListener: ((animation: string) => void) | null = null;
  /** @internal */
  _pose: SkeletonPose | null = null;
  /** @internal Counts how often the pose has changed. */
  _poses = 0;
  private _state: AnimationState | null = null;
  private _waiting: (() => void)[] = [];
  private _followers = new Map<string, Follower>();
  private _stale = true;
  /** A movement has been asked for, so the first one is over. */
  private _directed = false;

  /** Such as `skeleton/quibbet`. */
  get path(): string {
    return this._path;
  }
  set path(path: string) {
    if (path === this._path) return;
    this._path = path;
    this._state = null;
    this._pose = null;
    this._changed();
    if (path) this._load(path);
  }

  /** Name of the movement that plays from the start, until another one is set. */
  get animation(): string {
    return this._animation;
  }
  set animation(name: string) {
    this._animation = name;
    this._playFirst();
  }

  /** Whether that first movement starts over. */
  get loop(): boolean {
    return this._loop;
  }
  set loop(loop: boolean) {
    this._loop = loop;
    this._playFirst();
  }

  get loaded(): boolean {
    return this._state !== null;
  }

  /** Calls back once the figure is there, at once if it already is. */
  whenLoaded(callback: () => void): void {
    if (this.loaded) callback();
    else this._waiting.push(callback);
  }

  /** Takes over data that is already at hand. */
  setData(data: SkeletonData): void {
    const state = new AnimationState(data, (text) => getHost().log('warn', text));
    this._pose = new SkeletonPose(data);
    this._pose.skin = this._skin;
    this._pose.stretch = this._stretch;
    this._state = state;
    state.timeScale = this._timeScale;
    state.onComplete = (name) => this._completeListener?.(name);
    this._playFirst();
    this._findFollowedBones();
    const waiting = this._waiting;
    this._waiting = [];
    for (const callback of waiting) callback();
    this._touch();
    this._changed();
  }

  /** Back to how it was when its data arrived: nothing plays, nobody listens, every slot shows what it first did. */
  reset(): void {
    this._waiting = [];
    this._completeListener = null;
    this._animation = '';
    this._skin = 'normal';
    this._timeScale = 1;
    this._stretch = 1;
    this._directed = false;
    this.paused = false;
    if (this._pose) this.setData(this._pose.data);
  }

  // --- movements

  /** Plays a movement now, instead of the present one and of all that were queued. */
  setAnimation(name: string, loop = true): void {
    this._directed = true;
    this.whenLoaded(() => {
      this._state!.set(name, loop);
      this._touch();
    });
  }

  /** Plays a movement when the present round of the one before it ends, also if that one loops. */
  addAnimation(name: string, loop = true): void {
    this.whenLoaded(() => this._state!.queue(name, loop));
  }

  /** Hears each time a movement has run through, also when it starts over. There is one such listener. */
  setCompleteListener(listener: ((animation: string) => void) | null): void {
    this._completeListener = listener;
  }

  /** Seconds in which one movement fades into another. */
  setMix(from: string, to: string, seconds: number): void {
    this.whenLoaded(() => this._state!.setMix(from, to, seconds));
  }

  /** False for all of them before the figure is there. */
  hasAnimation(name: string): boolean {
    return !!this._pose?.data.findAnimation(name);
  }

  /** Name of the movement that plays, '' before there is one. */
  get currentAnimation(): string {
    return this._state?.name ?? '';
  }

  /** Length of the present movement in seconds. */
  get duration(): number {
    return this._state?.duration ?? 0;
  }

  /** Seconds into the present movement's round. */
  getTime(): number {
    return this._state?.time ?? 0;
  }

  setTime(seconds: number): void {
    this.whenLoaded(() => {
      this._state!.time = seconds;
      this._touch();
    });
  }

  /** 0 freezes the pose, 1 is the normal speed. */
  get timeScale(): number {
    return this._timeScale;
  }
  set timeScale(scale: number) {
    this._timeScale = scale;
    if (this._state) this._state.timeScale = scale;
  }

  // --- looks

  /** A skin that the figure lacks looks like 'normal'. */
  get skin(): string {
    return this._skin;
  }
  set skin(skin: string) {
    this._skin = skin;
    if (this._pose) this._pose.skin = skin;
    this._touch();
  }

  /** How tall the figure is beside what its movement says; thinner above 1, wider below. Its feet stay. */
  get stretch(): number {
    return this._stretch;
  }
  set stretch(stretch: number) {
    if (stretch === this._stretch) return;
    this._stretch = stretch;
    if (this._pose) this._pose.stretch = stretch;
    this._stale = true;
  }

  /** Changes what a slot shows; null shows nothing. */
  setAttachment(slot: string, attachment: string | null): void {
    this.whenLoaded(() => {
      this._pose!.setAttachment(slot, attachment);
      this._touch();
    });
  }

  // --- bones

  /** The node that follows a bone; made when first asked for, the same ever after. Children ride along. */
  getAttachedNode(bone: string): Node {
    const name = bone.slice(bone.lastIndexOf('/') + 1);
    const known = this._followers.get(name);
    if (known?.node.isValid) return known.node;
    const node = new Node(name);
    node.transient = true;
    this._followers.set(name, { node, bone: this._pose?.data.findBone(name) ?? -1 });
    this.node.addChild(node);
    this._touch();
    return node;
  }

  /** @internal The bone that a child of this node follows, -1 for an ordinary child. */
  _boneOf(child: Node): number {
    const follower = child.transient ? this._followers.get(child.name) : undefined;
    return follower?.node === child ? follower.bone : -1;
  }

  // --- frames

  override update(dt: number): void {
    if (!this._state || this.paused || this._timeScale === 0) return;
    this._state.update(dt);
    this._stale = true;
  }

  override lateUpdate(): void {
    if (this._followers.size > 0 && this._stale) this._applyPose();
  }

  /** @internal Brings the pose up to the present moment. */
  _applyPose(): void {
    if (!this._stale || !this._state) return;
    this._stale = false;
    this._poses++;
    this._state.apply(this._pose!);
    for (const follower of this._followers.values()) this._follow(follower);
  }

  private _follow({ node, bone }: Follower): void {
    if (!node.isValid || !this._pose!.readBone(bone, place)) return;
    node.setPosition(place.x, place.y);
    node.setScale(place.scaleX, place.scaleY);
    node.angle = place.rotation;
  }

  /** The pose has changed otherwise than by time: followers are right at once. */
  private _touch(): void {
    this._stale = true;
    if (this._followers.size > 0) this._applyPose();
  }

  private _playFirst(): void {
    if (!this._state || !this._animation || this._directed) return;
    this._state.set(this._animation, this._loop);
    this._touch();
  }

  private _findFollowedBones(): void {
    for (const [name, { node }] of this._followers) {
      this._followers.set(name, { node, bone: this._pose!.data.findBone(name) });
    }
  }

  private _load(path: string): void {
    assets.load(path, 'skeleton', (_error, data) => {
      if (data && this.isValid && this._path === path) this.setData(data);
    });
  }
}
