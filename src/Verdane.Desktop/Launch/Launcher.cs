/*
 * Wraps the command line and the game in two layers of error handling. The outer one turns a
 * StartupException into its message and CannotStart. The inner one, entered only once the options
 * are parsed, holds the data folder and the log while the game plays, and turns other exceptions
 * into a logged crash.
 */
using System.CommandLine;
using Verdane.Game.Foundation;
using Verdane.Protocol;

namespace Verdane.Desktop;

/// <summary>Turns a command line into a run of the game, and whatever goes wrong into one sentence and an exit code.</summary>
internal static class Launcher
{
    public const int Crashed = 1;
    public const int CannotStart = 2;

    /// <param name="tell">Receives a sentence for the player.</param>
    /// <param name="start">The option that only developers have.</param>
    public static int Run(string[] args, Action<string> tell, Action<LaunchOptions> play, Option<SceneName>? start = null)
    {
        try
        {
            return CommandLine.Run(args, options => RunLogged(options, tell, play), start);
        }
        catch (StartupException failure)
        {
            tell(failure.Message);
            return CannotStart;
        }
    }

    private static int RunLogged(LaunchOptions options, Action<string> tell, Action<LaunchOptions> play)
    {
        if (SystemLibrary.OpenSsl.Complaint is { } complaint)
            throw new StartupException(complaint);

        // The claim comes first, because the log and the tidying both touch files that another
        // copy could be using. Disposal runs in reverse, so the log closes before the folder is
        // released.
        using var claim = DataFolder.Claim(options.DataFolder);
        using var log = DataFolder.OpenLog(options.DataFolder);
        DataFolder.TidyUp(options.DataFolder);
        AppDomain.CurrentDomain.UnhandledException += ReportOtherThread;
        try
        {
            play(options);
            return 0;
        }
        catch (Exception crash) when (crash is not StartupException)
        {
            Report(crash);
            return Crashed;
        }
        finally
        {
            // Unsubscribed before the log is disposed of, since the handler writes to it.
            AppDomain.CurrentDomain.UnhandledException -= ReportOtherThread;
        }

        void ReportOtherThread(object sender, UnhandledExceptionEventArgs unhandled) => Report((Exception)unhandled.ExceptionObject);

        void Report(Exception crash)
        {
            Log.Exception(crash);
            tell($"Verdane has crashed; what happened is written in {log.FilePath}");
        }
    }
}
