import { getHost } from '@/engine';
import { Tools } from '@/framework';

/** What a level allows. */
interface JumpRules {
  bJumpOne: boolean;
  jumpSpacing: number;
  jumpMaxCount: number;
  bLaden: boolean;
}

/** Knows how often the hero has jumped since he landed, and whether he may again. */
export class Jumps {
  /** 0 on the ground. */
  count = 0;
  /** Epoch seconds of the last one; 0 after a landing. */
  lastTime = 0;

  constructor(private readonly _rules: JumpRules) {}

  get mayJump(): boolean {
    const { bJumpOne, jumpSpacing, jumpMaxCount, bLaden } = this._rules;
    if (bLaden) return false;
    if (bJumpOne) return this.count === 0;
    if (this.count >= jumpMaxCount) return false;
    const passed = Tools.timeSince(this.lastTime);
    log('jump passTime: ', passed);
    log('jumpSpacing: ', jumpSpacing);
    return passed >= jumpSpacing;
  }

  /** He is in the air by a jump of his own; one that a level has spent is none. */
  get bJumping(): boolean {
    return this.count > 0 && this.lastTime > 0;
  }

  begin(): void {
    this.lastTime = Tools.time();
    this.count++;
    log('跳', this.count);
  }

  spend(): void {
    this.count = 1;
  }

  land(): void {
    this.count = 0;
    this.lastTime = 0;
  }
}

const log = (...parts: unknown[]) => getHost().log('log', ...parts);
