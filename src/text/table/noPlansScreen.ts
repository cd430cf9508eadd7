export const noPlansScreen = {
  greeting: (name?: string | null) => `Hey${name ? `, ${name}` : ''}!`,
  subtitle: 'Take your running to the next level',
  body: 'Get started by creating your first personalized training plan.',
  joinUs: 'Join thousands of Kelvos using plans now',
};
