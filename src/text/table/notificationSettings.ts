export const notificationSettings = {
  modal: {
    title: 'Get notified',
    body: 'Turn on notifications to get the most out of your plan.',
  },
  emails: {
    title: 'Email Marketing',
    bodyNew: "Don't miss out on app launches, offers, new partners and much more!",
  },
  support: {
    title: 'Support',
    body: 'Any messages from our customer support team',
  },
  community: {
    title: 'Community',
    body: 'See when someone interacts with your community posts',
  },
  workoutReminders: {
    title: 'Reminders',
    body: 'Timely reminders for scheduled workouts and your plan milestones',
  },
  activities: {
    title: 'New Activity logged',
  },
  whatsNew: {
    title: "What's new at Kelvo",
    body: 'Offers, upcoming events, articles (the fun stuff)',
  },
};
