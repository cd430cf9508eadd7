import { render, screen } from '@testing-library/react';

import { PlanOptionsCard } from './PlanOptionsCard';

test('an option is called by the words that it shows', () => {
  render(<PlanOptionsCard onPressPlanEdit={() => {}} />);
  const button = screen.getByRole('button', { name: /^Manage\sPlan$/ });
  expect(button.textContent).toMatch(/^Manage\sPlan$/);
});
