import { beforeEach, expect, test, vi } from 'vitest';
import { Node, setHost, TestHost } from '@/engine';
import { PoolManager } from '..';

let host: TestHost;
let thrownAway: string[];
let pools: PoolManager;

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  thrownAway = [];
  pools = new PoolManager({
    node: {
      creator: (key) => (key === 'none' ? null : new Node(key)),
      destroyer: (node) => thrownAway.push((node as Node).name),
      maxCount: 2,
    },
  });
});

const take = (key?: string, ready?: () => void) => pools.get('node', key, ready) as Node;

test('hands out again what came back, the longest idle first', () => {
  const [a, b, c] = [take('x'), take('x'), take('x')];
  for (const node of [a, b, c]) pools.put(node);
  expect(c.isValid).toBe(false);
  expect(take('y')).not.toBe(a);
  const ready = vi.fn();
  expect(take('x', ready)).toBe(a);
  expect(ready).toHaveBeenCalledOnce();
  pools.clean('node', 'x');
  expect(thrownAway).toEqual(['x', 'x']);
  expect(b.isValid).toBe(false);
  expect(host.complaints).toEqual([]);
});

test('misuse is told and does no harm', () => {
  const node = take();
  pools.put(node);
  pools.put(node);
  new Node().addChild(node);
  expect(take()).not.toBe(node);
  const gone = take();
  gone.destroy();
  pools.put(gone);
  pools.put(null);
  expect(take('none')).toBeNull();
  expect(pools.get('nowhere')).toBeNull();
  expect(host.complaints).toEqual([
    'PoolManager.put obj is already in pool!',
    '[warn] PoolManager.get, node already has a parent!',
    'PoolManager.put obj not valid.',
    'PoolManager.put node is nil!',
    'PoolManager.get config not found! poolId = nowhere',
  ]);
});
