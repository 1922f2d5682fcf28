export const loadLoginScreen = () => import('../screens/LoginScreen');
