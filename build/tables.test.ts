/*
 * Merges the tables of the configuration folder and expects more than ten.
 */
import { expect, it } from 'vitest'
import { mergeTables } from './tables'
it('reads', () => { const t = mergeTables('resources/cfg'); expect(Object.keys(t).length).toBeGreaterThan(10); console.log(t.stage_db!.values[0], t.guide_db!.values) })
