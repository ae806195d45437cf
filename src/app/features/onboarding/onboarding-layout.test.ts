import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideStore } from '@ngrx/store';
import { expect, test, vi } from 'vitest';
import { SettingsService } from '../../core/config/settings.service';
import { RouterService } from '../../core/navigation/router.service';
import { Stories } from '../../shared/stories/stories';
import { OnboardingLayout } from './onboarding-layout';
import { OnboardingService } from './onboarding.service';

test('a story that ends while it is being closed leads back once', () => {
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  const handleBackButtonClick = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      { provide: RouterService, useValue: { handleBackButtonClick } },
      { provide: SettingsService, useValue: { getSettingsValue: () => ({}) } },
      { provide: OnboardingService, useValue: { getCloudinaryOverrideOptions: () => ({}) } },
    ],
  });
  const fixture = TestBed.createComponent(OnboardingLayout);
  fixture.detectChanges();
  fixture.debugElement.query(By.css('[aria-label=Close]')).nativeElement.click();
  fixture.debugElement.query(By.directive(Stories)).componentInstance.handleLastStoryEnd.emit();
  expect(handleBackButtonClick).toHaveBeenCalledTimes(1);
});
