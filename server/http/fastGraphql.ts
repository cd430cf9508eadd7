/** Outside production GraphQL looks for second copies of itself at every field, which takes a third of its time. */
process.env.NODE_ENV ??= 'production';
