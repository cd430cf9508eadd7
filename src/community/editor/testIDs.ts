export const createContentTestIDs = {
  titleInput: 'title-input',
  contentInput: 'content-input',
  compactInput: 'comment-field',
  submitPostBtn: 'submit-post-button',
  submitCommentBtn: 'submit-comment-button',
};

export const postInputTestIDs = { spaceSelector: 'space-selector', spaceOptionItem: 'space-option-item' };
