export const imageUpload = {
  gallery: 'Choose from gallery',
  camera: 'Take photo',
  error: 'Error uploading image',
};
