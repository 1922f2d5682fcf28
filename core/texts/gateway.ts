export const gatewayTexts = {};
