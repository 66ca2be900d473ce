/*
 * Starts recording network requests as soon as it is loaded, except in production.
 */
import { startRecording } from '@common/platform/networkInspector';
import { isProd } from '@common/utils/application';

if (!isProd()) startRecording();
