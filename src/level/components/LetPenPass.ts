import { Component } from '@/engine';

/** Strokes can be drawn through its node's sensor, which would else stop the pen where the player sees nothing solid. */
export class LetPenPass extends Component {}
