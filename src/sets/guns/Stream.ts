import { Component, type Node } from '@/engine';

interface StreamRules {
  spawn: () => void;
  /** Seconds until the next one, by the seconds for which the stream has run. */
  gap: (age: number) => number;
}

/** Sends one monster after another. Switched off, its time stands still. */
export class Stream extends Component {
  rules: StreamRules = null!;

  private _bOpen = false;
  private _age = 0;
  private _due = 0;

  /** The first one comes at once. */
  open(): void {
    if (this._bOpen) return;
    this._bOpen = true;
    this._age = this._due = 0;
  }

  close(): void {
    this._bOpen = false;
  }

  override update(dt: number): void {
    if (!this._bOpen) return;
    if (this._age >= this._due) {
      this._due += this.rules.gap(this._age);
      this.rules.spawn();
    }
    this._age += dt;
  }
}

export const addStream = (level: Node, rules: StreamRules): Stream =>
  level.addComponent(Stream, { rules });
