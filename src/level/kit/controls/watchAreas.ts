import type { Collider, Node } from '@/engine';
import { ComponentBase } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import type { ActionPad } from './ActionPad';

/** What the hero can do in an `Area`. Of several rules for one area the first whose `when` holds counts. */
export interface AreaRule {
  at: Node;
  /** Asked when he comes in: what he carries, what has become of the thing. */
  when?: () => unknown;
  /** At a tap on the button. A rule without it shows no button. */
  act?: () => void;
  /** Another button than the usual one. */
  button?: ActionPad;
  /** On the button. */
  word?: string;
  enter?: () => void;
  leave?: () => void;
}

/** Knows in which area the hero stands, and offers what he can do there. Switched off, it hears nothing. */
export class AreaWatch extends ComponentBase {
  button: ActionPad = null!;
  rules: AreaRule[] = [];
  /**
   * For areas that lie over each other or walk about: he is in the newest of them in which he can do something. The
   * rules are asked all the time, and nothing is offered while a script has the stage.
   */
  overlapping = false;

  private _current: Node | null = null;
  private _rule: AreaRule | null = null;
  /** All that he stands in, the newest first. */
  private _around: Node[] = [];

  /** The area that he entered last; none once he has left any. */
  get current(): Node | null {
    return this._current;
  }

  override onLoad(): void {
    super.onLoad();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this._onEnter,
      [GameMsgStrs[GameMsgIds.map2]]: this._onLeave,
    });
    for (const button of this._buttons) button.registerOnTouchCallback(() => this._act());
  }

  override update(): void {
    if (this.overlapping && this._newest() !== this._rule) this.refresh();
  }

  private _newest(): AreaRule | null {
    if (levelOf(this.node).controls.isHeld) return null;
    for (const area of this._around) {
      const rule = this._ruleAt(area);
      if (rule?.act) return rule;
    }
    return null;
  }

  /** Asks the rules anew, as if he had just come in. Otherwise he has to go and come back for a second action. */
  refresh(): void {
    this._hideButtons();
    const rule = this.overlapping ? this._newest() : this._ruleAt(this._current);
    if (this.overlapping) this._current = rule?.at ?? null;
    this._rule = rule ?? null;
    const button = rule?.button ?? this.button;
    if (rule?.word) button.setText(rule.word);
    if (rule?.act) button.show();
    rule?.enter?.();
  }

  private _ruleAt(area: Node | null): AreaRule | undefined {
    return this.rules.find(({ at, when }) => at === area && (!when || when()));
  }

  private _onEnter(touched?: { selfCollider?: Collider }): void {
    const area = this._areaOf(touched?.selfCollider);
    if (!area) return;
    this._end();
    this._current = area;
    this._around.unshift(area);
    this.refresh();
  }

  private _onLeave(touched?: { selfCollider?: Collider }): void {
    const area = this._areaOf(touched?.selfCollider);
    if (!area) return;
    this._around = this._around.filter((other) => other !== area);
    this._end();
    if (this.overlapping) this.refresh();
  }

  private _end(): void {
    const rule = this._rule;
    this._current = this._rule = null;
    this._hideButtons();
    rule?.leave?.();
  }

  private _act(): void {
    this._hideButtons();
    this._rule?.act?.();
  }

  /** Other triggers of the level may send the same messages. */
  private _areaOf(collider?: Collider): Node | undefined {
    return this.enabled ? this.rules.find(({ at }) => at === collider?.node)?.at : undefined;
  }

  private get _buttons(): Set<ActionPad> {
    return new Set([this.button, ...this.rules.map(({ button }) => button ?? this.button)]);
  }

  private _hideButtons(): void {
    for (const button of this._buttons) button.hide();
  }
}

/** Shows the button in areas where the hero can do something, and does that at a tap. Bind it without a handler. */
export const watchAreas = (
  level: Node,
  button: ActionPad,
  rules: AreaRule[],
  { overlapping = false } = {},
): AreaWatch => level.addComponent(AreaWatch, { button, rules, overlapping });
