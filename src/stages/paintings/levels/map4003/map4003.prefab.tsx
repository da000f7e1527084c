import { BeforeAndAfter, Painting, Part } from '@/stages/paintings/kit/Painting';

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
      { text: '找到站的最高的Quibbet', at: [416, 92, 76, 80], says: '我上来干嘛来着？' },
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
            <Part picture="2d/map4003/place11Wish" />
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
            <Part name="dry" picture="2d/map4003/place12Dry" active={false} />
            <Part name="cloud" picture="2d/map4003/cloud" y={35} active={false} />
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
    crowd={[
      39, 357, 99, 350, 246, 345, 320, 347, 351, 431, 431, 373, 500, 328, 639, 255, 706, 244, 791,
      225, 1221, 276, 1288, 328, 1359, 369, 1777, 492, 50, 964,
    ]}
    extras={[
      // what lies and hangs about
      { at: [130, 264, 70, 40], says: '咱俩打赌，\n谁先凉' }, // tea and noodles
      { at: [1296, 234, 120, 60], says: '许愿：\n隔壁的愿望别成真' }, // cards in the other willow
      {
        at: [639, 409, 32, 44],
        says: '挂在桥底下，\n给鱼照路',
        more: [
          [769, 369, 32, 44],
          [1030, 369, 32, 44],
          [1158, 409, 32, 44],
        ],
      }, // lanterns
      { at: [310, 518, 96, 84], says: '货到了，\n船走了' },
      { at: [1583, 560, 92, 68], says: '别拆，\n还没付钱' },
      { at: [1472, 581, 104, 60], says: '我们上岸以后，\n就没动过' }, // rocks
      { at: [1630, 402, 110, 50], says: '别使劲扇，\n画会着凉' }, // fans
      { at: [710, 556, 124, 130], says: '没风，\n我先当墙' }, // a sail
      { at: [810, 662, 160, 76], says: '里面是什么？\n船长也忘了' },
      {
        at: [896, 402, 84, 58],
        says: '船舱满了，\n装的全是瞌睡',
        more: [
          [1169, 575, 84, 62],
          [521, 670, 126, 64],
          [1430, 752, 90, 62],
        ],
      },
      { at: [198, 828, 54, 50], says: '他是天鹅，\n我是大鹅' },
      { at: [1192, 930, 34, 40], says: '轻点敲！\n我也要面子' }, // the drum
      {
        at: [1677, 887, 34, 34],
        says: '我是荷叶，\n不是锅盖',
        more: [
          [1502, 881, 90, 36],
          [1764, 925, 72, 34],
          [1450, 958, 90, 38],
          [1640, 949, 40, 32],
          [1402, 1032, 84, 38],
          [1497, 1050, 84, 32],
          [1570, 1009, 36, 34],
          [1309, 1046, 70, 34],
        ],
      },
      { at: [44, 858, 88, 100], says: '风往哪边，\n我往哪边' }, // reeds
      {
        at: [2, 214, 28, 42],
        says: '店红不红，\n就看我了',
        more: [
          [218, 214, 28, 42],
          [267, 204, 28, 42],
          [473, 204, 28, 42],
          [1337, 200, 28, 42],
          [1543, 200, 28, 42],
          [1582, 214, 28, 42],
          [1798, 214, 28, 42],
        ],
      }, // lanterns at the shops
      // shopkeepers and boatmen
      { at: [60, 238, 70, 90], says: '一碗面一壶茶，\n慢用' },
      { at: [420, 234, 70, 90], says: '尝一口？\n一口三文钱' },
      { at: [1704, 238, 70, 90], says: '饺子就剩一个，\n我舍不得卖' },
      { at: [1729, 396, 70, 90], says: '买扇子，\n送你西北风' },
      { at: [1090, 572, 70, 90], says: '他钓鱼，我划船，\n不公平' },
      { at: [90, 671, 70, 90], says: '网是空的，\n肚子也是' },
      { at: [690, 665, 70, 90], says: '货没晕船，\n我晕了' },
      { at: [930, 656, 70, 90], says: '左边我划，\n右边也是我' },
      { at: [1729, 739, 70, 90], says: '划了半天，\n还在画里' },
      // on the roof
      { at: [328, 90, 80, 60], says: '晒了三天，\n没人来收' }, // laundry
      // in the sky
      { at: [518, 70, 56, 56], says: '我是飞得高，\n不算站' }, // a sky lantern
      { at: [1330, 60, 56, 56], says: '越飞越高，\n越高越冷', more: [[1400, 30, 28, 34]] },
      { at: [1032, 55, 92, 56], says: '论高我第一，\n可惜没站着', more: [[1098, 22, 60, 36]] }, // a crane
      { at: [1438, 66, 90, 56], says: '你们飞反了吧？' },
      { at: [1522, 52, 50, 50], says: '盖章：桥很稳' },
      // the shores
      { at: [345, 250, 100, 50], says: '不是酒，是醋' },
      {
        at: [500, 242, 92, 64],
        says: '许愿：\n作业自己写完',
        more: [
          [560, 250, 20, 60],
          [619, 232, 20, 56],
        ],
      }, // cards in the willow
      { at: [66, 510, 84, 140], says: '看我头球！' },
      { at: [1640, 260, 36, 40], says: '饺子只剩一个，\n别说是我吃的' },
      // on the bridge
      { at: [565, 312, 64, 60], says: '本桥限行，\n羊除外' }, // a goat
      { at: [744, 228, 40, 44], says: '抓紧我！\n我会飞走的' }, // a balloon
      { at: [1010, 230, 68, 84], says: '我也很古代，\n就是不美' },
      { at: [1080, 240, 68, 90], says: '本官算帅哥' },
      { at: [1155, 264, 90, 64], says: '上桥容易下桥难' }, // a donkey
      // on the water
      { at: [970, 408, 64, 60], says: '过桥低头——\n哎哟！' }, // a boatman
      { at: [900, 525, 200, 44], says: '别急，我们在等红灯' }, // ducks in a row
      { at: [1254, 566, 84, 92], says: '嘘……鱼在听' }, // an angler
      { at: [1326, 606, 40, 44], says: '其实是我\n钓到了他' }, // the fish at his hook
      { at: [193, 688, 70, 64], says: '鱼我抓，饭你吃？' }, // a cormorant
      { at: [420, 654, 70, 88], says: '我指哪儿，\n船偏不去哪儿' }, // a captain
      { at: [290, 806, 130, 96], says: '请叫我天鹅，谢谢' },
      { at: [1020, 796, 44, 36], says: '水里不许乱点' }, // a fish
      {
        at: [622, 838, 44, 36],
        says: '咕噜咕噜……\n听懂了吗',
        more: [
          [823, 1043, 44, 36],
          [1040, 1043, 44, 36],
        ],
      }, // another
      // the dragon boat
      { at: [760, 912, 80, 92], says: '一二！一二！' },
      { at: [850, 912, 80, 92], says: '谁在打呼噜？' },
      { at: [1030, 912, 80, 92], says: '我划两份，\n工钱一份' },
      { at: [1120, 912, 80, 92], says: '别看我，\n我很努力的' },
      { at: [1250, 908, 80, 90], says: '咚咚咚！\n这也睡得着？' }, // the drummer
      { at: [1350, 894, 110, 90], says: '嗷！\n……其实我是木头的' }, // its head
      // among the water lilies
      {
        at: [1478, 946, 44, 32],
        says: '我们是花苞，\n不是眼睛',
        more: [
          [1553, 901, 42, 32],
          [1704, 874, 42, 32],
          [1409, 1007, 42, 32],
          [1653, 1032, 42, 32],
          [1781, 1041, 42, 32],
        ],
      },
      {
        at: [1580, 952, 52, 36],
        says: '乌龟？\n我是它的备用壳',
        more: [
          [1639, 876, 50, 34],
          [1350, 980, 50, 34],
          [1419, 1057, 50, 34],
          [1715, 1052, 50, 34],
        ],
      },
      {
        at: [1600, 1030, 44, 44],
        says: '请勿采摘，\n请多夸奖',
        more: [
          [1419, 881, 44, 44],
          [1756, 881, 58, 44],
        ],
      }, // a flower
      // the lower edge
      {
        at: [478, 908, 42, 36],
        says: '空的，\n房东出门了',
        more: [
          [527, 932, 40, 34],
          [471, 942, 36, 30],
          [574, 946, 38, 34],
          [598, 1036, 40, 36],
        ],
      }, // a shell
      { at: [130, 1000, 72, 84], says: '喝口茶，\n再慢慢找' },
      { at: [330, 1005, 50, 96], says: '蜡烛……\n又忘带了' }, // beside the dark sky lantern
      { at: [470, 1005, 50, 96], says: '他年年都忘' },
    ]}
  />
);
