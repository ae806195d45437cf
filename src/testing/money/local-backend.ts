export interface Answer {
  statusCode: number;
  json(): never;
}

interface Server {
  inject(request: object): Promise<Answer>;
}

export interface PlacedOrder {
  orderId: number;
  skuId: number;
  quantity: number;
  paid: number;
  deliveryDate: string;
  timeSlot: string;
  placedAt: number;
  isCancelled?: boolean;
}

/** What the backend knows of a customer, as its control road shows it. */
export interface KnownCustomer {
  customer: { id: number; walletBalance: number };
  code?: string;
  placedOrders: { orders: PlacedOrder[] };
  payments: { orders: { id: string; amount: number; status: string }[] };
}

/** The local backend without a network. */
export class LocalBackend {
  private constructor(private readonly server: Server) {}

  static async start(): Promise<LocalBackend> {
    // The backend has type settings of its own: a plain import would be checked by the app's.
    const path = `${process.cwd()}/backend/server.ts`;
    const { createServer } = await import(/* @vite-ignore */ path);
    return new LocalBackend(await createServer({ tell: () => undefined }));
  }

  send(
    method: string,
    url: string,
    payload?: unknown,
    headers: Record<string, string> = {},
  ): Promise<Answer> {
    return this.server.inject({
      method,
      url,
      headers: { ...(payload !== undefined && { 'content-type': 'application/json' }), ...headers },
      ...(payload !== undefined && { payload: JSON.stringify(payload) }),
    });
  }

  async control<T>(method: string, path: string, payload?: unknown): Promise<T> {
    const answer = await this.send(method, `/control/${path}`, payload);
    if (answer.statusCode !== 200) throw new Error(`${method} ${path}: ${answer.statusCode}`);
    return answer.json();
  }

  customer(phone: string): Promise<KnownCustomer> {
    return this.control('GET', `customers/${phone}`);
  }

  changeSku(id: number, change: object): Promise<unknown> {
    return this.control('PATCH', `skus/${id}`, change);
  }
}
