import { Component } from '../scene/Component';

const known = new Map<unknown, string[]>();

/**
 * The names of a component's properties: the public fields of a fresh one, and public accessor pairs.
 * What begins with an underscore is state and belongs to one component alone.
 */
function propertyNames(component: Component): string[] {
  const type = component.constructor as new () => Component;
  let names = known.get(type);
  if (!names) {
    names = [...ownFields(new type()), ...accessors(type.prototype)];
    known.set(type, names);
  }
  return names;
}

function ownFields(fresh: Component): string[] {
  return Object.keys(fresh).filter(
    (key) =>
      !key.startsWith('_') && key !== 'node' && typeof Reflect.get(fresh, key) !== 'function',
  );
}

function accessors(prototype: object): string[] {
  if (prototype === Component.prototype) return ['enabled'];
  const own = Object.entries(Object.getOwnPropertyDescriptors(prototype))
    .filter(([key, slot]) => slot.get && slot.set && !key.startsWith('_'))
    .map(([key]) => key);
  return [...accessors(Object.getPrototypeOf(prototype)), ...own];
}

export function copyProperties(from: Component, to: Component, twins: Map<unknown, unknown>): void {
  for (const name of propertyNames(from))
    Reflect.set(to, name, copyValue(Reflect.get(from, name), twins));
}

function copyValue(value: unknown, twins: Map<unknown, unknown>): unknown {
  if (Array.isArray(value)) return value.map((item) => copyValue(item, twins));
  return twins.get(value) ?? copyRecord(value);
}

/** Points, colours and the like belong to one component alone: it may change them in place. */
export function copyRecord(value: unknown): unknown {
  return value && Object.getPrototypeOf(value) === Object.prototype ? { ...value } : value;
}
