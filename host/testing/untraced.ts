// React would trace each element for the developer tools
Reflect.deleteProperty(console, 'createTask');
