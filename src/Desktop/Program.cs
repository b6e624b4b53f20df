using Marigold.Desktop;

using var window = new PlayWindow(new GameLoop());
window.Run();
