import { getHost, type Node } from '@/engine';
import { stageTime } from '../stageTime';

/** What a level allows its hero. */
interface JumpRules {
  node: Node;
  bJumpOne: boolean;
  jumpSpacing: number;
  jumpMaxCount: number;
  bLaden: boolean;
}

/** Knows how often the hero has jumped since he landed, and whether he may again. */
export class Jumps {
  /** 0 on the ground. */
  count = 0;
  /** On the stage's clock, when he took off; 0 after a landing. */
  lastTime = 0;

  constructor(private readonly _rules: JumpRules) {}

  get mayJump(): boolean {
    const { node, bJumpOne, jumpSpacing, jumpMaxCount, bLaden } = this._rules;
    if (bLaden) return false;
    if (bJumpOne) return this.count === 0;
    if (this.count >= jumpMaxCount) return false;
    const passed = stageTime(node) - this.lastTime;
    log('jump passTime: ', passed);
    log('jumpSpacing: ', jumpSpacing);
    return passed >= jumpSpacing;
  }

  /** He is in the air by a jump of his own; one that a level has spent is none. */
  get bJumping(): boolean {
    return this.count > 0 && this.lastTime > 0;
  }

  begin(): void {
    this.lastTime = stageTime(this._rules.node);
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
