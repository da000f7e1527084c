import { Component, NodeEvent } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { cutScene, isSpeaking, Speech, SpeechBubble, say } from '@/level/kit';
import type { DoorProps } from '@/level/kit/doors/DoorProps';
import { RunawayDoor } from './RunawayDoor';

const MOCKERY = '重复的把戏\n不可能的';
/** Pixels from its middle to where its words come from. */
const MOUTH = 16;

class Mocks extends Component {
  override start(): void {
    this.onScaleChanged();
    this.node.find('CC_nodeDoorSpine')!.on(NodeEvent.scaleChanged, this.onScaleChanged, this);
    registerTouchHandler(this.node, this.onTouchDoorEnd, this);
  }

  /** It speaks to the side to which it looks. */
  onScaleChanged(): void {
    const { scaleX } = this.node.find('CC_nodeDoorSpine')!;
    const voice = this.node.getComponentInChildren(Speech)!;
    voice.node.x = scaleX * MOUTH;
    voice.side = scaleX > 0 ? 'left' : 'right';
  }

  onTouchDoorEnd({ name }: EventTouchEx): void {
    const voice = this.node.find('CC_nodeBubble')!;
    if (name === 'began' && !isSpeaking(voice))
      cutScene(this.node, say(voice, MOCKERY, { passing: true }));
  }
}

/** A `RunawayDoor` that remembers the finger and laughs at it. */
export const MockingDoor = ({ children, ...at }: DoorProps) => (
  <RunawayDoor {...at}>
    <SpeechBubble x={0} y={146} cornered />
    <Mocks />
    {children}
  </RunawayDoor>
);
