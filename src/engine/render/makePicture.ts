/*
 * Decides which components have a picture and builds the matching one. The list of classes serves
 * both the run-time check and the `Pictured` type, so a component that passes `isPictured` can go
 * straight to `makePicture`.
 */
import { Graphics } from '../draw/Graphics';
import { Label } from '../draw/Label';
import { ParticleSystem } from '../draw/ParticleSystem';
import { Skeleton } from '../draw/Skeleton';
import { Sprite } from '../draw/Sprite';
import type { Component } from '../scene/Component';
import { GraphicsPicture } from './GraphicsPicture';
import { LabelPicture } from './LabelPicture';
import { ParticlePicture } from './ParticlePicture';
import type { Picture } from './Picture';
import { SkeletonPicture } from './SkeletonPicture';
import { SpritePicture } from './SpritePicture';
import type { Stage } from './Stage';

const KINDS = [Sprite, Label, Graphics, Skeleton, ParticleSystem] as const;

export type Pictured = InstanceType<(typeof KINDS)[number]>;

/** Whether a component shows something of its own. */
export function isPictured(component: Component): component is Pictured {
  // `instanceof` lets subclasses of the listed classes count too.
  for (const kind of KINDS) if (component instanceof kind) return true;
  return false;
}

/** @param resized called when the picture's stretch has changed */
export function makePicture(component: Pictured, stage: Stage, resized: () => void): Picture {
  // Only sprites and labels get `resized`. The last line takes whatever is left, so a class added
  // to `KINDS` needs its own branch before it.
  if (component instanceof Sprite) return new SpritePicture(component, stage, resized);
  if (component instanceof Label) return new LabelPicture(component, stage, resized);
  if (component instanceof Graphics) return new GraphicsPicture(component, stage);
  if (component instanceof Skeleton) return new SkeletonPicture(component, stage);
  return new ParticlePicture(component, stage);
}
