import '../theme/fonts.css';

const root = document.getElementById('root');
if (root) root.textContent = 'Menus';
