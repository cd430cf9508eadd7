import type { UnitOfMeasurementV2 } from '@/api/enums';

export const editShoe = {
  editTitle: 'Edit Shoe',
  addTitle: 'Add Shoe',
  brand: 'Brand',
  model: 'Model',
  color: 'Color',
  name: 'Nickname',
  additionalDistance: 'Current Distance',
  distanceGoal: 'Distance Goal',
  goalAdvisory: (uom?: UnitOfMeasurementV2 | null) =>
    `We advice that you retire your running shoes between ${uom === 'KILOMETERS' ? '500 and 800km' : '300 and 500mi'}. This is about the time the cushioning inside your shoes wears out causing the stress on your joints to increase.`,
  submit: 'Save',
  errors: {
    brand: 'Brand must be provided and be at most 30 characters',
    model: 'Model must be at most 30 characters',
    color: 'Color must be at most 30 characters',
    name: 'Nickname must be provided and be at most 30 characters',
    currentDistance: 'Current distance must be between 0 and 10000',
  },
};
