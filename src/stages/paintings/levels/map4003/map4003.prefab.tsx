import { Picture } from '@/level/kit';
import { BeforeAndAfter, Painting } from '@/stages/paintings/kit/Painting';
import { CloudMovesOn } from './map4003.aside';

export const map4003 = (
  <Painting
    name="map4003"
    title="桥"
    frame="Silk"
    things={[
      { at: [577, 984, 48, 42], says: '有珍珠，\n别告诉别人' }, // oyster
      { at: [440, 730, 64, 64], says: '我一松手，\n船就跑了' }, // anchor
      { at: [850, 880, 64, 64], says: '草帽卖完了，\n我来顶班' }, // a basket for a hat
      { at: [1500, 988, 64, 50], says: '别催，\n我已经在跑了' }, // turtle
      { at: [590, 228, 40, 64], says: '叮铃——\n风到付' }, // wind chime
      { at: [150, 870, 72, 72], says: '钓了半天，\n全是芦苇' }, // fishing pole
      { at: [1692, 968, 64, 64], says: '呱！\n看不见我！' }, // frog
      { at: [682, 896, 66, 66], says: '龙尾巴热不热，\n全看我扇不扇' }, // a folding fan for the dragon’s tail
    ]}
    riddles={[
      // a rower asleep at his oar
      { text: '找到工作时偷懒的Quibbet', at: [940, 910, 84, 100], says: '呼……\n我在梦里划呢' },
      // a beauty of old times
      { text: '找到古代美女', at: [900, 206, 90, 112], says: '古代没滤镜，\n天生的' },
      // he stands higher than all
      {
        name: 'forgetful',
        text: '找到站的最高的Quibbet',
        at: [416, 92, 76, 80],
        says: '我上来干嘛来着？',
      },
      // father, mother and child
      { text: '找到幸福的一家三口', at: [1590, 738, 160, 96], says: '一家三口，两张票！' },
      // a crab
      { text: '找到最横行霸道的家伙', at: [655, 1040, 54, 62], says: '让开！\n我不会直着走' },
      // a girl with two candy pigtails
      { text: '找到甜甜的双马尾', at: [226, 984, 104, 96], says: '糖做的，\n下雨天不出门' },
    ]}
    places={[
      // a ball for the player who has none
      { at: [190, 470, 110, 120], wish: '我的球呢？', thanks: '一个，两个，三个……' },
      // a hammer for the leaking boat
      {
        at: [1230, 770, 190, 110],
        wish: '船在喝水！\n快想办法！',
        thanks: '船喝饱了，\n不喝了',
        parts: <BeforeAndAfter picture="2d/map4003/place10" />,
      },
      // a fish for the hungry cat
      {
        at: [1704, 560, 110, 100],
        wish: '喵……\n我闻到鱼味了',
        thanks: '喵！再来一条？',
        parts: (
          <>
            <BeforeAndAfter picture="2d/map4003/place11" />
            <Picture path="2d/map4003/place11Wish" />
          </>
        ),
      },
      // an umbrella for the wet one
      {
        at: [1480, 408, 100, 170],
        wish: '全世界就我头上\n在下雨',
        thanks: '云，你输了',
        parts: (
          <>
            <BeforeAndAfter picture="2d/map4003/place12" />
            <Picture name="dry" path="2d/map4003/place12Dry" active={false} />
            <Picture name="cloud" path="2d/map4003/cloud" y={35} active={false} />
          </>
        ),
      },
      // a candle for the sky lantern
      {
        at: [400, 1010, 90, 96],
        wish: '灯不亮，飞不高',
        parts: <BeforeAndAfter picture="2d/map4003/place13" />,
      },
    ]}
    extras={[
      { at: [1032, 55, 92, 56], says: '论高我第一，\n可惜没站着' }, // a crane
      { at: [1296, 234, 120, 60], says: '许愿：\n隔壁的愿望别成真' }, // cards in the willow
      { at: [744, 228, 40, 44], says: '抓紧我！\n我会飞走的' }, // a balloon
      { at: [1010, 230, 68, 84], says: '我也很古代，\n就是不美' },
      { at: [1729, 396, 70, 90], says: '买扇子，\n送你西北风' },
      { at: [970, 408, 64, 60], says: '过桥低头——\n哎哟！' }, // a boatman
      { at: [900, 525, 200, 44], says: '别急，我们在等红灯' }, // ducks in a row
      { at: [1254, 566, 84, 92], says: '嘘……鱼在听' }, // an angler
      { at: [1326, 606, 40, 44], says: '其实是我\n钓到了他' }, // the fish at his hook
      { at: [290, 806, 130, 96], says: '请叫我天鹅，谢谢' },
      { at: [850, 912, 80, 92], says: '谁在打呼噜？' }, // he rows beside the sleeper
      { at: [1250, 908, 80, 90], says: '咚咚咚！\n这也睡得着？' }, // the drummer
      { at: [1350, 894, 110, 90], says: '嗷！\n……其实我是木头的' }, // the dragon's head
    ]}
    actors={<CloudMovesOn />}
  />
);
