/*
 * Installs the development kit, then has the launcher run the game loop.
 */
using Verdane.Desktop;
using Verdane.Development;

DevelopmentKit.Install(new DevelopmentSetup());
return Launcher.Run(args, FailureNotice.Show, GameLoop.Play, DevelopmentStarts.Option);
