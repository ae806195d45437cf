import { Pipe, type PipeTransform, inject } from '@angular/core';
import { CurrencyService } from '../../core/text/currency.service';

/** An amount of money as the customer reads it. */
@Pipe({ name: 'rupee' })
export class RupeePipe implements PipeTransform {
  private readonly currencyService = inject(CurrencyService);

  transform(amount: number | string | null | undefined, decimals?: number): string {
    return this.currencyService.toText(amount, decimals);
  }
}
