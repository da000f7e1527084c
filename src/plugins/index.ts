/** What runs before everything else, in this order. */
import './builtIns';
import './InitEngine';
