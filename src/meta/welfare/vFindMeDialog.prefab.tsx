import { type PrefabChild, Sprite } from '@/engine';
import { RoundButton } from '@/shell/kit/pieces';
import { RoundWindow } from '@/shell/kit/RoundWindow';

interface IconProps {
  index: number;
  x: number;
  y: number;
  size: number;
}

/** The game's own icon, which the channel provides. */
const Icon = ({ index, size, ...place }: IconProps) => (
  <node {...place} width={size} height={size}>
    <RoundWindow radius={size / 5} />
    <node name={`CC_spriteIcon${index}`} width={size} height={size}>
      <Sprite />
    </node>
  </node>
);

/** On the picture of a channel: what is typed, and what is found. */
const Found = ({ name, first }: { name: string; first: number }) => (
  <node name={name} active={false}>
    <Icon index={first} x={146} y={-99} size={30} />
    <Icon index={first + 1} x={0} y={5} size={124} />
  </node>
);

const Picture = ({ children }: { children: PrefabChild }) => (
  <node name="CC_nodeParent" width={480} height={270}>
    <node name="CC_spriteBg">
      <Sprite />
    </node>
    {children}
  </node>
);

export const vFindMeDialog = (
  <node name="vFindMeDialog">
    <node scale={1.4}>
      <Picture>
        <Found name="CC_nodeDouyin" first={1} />
        <Found name="CC_nodeToutiao" first={3} />
        <Found name="CC_nodeWeixin" first={5} />
        <Icon index={7} x={-200} y={96} size={50} />
      </Picture>
    </node>
    <RoundButton name="CC_buttonClose" picture="btnClose" x={330} y={182} />
  </node>
);
