/*
 * Gathers the descriptors of the feature modules behind one shared handler, which merges their
 * reducers, finds modules by id and turns a named event into a dispatched Redux action. Loading it
 * also registers the portal's drawer as the side menu.
 */
import type { ModuleDescriptor } from '@common/moduleDescriptor';
import { provideSideMenu } from '@common/navigation/sideMenu';
import { generalModuleDescriptor as general } from '@general/descriptor';
import { maritimeModule as maritime } from '@maritime/descriptor';
import { portalModuleDescriptor as portal } from '@portal/descriptor';
import { userProfileModuleDescriptor as user } from '@profile/descriptor';
import type { UnknownAction } from '@reduxjs/toolkit';
import { vehicleModuleDescriptor as vehicle } from '@vehicle/descriptor';

type ModuleAction = {
  moduleId: string;
  eventName: string;
  payload?: unknown;
  dispatch: (action: UnknownAction) => unknown;
};

/** The five feature modules, and what start-up needs of them. */
export class ModuleHandler {
  private readonly modulesTress = { maritime, portal, user, general, vehicle };
  private readonly modules: ModuleDescriptor[] = [maritime, portal, user, general, vehicle];
  /**
   * The reducers are merged by key, and a later module would replace an earlier one's under the
   * same key, so keys must differ between modules.
   */
  private readonly reducers = {
    ...maritime.reducer,
    ...portal.reducer,
    ...user.reducer,
    ...general.reducer,
    ...vehicle.reducer,
  };
  private readonly sagas = [...vehicle.sagas];

  getReducers = () => this.reducers;
  getModulesTress = () => this.modulesTress;
  getAllModules = () => this.modules;
  getSagas = () => this.sagas;
  getModule = (id: string) => this.modules.find((module) => module.id === id);

  /**
   * An unknown module id is ignored silently, while a known module without that event writes to
   * the log. Neither throws, so a caller isn't told that nothing was dispatched.
   */
  sendAction = ({ moduleId, eventName, payload, dispatch }: ModuleAction) => {
    const module = this.getModule(moduleId);
    if (!module) return;
    const action = module.actions?.[eventName];
    if (action) dispatch(action(payload));
    else console.log('MISSING MODULE');
  };
}

export const moduleHandler = new ModuleHandler();

// Passed as a function, so the drawer component is looked up when the menu asks for it.
provideSideMenu(() => portal.DrawerCustom);
