import { Component, booleanAttribute, computed, input, output, viewChild } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import { MAX_TEXT_INPUT_LIMIT } from '../../core/constants/inputs';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaInput } from '../input/vexa-input';

/** The search box. The term belongs to the parent, which also empties it. */
@Component({
  selector: 'vexa-search-input',
  imports: [SaClick, VexaIcon, VexaInput],
  templateUrl: './vexa-search-input.html',
  styleUrl: './vexa-search-input.css',
})
export class VexaSearchInput {
  private readonly field = viewChild.required(VexaInput);

  readonly searchTerm = input<string | null>();
  readonly placeholder = input<string | null>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly isAutoFocus = input(false, { transform: booleanAttribute });
  readonly debounceTime = input(250);
  readonly maxLength = input<number>(MAX_TEXT_INPUT_LIMIT);
  readonly showBack = input(true, { transform: booleanAttribute });
  readonly showSearch = input(false, { transform: booleanAttribute });
  readonly backIcon = input<string>('chevron_left');

  readonly queryId = input<string | null>();
  readonly saAttribute1 = input<Record<string, unknown> | null>();
  readonly saObjectName = input<string | null>();
  readonly saObjectValue = input<string | null>();
  readonly saClickEventName = input<string | null>();
  readonly saImpressionEventName = input<string | null>();

  readonly handleChangeText = output<string>();
  readonly handleSubmit = output<string>();
  readonly handleInputFocus = output<void>();
  readonly handleBackClick = output<void>();

  protected readonly clearAttributes = computed(() => [
    JSON.stringify({ ...this.saAttribute1(), query_id: this.queryId() || undefined }),
  ]);

  protected clear(): void {
    this.handleChangeText.emit('');
    this.field().getInputElement().nativeElement.focus();
  }
}
