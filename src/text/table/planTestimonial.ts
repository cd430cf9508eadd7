export const planTestimonial = {};
