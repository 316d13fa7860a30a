/** A class, also one whose constructor is private. */
interface ServiceType<T> {
  readonly prototype: T;
  readonly name: string;
}

/** The app's services by their class. A lazy service is built when it is first asked for. */
class ServiceRegistry {
  readonly #instances = new Map<ServiceType<unknown>, unknown>();
  readonly #factories = new Map<ServiceType<unknown>, () => unknown>();

  get<T>(type: ServiceType<T>): T {
    const instance = this.#instances.get(type);
    if (instance !== undefined) return instance as T;
    const factory = this.#factories.get(type);
    if (!factory) throw new Error(`No service is registered for ${type.name}`);
    const made = factory();
    this.#instances.set(type, made);
    return made as T;
  }

  has(type: ServiceType<unknown>): boolean {
    return this.#instances.has(type) || this.#factories.has(type);
  }

  /** Keeps a service that is already there, so that a second start changes nothing. */
  registerInstanceIfAbsent<T>(type: ServiceType<T>, instance: T): T {
    if (!this.has(type)) this.#instances.set(type, instance);
    return this.get(type);
  }

  registerLazyIfAbsent<T>(type: ServiceType<T>, factory: () => T): void {
    if (!this.has(type)) this.#factories.set(type, factory);
  }

  /** For tests, which give each case services of its own. */
  clear(): void {
    this.#instances.clear();
    this.#factories.clear();
  }
}

/** The one global handle on the app's services. */
export const serviceRegistry = new ServiceRegistry();
