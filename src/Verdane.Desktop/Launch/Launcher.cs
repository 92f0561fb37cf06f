namespace Verdane.Desktop;

/// <summary>Turns a command line into a run of the game, and whatever goes wrong into one sentence and an exit code.</summary>
internal static class Launcher
{
    public const int Crashed = 1;
    public const int CannotStart = 2;

    public static int Run(string[] args, TextWriter errors, Action<LaunchOptions> play)
    {
        try
        {
            return CommandLine.Run(args, options => RunLogged(options, errors, play));
        }
        catch (StartupException failure)
        {
            errors.WriteLine(failure.Message);
            return CannotStart;
        }
    }

    private static int RunLogged(LaunchOptions options, TextWriter errors, Action<LaunchOptions> play)
    {
        using var claim = DataFolder.Claim(options.DataFolder);
        using var log = DataFolder.OpenLog(options.DataFolder);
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
            AppDomain.CurrentDomain.UnhandledException -= ReportOtherThread;
        }

        void ReportOtherThread(object sender, UnhandledExceptionEventArgs unhandled) => Report((Exception)unhandled.ExceptionObject);

        void Report(Exception crash)
        {
            Log.Exception(crash);
            errors.WriteLine($"Verdane has crashed; what happened is written in {log.FilePath}");
        }
    }
}
