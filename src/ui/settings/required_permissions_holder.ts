import { StateHolder } from "../../core/state/state_holder";
import { devicePermissions, type Permission } from "../../platform/permissions/device_permissions";

/** A page that asks for permissions. Its state is what is granted of them. */
export class RequiredPermissionsHolder extends StateHolder<ReadonlySet<Permission>> {
  readonly #required: readonly Permission[];
  readonly #device: typeof devicePermissions;
  readonly #stopListening: () => void;
  #recheck: ReturnType<typeof setTimeout> | undefined;
  #mayLeave = false;

  constructor(required: readonly Permission[], device = devicePermissions) {
    super(new Set());
    this.#required = required;
    this.#device = device;
    this.#stopListening = device.onChange(() => {
      // The device takes a moment to tell what was just changed in its settings.
      this.#recheck = setTimeout(() => void this.refresh(), 500);
    });
  }

  get hasAutoStartSetting(): boolean {
    return this.#device.hasAutoStartSetting;
  }

  async open(): Promise<void> {
    if (!(await this.#device.isGranted("scheduleExactAlarm"))) {
      await this.#device.request("scheduleExactAlarm");
    }
    await this.refresh();
  }

  async refresh(): Promise<void> {
    const answers = await Promise.all(this.#required.map((permission) => this.#device.isGranted(permission)));
    this.emit(new Set(this.#required.filter((_, place) => answers[place])));
  }

  /** False when the user or the device has refused. */
  async request(permission: Permission): Promise<boolean> {
    const isGranted = await this.#device.request(permission);
    await this.refresh();
    return isGranted;
  }

  openAutoStartSetting(): Promise<void> {
    return this.#device.openAutoStartSetting();
  }

  canBeGranted(permission: Permission): boolean {
    return this.#device.canBeGranted(permission);
  }

  get needsHomeScreen(): boolean {
    return this.#device.needsHomeScreen;
  }

  isBlocked(permission: Permission): boolean {
    return this.#device.isBlocked(permission);
  }

  /** Whether all is granted that can be. */
  get isComplete(): boolean {
    return this.#required.every((permission) => this.state.has(permission) || !this.canBeGranted(permission));
  }

  /** Whether the page may close without a question. */
  async mayLeave(): Promise<boolean> {
    await this.refresh();
    return this.#mayLeave || this.isComplete;
  }

  /** The user was asked and stays: the next time he may leave at once. */
  toggleMayLeave(): void {
    this.#mayLeave = !this.#mayLeave;
  }

  override close(): void {
    clearTimeout(this.#recheck);
    this.#stopListening();
    super.close();
  }
}
