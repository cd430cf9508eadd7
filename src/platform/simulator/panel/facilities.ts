/** Everything that the panel steers. The app itself loads some of it late, or on a few screens only. */
import '../../bluetooth';
import '../../cast';
import '../../clock';
import '../../device';
import '../../flags';
import '../../location';
import '../../network';
import '../../notifications';
import '../../permissions';
import '../../power';
import '../../runStatus';
import '../../speech';
import '../../supportChat';
import '../../system';
import '../../trackingConsent';
import '../../watch';
