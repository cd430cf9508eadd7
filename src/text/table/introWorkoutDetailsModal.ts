export const introWorkoutDetailsModal = {
  description: 'Description',
  playlistsTitle: 'Curated Playlists',
  playlistsBody:
    'We’ve carefully selected some songs to keep you going! Click below to select your music provider and listen.',
  playlistsBtn: 'Listen now',
};
