export const spotifyButton = {};
