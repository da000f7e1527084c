import { Component } from '@/engine';
import { bindHandlers } from './bindHandlers';
import type { MessageHandlers, MessageName, PayloadArgument } from './Messages';
import { MsgHandler } from './MsgHandler';

/** A component that speaks and hears on the bus while its node lives. */
export class ComponentBase extends Component {
  _msgHander = new MsgHandler();

  /** Overrides call this first and register their listeners then. */
  override onLoad(): void {
    this.startProcMsg();
  }

  override onDestroy(): void {
    this.stopProcMsg();
  }

  registerListeners<N extends string>(map: MessageHandlers<N>): void {
    this._msgHander.registerListeners(bindHandlers(map, this));
  }

  startProcMsg(): void {
    this._msgHander.startProcMsg();
  }

  stopProcMsg(): void {
    this._msgHander.stopProcMsg();
  }

  sendMsg<N extends MessageName>(name: N, ...payload: PayloadArgument<N>): void {
    this._msgHander.sendMsg(name, ...payload);
  }
}
