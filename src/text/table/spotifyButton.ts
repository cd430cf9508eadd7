export const spotifyButton = {
  playlist: 'PLAYLIST',
  listenOn: 'Listen on Spotify',
  playlistLink: 'Spotify playlist',
};
