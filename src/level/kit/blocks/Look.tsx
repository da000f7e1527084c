/*
 * Draws one named picture from the common folder, visible only while `shown` is true.
 */
import { Picture } from '../things/Picture';

export const SIZE = 64;

export const Look = ({
  name,
  picture,
  shown,
}: {
  name: string;
  picture: string;
  shown: boolean;
}) => <Picture name={name} path={`2d/game/common/${picture}`} active={shown} />;
