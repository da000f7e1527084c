import { Picture } from '@/level/kit';
import { BeforeAndAfter, Painting } from '@/stages/paintings/kit/Painting';
import { Blackout } from './map4005.aside';

export const map4005 = (
  <Painting
    name="map4005"
    title="格尔尼卡"
    frame="Gold"
    things={[
      { at: [1178, 114, 48, 66], says: '只有我有灯丝' }, // light bulb
      { at: [580, 318, 44, 52], says: '和平！\n……和面包' }, // dove
      { at: [1126, 1003, 60, 62], says: '这幅画\n是我剪的' }, // scissors
      { at: [712, 988, 56, 100], says: '没颜色，\n照样香' }, // rose
      { at: [1206, 226, 64, 64], says: '都有灯了，\n还要我加班' }, // candle
      { at: [411, 554, 48, 44], says: '我碎了，\n有胶水吗？' }, // broken heart
      { at: [1046, 625, 54, 52], says: '头条：\n马身上长报纸' }, // newspaper
      { at: [408, 876, 64, 64], says: '跑调了！\n快追！' }, // musical notes
    ]}
    riddles={[
      // an umbrella held upside down in the rain
      { text: '找到错误的使用示范', at: [1360, 700, 100, 150], says: '这伞怎么\n越撑越湿？' },
      // bubble tea
      { text: '什么比男朋友还甜', at: [676, 814, 60, 80], says: '全糖，\n还不用回消息' },
      // a cat, of sorts
      { text: '找到抽象的猫猫', at: [1376, 500, 96, 116], says: '喵，\n请抽象地摸我' },
      // in love with his own looks
      { text: '找到最臭美的家伙', at: [1620, 980, 130, 116], says: '镜子啊镜子，\n你真有眼光' },
      // a busker
      { text: '找到街头艺术家', at: [380, 980, 110, 130], says: '下一首：\n没人给钱' },
      // one who drills into the tip of a horn
      { text: '钻一下牛角尖', at: [472, 112, 130, 90], says: '谁说钻不通？\n我偏要钻' },
    ]}
    places={[
      // a flower for the empty vase
      {
        at: [560, 990, 76, 116],
        wish: '我是花瓶，\n不是摆设',
        thanks: '现在我是\n有花的花瓶',
        parts: <BeforeAndAfter picture="2d/map4005/place9" />,
      },
      // a plaster for the bump
      {
        at: [1250, 990, 96, 120],
        wish: '头上起了个包……',
        thanks: '不疼了！\n还挺好看',
        parts: <BeforeAndAfter picture="2d/map4005/place10" />,
      },
      // colours for the blank canvas
      {
        at: [130, 980, 96, 140],
        wish: '空白，也是一种艺术？',
        thanks: '别摸，\n我还没干',
        parts: (
          <>
            <BeforeAndAfter picture="2d/map4005/place11" />
            <Picture path="2d/map4005/visitorBored" x={96} y={-20} />
            <Picture path="2d/map4005/visitorGlad" x={96} y={-20} active={false} />
          </>
        ),
      },
      // the sun for the dark window
      {
        at: [1660, 130, 120, 132],
        wish: '天怎么还不亮？',
        thanks: '早！\n闹钟坏了',
        parts: <BeforeAndAfter picture="2d/map4005/place12" />,
      },
      // a bottle for the crying baby
      {
        at: [900, 1000, 104, 116],
        wish: '哇——奶瓶！',
        thanks: '咕嘟咕嘟……\n嗝',
        parts: <BeforeAndAfter picture="2d/map4005/place13" />,
      },
    ]}
    extras={[
      { at: [275, 560, 420, 230], says: '一身黑桃，\n不会打牌' }, // the bull
      { name: 'lamp', at: [900, 110, 180, 110], says: '我看着呢，别乱点' },
      { name: 'horse', at: [790, 320, 200, 110], says: '我这牙，是画歪的' },
      { at: [690, 126, 40, 48], says: '灯？\n我是乒乓球' },
      { at: [690, 226, 54, 40], says: '鸽子？\n我是作业纸' },
      { at: [1640, 410, 80, 100], says: '自画像，\n没照镜子' },
      { at: [1185, 640, 90, 90], says: '我在跳舞，\n不是摔倒' },
      { at: [1485, 716, 70, 130], says: '伞嘛，\n有布的朝上' },
      { at: [520, 802, 72, 90], says: '奶茶……\n分我一口？' },
      { at: [615, 806, 62, 90], says: '不给！\n一口都不给！' }, // she holds the tea
      { at: [1010, 1000, 76, 100], says: '谁把我的画\n剪碎了……' },
      { at: [1285, 814, 74, 70], says: '咯！\n下了个方的' }, // a hen
      { at: [1445, 942, 90, 80], says: '我没倒，\n是画挂歪了' }, // he lies on his side
    ]}
    actors={<Blackout />}
  />
);
