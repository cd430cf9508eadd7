export const manageProfile = {
  title: 'Edit Profile',
  name: 'NAME',
  email: 'EMAIL',
};
