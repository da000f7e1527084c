import { color, Sprite } from '@/engine';
import { BeforeAndAfter, Painting, Part, spanOf, Word } from '@/stages/paintings/kit/Painting';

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
            <Part picture="2d/map4005/visitorBored" x={96} y={-20}>
              <Word says={'看了三小时，\n就看出个白'} />
            </Part>
            <Part picture="2d/map4005/visitorGlad" x={96} y={-20} active={false}>
              <Word says={'太美了！\n……哪边是上？'} />
            </Part>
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
      // under all that lies on them or stands between their legs
      {
        at: [275, 560, 420, 230],
        says: '一身黑桃，\n不会打牌',
        more: [
          [130, 740, 70, 160],
          [325, 740, 70, 160],
          [445, 740, 70, 160],
        ],
      }, // the bull
      {
        at: [924, 612, 440, 190],
        says: '我身上的字，\n洗不掉了',
        more: [
          [862, 468, 170, 150],
          [745, 760, 80, 140],
          [962, 770, 66, 150],
          [1118, 770, 66, 140],
        ],
      }, // the horse
      { at: [485, 520, 44, 560], says: '我是梯子，\n不通向艺术' },
      { at: [1129, 222, 34, 76], says: '都有灯了，\n我们不加班', more: [[1282, 222, 34, 76]] }, // candles
      { at: [331, 888, 84, 56], says: '我没跑调，\n我是伴奏', more: [[466, 890, 40, 50]] }, // notes
      // the upper edge
      {
        at: [60, 155, 84, 110],
        says: '地基歪了，\n风格没歪',
        more: [
          [195, 75, 80, 100],
          [283, 131, 90, 130],
        ],
      }, // a house
      { at: [375, 56, 64, 64], says: '颜料涨价，\n只画一圈' }, // the moon
      { at: [620, 66, 40, 48], says: '没灯丝，\n我只是圆', more: [[1109, 103, 40, 48]] }, // lamps
      { at: [690, 126, 40, 48], says: '灯？\n我是乒乓球' },
      {
        at: [1146, 168, 36, 44],
        says: '五个角，\n一个都不亮',
        more: [
          [560, 110, 38, 46],
          [1215, 149, 38, 46],
          [1294, 96, 38, 46],
        ],
      },
      { at: [1250, 58, 40, 48], says: '看我多圆！\n里面是空的' },
      { name: 'lamp', at: [900, 110, 180, 110], says: '我看着呢，别乱点' }, // the eye in the lamp
      {
        at: [1432, 130, 90, 120],
        says: '站直！\n……算了',
        more: [
          [1356, 125, 76, 110],
          [1543, 136, 80, 110],
        ],
      }, // a house
      // the bull and the horse
      {
        at: [315, 330, 220, 230],
        says: '没见过正脸和侧脸\n长在一起？',
        more: [
          [170, 195, 100, 130],
          [395, 190, 70, 80],
        ],
      },
      {
        name: 'horse',
        at: [790, 320, 200, 110],
        says: '我这牙，是画歪的',
        more: [[705, 365, 130, 120]],
      },
      {
        at: [250, 566, 44, 46],
        says: '我是黑桃，\n没心没肺',
        more: [
          [329, 590, 46, 46],
          [432, 596, 44, 44],
        ],
      },
      { at: [366, 552, 40, 44], says: '我倒过来\n才是心', more: [[379, 625, 42, 44]] },
      { at: [220, 746, 76, 90], says: '牛肚子底下，\n不淋雨' },
      { at: [884, 806, 66, 88], says: '躲马腿后面，\n最安全' },
      { at: [1040, 812, 62, 82], says: '他学我发型' },
      {
        at: [938, 594, 50, 40],
        says: '旧新闻，\n三千年前的',
        more: [
          [770, 640, 54, 44],
          [840, 630, 62, 50],
          [893, 555, 50, 40],
          [1075, 579, 46, 40],
          [1099, 930, 58, 50],
          [1421, 1038, 56, 48],
          [1470, 1051, 54, 46],
          [1760, 900, 54, 46],
          [992, 642, 50, 46],
          [1098, 655, 50, 46],
        ],
      }, // a sheet of paper
      // birds of paper
      {
        at: [556, 250, 74, 62],
        says: '折的，\n不会咕咕叫',
        more: [
          [640, 204, 70, 46],
          [522, 347, 60, 54],
          [540, 300, 36, 44],
          [626, 342, 48, 44],
        ],
      },
      {
        at: [690, 226, 54, 40],
        says: '鸽子？\n我是作业纸',
        more: [
          [601, 443, 74, 56],
          [688, 485, 70, 56],
        ],
      },
      {
        at: [1026, 298, 72, 62],
        says: '折一折，\n就能飞',
        more: [
          [1099, 326, 70, 54],
          [1059, 397, 70, 62],
        ],
      },
      // in her window, and the pictures beside it
      { at: [1453, 309, 100, 120], says: '停电了，我来照亮' },
      { at: [1690, 296, 190, 66], says: '我们不是火，\n是发型' }, // flames
      { at: [1640, 410, 80, 100], says: '自画像，\n没照镜子' },
      { at: [1746, 420, 84, 100], says: '我是梨，\n大概吧' },
      { at: [1252, 440, 96, 104], says: '圆和三角\n正在吵架' },
      { at: [1500, 500, 104, 110], says: '别人看画，\n我看人' }, // an eye in a triangle
      { at: [1690, 560, 140, 84], says: '谁的眼睛\n掉这儿了？' },
      // on the floor
      { at: [568, 566, 84, 110], says: '再推高点！' }, // a child on a swing
      { at: [1185, 640, 90, 90], says: '我在跳舞，\n不是摔倒' },
      { at: [1360, 612, 84, 40], says: '我只下他一个' }, // the cloud above the umbrella
      { at: [1485, 716, 70, 130], says: '伞嘛，\n有布的朝上' }, // her umbrella is held the right way
      { at: [1660, 742, 116, 144], says: '谁把我画这么大？' },
      { at: [60, 808, 72, 96], says: '左脸右脸，\n都是正脸' },
      {
        at: [250, 852, 52, 60],
        says: '我白天晚上\n一起过',
        more: [
          [40, 906, 52, 56],
          [1220, 856, 48, 58],
        ],
      }, // a jug, half of it in the dark
      { at: [520, 802, 72, 90], says: '奶茶……\n分我一口？' },
      { at: [615, 806, 62, 90], says: '不给！\n一口都不给！' }, // she holds the tea
      { at: [590, 892, 54, 76], says: '妈妈，\n他们在抢什么？' }, // a child
      { at: [960, 900, 68, 84], says: '耶！\n……耶什么来着？' },
      { at: [1530, 865, 54, 76], says: '我两只眼睛\n在吵架' },
      { at: [1750, 993, 76, 100], says: '啊——\n嘴合不上了' },
      { at: [628, 990, 46, 90], says: '玫瑰？\n我是郁金香', more: [[486, 1012, 46, 100]] },
      { at: [780, 992, 46, 90], says: '别数花瓣，\n就五片' },
      { at: [1130, 1022, 120, 96], says: '我本来\n是一整幅' }, // what is left of a picture
      { at: [1010, 1000, 76, 100], says: '谁把我的画\n剪碎了……' },
      { at: [768, 862, 84, 84], says: '咯？\n三角形也能下蛋' }, // a hen
      { at: [834, 900, 56, 60], says: '妈妈说我\n棱角分明' }, // a smaller one
      { at: [1285, 814, 74, 70], says: '咯！\n下了个方的' },
      { at: [1400, 830, 56, 74], says: '闭着眼看，\n更好看' },
      { at: [1445, 942, 90, 80], says: '我没倒，\n是画挂歪了' }, // he lies on his side
      { at: [1330, 1038, 38, 38], says: '我是一块砖，\n哪里缺画哪里搬' },
    ]}
    actors={
      <>
        <Part
          name="lid"
          picture="2d/map4005/lid"
          {...spanOf([900, 112, 280, 120])}
          active={false}
        />
        <node name="night" active={false}>
          <node width={1800} height={1080} color={color('#171a33')} opacity={246}>
            <Sprite path="2d/ui/common/singleColor" />
          </node>
          <Part picture="2d/map4005/eyesInTheDark" {...spanOf([650, 260, 900, 520])} />
        </node>
      </>
    }
  />
);
