export const VelkorsStoriesFeedTab = () => null;
