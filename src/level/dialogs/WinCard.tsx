import type { PrefabChild } from '@/engine';
import { RoundButton, TextButton } from '@/shell/kit/pieces';
import { ResultCard } from './ResultCard';

interface WinCardProps {
  name: string;
  /** What is seen in the card's window, 524 x 254. */
  picture: PrefabChild;
  /** One more for the row of buttons. */
  button?: PrefabChild;
  children?: PrefabChild;
}

/** The look of a `SucDialog`. */
export const WinCard = ({ name, picture, button, children }: WinCardProps) => (
  <node name={name}>
    <ResultCard
      end="won"
      title="胜利！"
      picture={picture}
      corner={<RoundButton name="CC_buttonClose" picture="btnClose" x={262} y={126} />}
      buttons={
        <>
          <TextButton name="CC_buttonHome" width={170} look="Blue" text="返回" />
          <TextButton name="CC_buttonGoOn" width={240} text="继续游戏" fontSize={34} />
          {button}
          <TextButton name="CC_buttonShare" width={190} look="Yellow" text="炫耀一下" />
        </>
      }
    >
      <node name="CC_nodeFollow" x={-350} y={60}>
        <RoundButton name="CC_buttonFollow" picture="btnPlus" />
      </node>
      <node name="CC_nodeBtnNative" x={390} y={60}>
        <TextButton name="CC_buttonNative" width={160} height={64} look="Blue" text="查看广告" />
      </node>
    </ResultCard>
    {children}
  </node>
);
