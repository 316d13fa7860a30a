// Runs before the first picture, so that a dark app never flashes light. `ThemeController` keeps the value.
document.documentElement.dataset.look = localStorage.getItem("look") === "dark" ? "dark" : "light";
