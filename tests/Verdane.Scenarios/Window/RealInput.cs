using System.Diagnostics;

namespace Verdane.Scenarios;

/// <summary>Keys and clicks for whatever windows the display shows.</summary>
internal static class RealInput
{
    /// <summary>Has xdotool do this, and gives what it prints.</summary>
    public static string Send(string commands)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", commands) { RedirectStandardOutput = true })!;
        if (!tool.WaitForExit(TimeSpan.FromSeconds(20)))
            tool.Kill();

        Assert.True(tool.HasExited && tool.ExitCode == 0, $"xdotool {commands} failed.");
        return tool.StandardOutput.ReadToEnd();
    }
}
