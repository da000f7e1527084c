import { Component } from '@/engine';

/** To come down on this node is no landing: it gives the hero no new jump. */
export class NoFoothold extends Component {}
