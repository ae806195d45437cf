import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { map } from 'rxjs';
import { CLOSE_ACCOUNT_PAGE_TEXTS } from '../close-account-texts';
import { CloseAccountFormLayout } from './close-account-form-layout';

const ISSUES: readonly string[] = CLOSE_ACCOUNT_PAGE_TEXTS.CLOSE_ACCOUNT_ISSUES;

@Component({
  selector: 'close-account-form-container',
  imports: [CloseAccountFormLayout],
  template: `<close-account-form-layout [issueSelected]="issue()" />`,
})
export class CloseAccountFormContainer {
  /** The list of reasons leads back here with another one, while this page has lived on. */
  protected readonly issue = toSignal(
    inject(ActivatedRoute).queryParamMap.pipe(
      map((params) => ISSUES.find((issue) => issue === params.get('issue'))),
    ),
  );
}
