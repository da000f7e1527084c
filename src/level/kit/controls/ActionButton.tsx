import { color, Label, ScreenFixed, Sprite } from '@/engine';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { StaysInSight } from '../speech/StaysInSight';
import { ActionPad } from './ActionPad';

const ICONS: Record<string, string> = {
  take: '2d/ui/common/iconTake',
  kick: '2d/ui/common/iconKick',
};
const TEXT_EDGE = color('#b5501a');

interface ActionButtonProps {
  name?: string;
  /** "take", "kick", or the path of a square picture. */
  icon?: string;
  /** A word of two or three characters under the icon. */
  text?: string;
  replacesJump?: boolean;
  hidesOnTap?: boolean;
}

/**
 * A pad for what the hero can do just now, beside the jump pad. It is hidden until the level shows it:
 * `buttonHuDong = bind(ActionPad, this.onTouchButtonHuDong)`.
 */
export const ActionButton = ({
  name = 'CC_buttonHuDong',
  icon = 'take',
  text,
  ...manner
}: ActionButtonProps) => (
  <node name={name} width={128} height={140} zIndex={900} active={false}>
    <ScreenFixed />
    <ActionPad {...manner} />
    <LeavesAtWin />
    <StaysInSight />
    <node name="face">
      <node>
        <Sprite path="2d/ui/common/padAction" />
      </node>
      <node name="icon" y={text ? 13 : 0} width={64} height={64} scale={text ? 0.8 : 1}>
        <Sprite path={ICONS[icon] ?? icon} sizeMode="custom" />
      </node>
      {!!text && (
        <node y={-25} width={80} height={32}>
          <Label
            text={text}
            fontSize={25}
            overflow="shrink"
            outlineWidth={2}
            outlineColor={TEXT_EDGE}
          />
        </node>
      )}
    </node>
  </node>
);
