import { createListenerMiddleware } from '@reduxjs/toolkit';

/** It listens to nothing until somebody dispatches `addListener`. */
export const customMiddleware = createListenerMiddleware().middleware;
