// The phones: the native host mounts the registered root view.
import './app/main';
