export const editPlanName = {
  title: 'Edit your plan name',
  nameErrorMessage: 'Please enter 1 or more characters',
  nameLengthErrorMessage: 'Plan name must be 30 characters or less',
  placeholder: 'Plan name',
  updateBtn: 'Update',
};
