import { beforeEach, expect, test } from 'vitest';
import { app, setHost, TestHost } from '@/engine';
import { FSMObject, FSMViewBase } from '..';

let steps: string[];

beforeEach(() => {
  setHost(new TestHost());
  app.reset();
  steps = [];
});

const step = (name: string) => () => void steps.push(name);

test('a change waits for the next update; only the last wish counts', () => {
  const machine = new FSMObject();
  const update = (): string[] => {
    steps = [];
    machine.update(0.1);
    return steps;
  };
  machine.registerState('walk', step('walk in'), step('walk'), step('walk out'));
  machine.registerState('jump', () => machine.setNextState('walk'), step('jump'));
  machine.setNextState('jump');
  machine.setNextState('walk');
  expect(update()).toEqual(['walk in', 'walk']);
  machine.setNextState('walk');
  expect(update()).toEqual(['walk']);
  machine.setNextState('jump');
  expect(update()).toEqual(['walk out', 'jump']);
  expect(machine.getState()).toBe('jump');
  expect(update()).toEqual(['walk in', 'walk']);
  machine.setNextState('nowhere');
  expect(update()).toEqual(['walk out']);
  machine.destroy();
  expect(machine.getState()).toBe(-1);
});

test('a view runs the states that are named after its operations', () => {
  class vTrafficLight extends FSMViewBase {
    override onLoad() {
      super.onLoad();
      this.registerState('red', 'stop', null, 'missing');
      this.setNextState('red');
    }
    stop() {
      steps.push(`stop ${this.name}`);
    }
  }
  const light = new vTrafficLight();
  light.name = 'light';
  app.scene.addChild(light);
  app.tick(1 / 60);
  app.tick(1 / 60);
  expect(steps).toEqual(['stop light']);
  light.destroy();
  expect(light.getState()).toBe(-1);
});
