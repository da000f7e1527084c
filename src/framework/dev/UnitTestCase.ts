/*
 * Counts checks and logs a warning for each one that fails, without throwing, so a run goes on
 * past a failure. Both asserts compare and leave the counting and logging to one private method.
 */
import { getHost } from '@/engine';
import { format } from '../qv/format';

/** A small test that runs inside the game and counts what it finds. */
export class UnitTestCase {
  assertCount = 0;
  assertFaildCount = 0;

  /**
   * By default the name is that of the class being constructed, so a subclass Sum reports as
   * "Sum".
   */
  constructor(readonly name = new.target.name) {}

  prepare(): void {}
  run(): void {}
  cleanup(): void {}

  /** Whether what holds is logged, too. */
  isLogPassInfo(): boolean {
    return false;
  }

  /**
   * Compares by identity: two separate objects with equal contents fail.
   */
  assertEquals(description: string, actual: unknown, expected: unknown): void {
    this._judge(actual === expected, '==', description, actual, expected);
  }

  assertNotEquals(description: string, actual: unknown, expected: unknown): void {
    this._judge(actual !== expected, '!=', description, actual, expected);
  }

  private _judge(
    passed: boolean,
    sign: string,
    description: string,
    actual: unknown,
    expected: unknown,
  ): void {
    this.assertCount++;
    if (passed) {
      if (this.isLogPassInfo())
        getHost().log('log', format('%s: 断言通过: %s', this.name, description));
      return;
    }
    this.assertFaildCount++;
    const text = `%s: 断言异常：%s 期望${sign}[%s] 实际值：[%s]`;
    getHost().log('warn', format(text, this.name, description, expected, actual));
  }
}
