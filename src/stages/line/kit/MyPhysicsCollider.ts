import { PolylineCollider } from '@/engine';

/** The body of a drawn stroke. */
export class MyPhysicsCollider extends PolylineCollider {}
