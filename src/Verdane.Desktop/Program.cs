/*
 * Attaches the console before the launcher can write to it.
 */
using Verdane.Desktop;

Terminal.Attach();
return Launcher.Run(args, FailureNotice.Show, GameLoop.Play);
