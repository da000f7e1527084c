import { registerViews } from '@/framework';

/**
 * The classes of all views outside the levels in one piece. Once it has loaded, any of them can be made within
 * a call. Their prefabs and pictures still come when they are needed.
 */
export const views = import.meta.glob(
  ['../{portal,shell,level,meta}/**/v[A-Z]*.ts', '!../**/*.*.ts'],
  {
    eager: true,
  },
);

registerViews(views);
