import { createListenerMiddleware } from '@reduxjs/toolkit';

/** Last in the store's chain. It listens to nothing until somebody dispatches `addListener`. */
export const customMiddleware = createListenerMiddleware().middleware;
