import { Label, Skeleton, Sprite } from '@/engine';
import { Lively } from '@/level/kit';
import { Dressed } from '@/player/outfit/Dressed';
import { KitAds } from '@/portal/myJs';
import { Card, INK, RoundButton, TextButton } from '@/shell/kit/pieces';

export const vInstallShortCutComfirmDialog = (
  <node name="vInstallShortCutComfirmDialog">
    <KitAds />
    <Card title="添加到桌面" width={600} height={360}>
      <node x={-190} y={-90} scale={1.5}>
        <Skeleton path="skeleton/quibbet" animation="idle_dianzan01" />
        <Dressed />
      </node>
      <node x={-72} y={-30} scale={1.2}>
        <Sprite path="2d/ui/hub/addToDesk" />
        <Lively bob={4} period={1.6} />
      </node>
      <node x={110} y={46} width={350} height={130} color={INK}>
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
