// What the compiler lets us use (ES2023) and the oldest phones we serve (Chrome 70, Safari 13) don't have.
import 'core-js/modules/es.global-this';
import 'core-js/modules/es.array.at';
import 'core-js/modules/es.array.find-last';
import 'core-js/modules/es.array.find-last-index';
import 'core-js/modules/es.array.to-reversed';
import 'core-js/modules/es.array.to-sorted';
import 'core-js/modules/es.array.to-spliced';
import 'core-js/modules/es.array.with';
import 'core-js/modules/es.object.from-entries';
import 'core-js/modules/es.object.has-own';
import 'core-js/modules/es.promise.all-settled';
import 'core-js/modules/es.string.at-alternative';
import 'core-js/modules/es.string.match-all';
import 'core-js/modules/es.string.replace-all';
import 'core-js/modules/es.typed-array.at';
import 'core-js/modules/web.queue-microtask';
import 'core-js/stable/structured-clone';

// Safari knew it by another name until 14.1.
const Sound = window.AudioContext ?? Reflect.get(window, 'webkitAudioContext');
if (Sound) window.AudioContext = Sound;
