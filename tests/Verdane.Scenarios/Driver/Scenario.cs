using System.Diagnostics;
using System.Text.Json;
using Verdane.Relay;

namespace Verdane.Scenarios;

/// <summary>
/// Plays the real game by script, each game in a process of its own. Playing again starts from the data folders that the last games left.
/// With VERDANE_SCREENSHOTS set to a folder, the games open windows and save their screenshots there; with VERDANE_SOUNDS, their tapes.
/// </summary>
public sealed class Scenario(GameSetup? setup = null) : IDisposable
{
    internal const string StopRelayTopic = "stop-relay";
    internal const string RestartRelayTopic = "restart-relay";

    private readonly string folder = Directory.CreateTempSubdirectory("verdane-scenario").FullName;

    public GameSetup Setup { get; set; } = setup ?? new GameSetup();

    public static Task Run(params Script[] players) => Run(new GameSetup(), players);

    public static async Task Run(GameSetup setup, params Script[] players)
    {
        using var scenario = new Scenario(setup);
        await scenario.Play(players);
    }

    public string DataFolder(int peer = 0) => DataFolder(folder, peer);

    /// <summary>One player plays on a virtual clock; several play side by side in real time.</summary>
    public async Task Play(params Script[] players)
    {
        using var abort = new CancellationTokenSource(TimeSpan.FromSeconds(Setup.Patience));

        // Only other players need to know soon that a game hangs.
        var relayPatience = players.Length > 1 ? new RelayOptions().Timeout : TimeSpan.FromMinutes(1);
        var relay = RelayServer.TryStart(new RelayOptions { Port = 0, LoopbackOnly = true, Timeout = relayPatience })!;
        var isRealTime = Setup.RealTime || players.Length > 1;
        var port = relay.LocalAddress.Port;
        var games = Task.WhenAll(players.Select((script, peer) =>
            RunGame(
                new GameOrder(SetupOf(peer), GameOrder.TokenOf(script), folder, peer, players.Length, isRealTime, port),
                abort)));

        using (relay)
        {
            while (Setup.HasRelay && !games.IsCompleted && !File.Exists(NotePath(folder, StopRelayTopic)))
                await Task.Delay(50);
        }

        while (!games.IsCompleted && Note(RestartRelayTopic) is null)
            await Task.Delay(50);

        using var restarted = games.IsCompleted ? null : RelayServer.TryStart(new RelayOptions { Port = port, LoopbackOnly = true });
        var failures = (await games).OfType<string>().ToList();
        Assert.True(failures.Count == 0, string.Join("\n\n", failures));
    }

    /// <summary>What a game has told under this topic, or null.</summary>
    public string? Note(string topic) => File.Exists(NotePath(folder, topic)) ? File.ReadAllText(NotePath(folder, topic)) : null;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    internal static string DataFolder(string folder, int peer) => Path.Combine(folder, $"player{peer}");

    internal static string RelaunchTopic(int peer) => $"relaunch-{peer}";

    internal static string NotePath(string folder, string topic) => Path.Combine(folder, "notes", topic);

    private GameSetup SetupOf(int peer) => peer == 0 ? Setup : Setup.Guests ?? Setup;

    /// <summary>Returns what went wrong, or null. One game's failure ends the others, which may be waiting for it.</summary>
    private static async Task<string?> RunGame(GameOrder order, CancellationTokenSource abort)
    {
        string[] arguments = [typeof(Scenario).Assembly.Location, JsonSerializer.Serialize(order)];
        var start = order.Setup.HasSmallStack && OperatingSystem.IsLinux()
            ? new ProcessStartInfo("sh", ["-c", "ulimit -s 1536 && exec dotnet \"$@\"", "sh", .. arguments])
            : new ProcessStartInfo("dotnet", arguments);
        start.RedirectStandardError = true;

        // Profiling itself takes the runtime a sixth of a short game, which ends before that pays. Benchmarks open windows.
        if (!order.Setup.Windowed)
            start.Environment["DOTNET_TieredPGO"] = "0";

        // A window's speakers would take turns with the tape at the one mix.
        if (!string.IsNullOrEmpty(Environment.GetEnvironmentVariable("VERDANE_SOUNDS")))
            start.Environment["SDL_AUDIO_DRIVER"] = "none";
        using var process = Process.Start(start)!;
        var complaints = process.StandardError.ReadToEndAsync();
        await using (abort.Token.Register(process.Kill))
            await process.WaitForExitAsync();
        if (process.ExitCode == 0)
            return null;

        var relaunch = NotePath(order.Folder, RelaunchTopic(order.Peer));
        if (File.Exists(relaunch) && !abort.IsCancellationRequested)
        {
            File.Delete(relaunch);
            return await RunGame(order, abort);
        }

        var outcome = abort.IsCancellationRequested ? "was stopped" : "failed";
        await abort.CancelAsync();
        return $"Player {order.Peer} of {order.PlayerCount} {outcome}: {await complaints}";
    }
}
