using Verdane.Desktop;

return Launcher.Run(args, Console.Error, GameLoop.Play);
