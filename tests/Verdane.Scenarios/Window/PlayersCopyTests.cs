/*
 * Plays the way into a room through separate processes. A scenario first makes a save in its data
 * folder and notes where the menu's button lies. Then a relay starts, the game is started on that
 * folder and pointed at the relay's port, and xdotool clicks the noted place. The test learns of
 * success from the relay's standard output, which is read line by line and in order: first the
 * port, later the word that somebody joined.
 */
using System.Diagnostics;

namespace Verdane.Scenarios;

/// <summary>
/// Starts the game and the relay as players do: those of this build, or the published ones in the folder that VERDANE_PUBLISHED names.
/// </summary>
[Collection(nameof(WindowTest))]
[Trait("Needs", "Display")]
public class PlayersCopyTests
{
    private const string Button = "button";
    private const string Listening = "listening on UDP port ";

    private static readonly string? PublishedFolder =
        Environment.GetEnvironmentVariable("VERDANE_PUBLISHED") is { Length: > 0 } folder ? folder : null;

    [Fact]
    public async Task AClickInTheMenuLeadsIntoARoom()
    {
        using var scenario = new Scenario();
        await scenario.Play(MakeSurvivor);

        using var relay = Start("Verdane.Relay", "Verdane.Relay", "--port", "0", "--loopback");
        Process? game = null;
        try
        {
            // Port 0 lets the system pick a free one, so the relay's own words have to be read
            // before the game can start. "listening on UDP port 4242 ..." gives "4242".
            var port = (await ReadUntil(relay, Listening)).Split(Listening)[1].Split(' ')[0];
            game = Start("Verdane.Desktop", "Verdane", "--data", scenario.DataFolder(), "--relay", $"127.0.0.1:{port}");
            var window = RealInput.Send("search --sync --onlyvisible --name ^Verdane$").Split('\n')[0];
            // The reading begins before the first click, and a relay that ends early faults this
            // task, which stops the clicking and fails the assertion below.
            var joined = ReadUntil(relay, " joined ");
            // A click that leads nowhere is repeated, at most twelve times with up to five seconds
            // of waiting after each.
            for (var clicks = 0; clicks < 12 && !joined.IsCompleted; clicks++)
            {
                RealInput.Send($"mousemove --window {window} {scenario.Note(Button)} sleep 0.3 mousedown 1 sleep 0.3 mouseup 1");
                await Task.WhenAny(joined, Task.Delay(TimeSpan.FromSeconds(5)));
            }

            Assert.True(joined.IsCompletedSuccessfully, "The game has not joined a room.");
        }
        finally
        {
            game?.Kill();
            relay.Kill();
        }
    }

    private static async Task MakeSurvivor(PlayedGame game)
    {
        await game.ReachMenu();
        TutorialProgress.Complete(TutorialProgressionState.EquipPistol);
        await game.Character.ClaimDailyReward();
        UserSaveManager.Save();
        var button = await game.Reach("Lobby_QuickJoin");
        // The game counts Y from the bottom and xdotool from the top: at a height of 540, a button
        // at 100 is noted as 440.
        game.Tell(Button, $"{(int)button.X} {(int)(Display.Height - button.Y)}");
    }

    private static Process Start(string built, string published, params string[] arguments)
    {
        var start = PublishedFolder is null
            ? new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, $"{built}.dll"), .. arguments])
            : new ProcessStartInfo(Path.Combine(PublishedFolder, published), arguments);
        start.RedirectStandardOutput = true;
        return Process.Start(start)!;
    }

    /// <summary>
    /// Lines without the words are used up, so calls on one program must ask for things in the
    /// order it prints them.
    /// </summary>
    private static async Task<string> ReadUntil(Process program, string words)
    {
        while (await program.StandardOutput.ReadLineAsync() is { } line)
        {
            if (line.Contains(words, StringComparison.Ordinal))
                return line;
        }

        throw new EndOfStreamException($"The program ended without '{words}'.");
    }
}
