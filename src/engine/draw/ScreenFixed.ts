import { Component } from '../scene/Component';

/** A node inside a camera's layer that stands still on the screen while the camera moves. */
export class ScreenFixed extends Component {}
