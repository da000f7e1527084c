import { Label, Skeleton, Sprite } from '@/engine';
import { Card, INK, RoundButton, TextButton } from '@/shell/kit/pieces';
import { Dressed } from '../outfit/Dressed';

export const vInstallShortCutComfirmDialog = (
  <node name="vInstallShortCutComfirmDialog">
    <Card width={600} height={360}>
      <node x={-190} y={-72} scale={1.5}>
        <Skeleton path="skeleton/quibbet" animation="idle_dianzan01" />
        <Dressed />
      </node>
      <node x={-76} y={-18}>
        <Sprite path="2d/ui/hub/addToDesk" />
      </node>
      <node x={120} y={56} width={330} height={190} color={INK}>
        <Label
          text={'喜欢Zanbury吗？添加到\n桌面，下次更容易找到我哦！'}
          fontSize={25}
          lineHeight={44}
          overflow="shrink"
        />
      </node>
      <TextButton name="CC_buttonOK" text="好的" x={120} y={-96} />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={284} y={162} />
    </Card>
  </node>
);
