/** Two values of the launch, for code that runs outside the store or before it is filled. */
export class GlobalVariableService {
  private static instance?: GlobalVariableService;
  private isTurnOnFP = false;
  private appLanguage = 'en';

  static getInstance() {
    GlobalVariableService.instance ??= new GlobalVariableService();
    return GlobalVariableService.instance;
  }

  /** Whether the front page is on, and with it the first route. */
  getIsTurnOnFP() {
    return this.isTurnOnFP;
  }
  setIsTurnOnFP(value: boolean) {
    this.isTurnOnFP = value;
  }

  getAppLanguage() {
    return this.appLanguage;
  }
  setAppLanguage(value: string) {
    this.appLanguage = value;
  }
}

export const globalVariableService = GlobalVariableService.getInstance();
