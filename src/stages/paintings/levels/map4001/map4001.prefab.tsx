import { Figure } from '@/level/kit';
import { BeforeAndAfter, Painting, Part, Word } from '@/stages/paintings/kit/Painting';

export const map4001 = (
  <Painting
    name="map4001"
    title="市集"
    frame="Silk"
    things={[
      // a kite in the willow
      {
        at: [1052, 190, 68, 68],
        says: '挂树上三天了，\n谁来救救我',
        parts: <BeforeAndAfter picture="2d/map4001/kite" />,
      },
      { at: [830, 154, 64, 64], says: '想开窗？\n先算算多少钱' }, // an abacus for a window
      { at: [1627, 280, 40, 64], says: '我脸不红，\n我是灯笼红' }, // red paper lantern
      { at: [459, 914, 42, 56], says: '我是鼓！\n不是桶！' }, // long drum
      { at: [630, 802, 64, 64], says: '别人吃我，\n他拿我当轮子' }, // a moon cake for a wheel
      { at: [579, 294, 40, 56], says: '别打开，\n是情书' }, // scroll
      { at: [832, 974, 60, 56], says: '新款帽子，\n冬天还冒热气' }, // a teacup for a hat
      { at: [1236, 968, 40, 72], says: '嘘，\n我在冒充竹笋' }, // pine decoration
    ]}
    riddles={[
      // a durian among the melons
      { text: '找到很扎实的食物', at: [81, 660, 52, 64], says: '又扎手，又实在！' },
      // the furball in a vat
      { text: '找到躲猫猫的毛球怪', at: [636, 582, 76, 74], says: '哎呀！\n换你躲，我来找' },
      // a driver with his eyes on his phone
      { text: '不注意驾驶安全的Quibbet', at: [640, 728, 120, 80], says: '发完这条\n就看路！' },
      // an ice lolly that costs a fortune
      { text: '意想不到的夏日刺客', at: [1476, 562, 64, 96], says: '刺杀目标：\n你的钱包' },
      // the stoutest of all
      { text: '找到苗条的反义词', at: [1070, 1010, 124, 96], says: '苗条？\n那是我小时候' },
      // a sheep that has left its flock
      {
        text: '离群的家伙',
        at: [1220, 148, 76, 70],
        says: '上来容易，\n下去……咩？',
        parts: <Part picture="2d/map4001/sheep" />,
      },
    ]}
    places={[
      // a wheel for the cart
      {
        at: [330, 770, 190, 130],
        wish: '少个轮子，走不了',
        thanks: '四平八稳！',
        parts: (
          <>
            <Part picture="2d/map4001/place9Before">
              <Part picture="2d/map4001/carterSad" x={134} y={-8}>
                <Word says={'推了一上午，\n一直在转圈'} />
              </Part>
            </Part>
            <Part picture="2d/map4001/place9After" active={false}>
              <Part picture="2d/map4001/carterGlad" x={134} y={-8}>
                <Word says={'终于能走直线了！'} />
              </Part>
            </Part>
          </>
        ),
      },
      // a carrot for the hungry horse
      {
        at: [1370, 770, 130, 110],
        wish: '饿得跑不动了……',
        thanks: '萝卜！别跑！',
        parts: <Figure who="horse" x={-22} y={-54} />,
      },
      // a cage for the empty hook
      {
        at: [1124, 540, 72, 90],
        wish: '第四只鸟说，\n它去买笼子了',
        thanks: '四只到齐，\n可以合唱了',
      },
      // water for the burning hay
      {
        at: [1690, 770, 110, 130],
        wish: '着火啦！水！水！',
        thanks: '呼……凉快',
        parts: <BeforeAndAfter picture="2d/map4001/place12" />,
      },
      // a seedling for the empty hole
      {
        at: [1560, 985, 72, 90],
        wish: '这个坑在等它的菜',
        thanks: '齐了！可以开会了',
        parts: <Part picture="2d/map4001/place13After" active={false} />,
      },
    ]}
    crowd={[
      38, 386, 94, 401, 348, 388, 449, 373, 519, 401, 582, 395, 639, 404, 770, 382, 949, 401, 1130,
      381, 1230, 401, 1300, 373, 1362, 404, 1690, 386, 1760, 401, 251, 656, 449, 660, 729, 669, 900,
      665, 1270, 662, 1499, 669, 60, 746, 170, 771, 960, 748, 1030, 780, 1130, 752, 1210, 780, 1777,
      786, 701, 904, 789, 904, 1110, 904, 1371, 906, 370, 1022, 450, 1025, 690, 1012, 831, 1016,
    ]}
    extras={[
      // what stands and lies about
      {
        at: [320, 200, 180, 110],
        says: '我没垂头丧气，\n我是垂柳',
        more: [
          [1036, 200, 190, 110],
          [1418, 215, 170, 100],
          [987, 523, 130, 90],
        ],
      }, // a willow
      {
        at: [126, 155, 100, 44],
        says: '我是窗户，\n敲门请找门',
        more: [
          [769, 155, 44, 44],
          [891, 155, 44, 44],
          [1583, 155, 166, 44],
        ],
      },
      { at: [1235, 892, 150, 100], says: '风一吹，\n我就鞠躬' }, // bamboo
      { at: [91, 276, 110, 70], says: '有三坛是空的，\n你猜哪三坛' },
      { at: [511, 298, 68, 40], says: '翻我可以，\n别折角' }, // books
      { at: [553, 294, 14, 56], says: '卷着呢，\n还没写字', more: [[615, 294, 34, 56]] }, // rolls
      { at: [829, 296, 84, 44], says: '面在等人，\n茶在等面' },
      { at: [688, 348, 80, 60], says: '我是酒桶，\n不是凳子' },
      {
        at: [428, 584, 112, 34],
        says: '再看我，\n我也不会眨眼',
        more: [
          [397, 532, 34, 40],
          [480, 532, 30, 40],
        ],
      }, // fish
      { at: [731, 560, 52, 110], says: '闻闻免费' }, // steaming baskets
      { at: [1626, 582, 128, 50], says: '今早还在地里\n做梦呢' }, // vegetables
      { at: [1574, 650, 80, 52], says: '别靠着我，\n我腰软' }, // sacks
      { at: [1768, 653, 48, 46], says: '空箱子，\n空欢喜' },
      { at: [867, 924, 112, 70], says: '菜齐了，\n请客的没来', more: [[926, 1020, 136, 66]] },
      { at: [570, 890, 120, 36], says: '接住！接住！\n接住！' }, // what is juggled
      { at: [1614, 962, 290, 140], says: '报数！\n……谁没来？' }, // cabbages
      // the shopkeepers, each with his wares
      { at: [189, 276, 70, 90], says: '陈年老酒，\n十年前忘了卖' },
      { at: [440, 276, 70, 90], says: '看三页了，\n到底买不买？' },
      { at: [748, 280, 70, 90], says: '面要趁热，\n筷子都等急了' },
      { at: [909, 276, 70, 90], says: '茶是好茶，\n就是烫嘴' },
      { at: [1313, 276, 70, 90], says: '这味药治馋，\n巨苦' },
      { at: [1719, 276, 70, 90], says: '白天八折，\n晚上才亮' },
      { at: [881, 575, 70, 90], says: '包子刚出笼！\n脸都蒸圆了' },
      { at: [1728, 575, 70, 90], says: '白菜水灵，\n比我水灵' },
      // in the sky and on the roofs
      { at: [300, 50, 90, 70], says: '找风筝？\n我是燕子' },
      { at: [900, 46, 84, 60], says: '我也是燕子，\n真的' },
      { at: [1500, 50, 84, 60], says: '线那头的人呢？' },
      { at: [1065, 66, 150, 76], says: '正在飞，\n稍后回复' }, // cranes
      { at: [1742, 46, 50, 50], says: '盖章：此画为真' },
      // along the shops
      { at: [210, 398, 124, 84], says: '左一颗，右一颗，\n少一颗就摔' }, // he carries cabbages
      { at: [868, 400, 110, 80], says: '胡萝卜！\n你别老往前跑！' }, // a donkey
      { at: [985, 376, 60, 64], says: '不买糖，\n我就不走' }, // a child with a balloon
      { at: [1448, 398, 70, 84], says: '他说他减肥了' }, // he carries the sedan chair
      { at: [1530, 385, 90, 110], says: '抬稳点，我晕轿' }, // he sits in it
      { at: [1612, 398, 70, 84], says: '前面的，他骗人' }, // he carries it, too
      {
        at: [1555, 275, 104, 76],
        says: '糖葫芦？\n我们是灯笼',
        more: [
          [1667, 275, 40, 76],
          [12, 249, 28, 42],
          [248, 249, 28, 42],
          [387, 249, 28, 42],
          [670, 249, 60, 42],
          [973, 249, 28, 42],
          [1097, 249, 28, 42],
          [1363, 249, 28, 42],
          [1467, 249, 28, 42],
          [1773, 249, 28, 42],
        ],
      },
      { at: [500, 252, 90, 50], says: '挂起来的，\n都没人念完', more: [[598, 250, 72, 32]] }, // scrolls
      { at: [1195, 276, 160, 76], says: '抽屉里是药，\n想尝尝？' },
      // the stalls
      {
        at: [88, 572, 116, 80],
        says: '我只是圆，\n不算扎实',
        more: [
          [36, 664, 32, 42],
          [143, 666, 70, 44],
        ],
      }, // melons
      { at: [190, 568, 80, 80], says: '保熟！\n不熟我自己吃' }, // their seller
      { at: [328, 565, 84, 90], says: '鱼是今早钓的，\n章鱼是自己走来的' }, // a fishmonger
      { at: [440, 528, 48, 60], says: '早知道不走来了' }, // the octopus
      { at: [557, 583, 78, 106], says: '这缸没有怪物，\n只有茄子' },
      { at: [604, 650, 100, 84], says: '没人！\n真的没人！' }, // a vat with a lid
      { at: [1200, 524, 110, 84], says: '包吃包住，\n就是不包出门', more: [[1075, 528, 26, 60]] }, // birds in cages
      { at: [1369, 566, 148, 70], says: '三个丸子一串，\n吃了还想骗一串' }, // skewers
      { at: [1188, 622, 96, 94], says: '我的鸟还没地方住！' }, // he points at the empty hook
      { at: [810, 586, 100, 72], says: '月饼？\n它改行跑运输了' }, // cookies
      // on the road
      { at: [776, 790, 104, 96], says: '他看手机，\n我看路' }, // the driver's ox
      { at: [872, 778, 76, 100], says: '看路！看路啊！' }, // he jumps out of its way
      { at: [1082, 826, 56, 52], says: '汪！是我在遛他' }, // a dog
      { at: [1590, 778, 84, 96], says: '水！谁有水？' }, // beside the fire
      // the lower edge
      {
        name: 'flock',
        at: [150, 984, 280, 120],
        says: '咩，它说\n上面风景好',
        parts: <Part name="next" picture="2d/map4001/sheep" x={78} y={45} />,
      },
      {
        name: 'shepherd',
        at: [334, 919, 76, 90],
        says: '数羊数到一半，\n少了一只！',
        parts: <Part name="glad" picture="2d/map4001/shepherdGlad" x={2} y={3} active={false} />,
      },
      { at: [568, 964, 84, 110], says: '别跟我说话！\n会掉的！' }, // a juggler
      {
        at: [412, 930, 48, 50],
        says: '我是桶，\n敲了会漏',
        more: [
          [504, 938, 48, 56],
          [478, 961, 34, 38],
        ],
      },
      { at: [446, 958, 30, 32], says: '敲我不响，\n我装的是米' }, // a sack
      { at: [400, 970, 52, 40], says: '小心！\n我是醋坛子' },
      {
        at: [1150, 984, 44, 50],
        says: '我们是竹笋，\n真的',
        more: [
          [1322, 946, 46, 52],
          [1198, 986, 36, 42],
          [1275, 984, 38, 42],
        ],
      },
      { at: [950, 908, 84, 104], says: '本官微服私访，\n别看帽子' },
      { at: [1330, 1032, 170, 50], says: '嘎，我们一只都没少' }, // ducks
      { at: [1500, 840, 84, 96], says: '十五个坑，\n十四棵菜……' }, // a gardener
    ]}
  />
);
