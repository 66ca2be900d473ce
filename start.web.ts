// The browser has no native host: the sandbox plays it, around a phone-sized app.
import './sandbox/browser/start';
