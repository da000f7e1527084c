import { ViewBase } from './ViewBase';

/** A view that fills the screen: the director shows one at a time. */
export class SceneBase<Context extends object = object> extends ViewBase<Context> {}
