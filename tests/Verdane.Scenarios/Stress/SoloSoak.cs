namespace Verdane.Scenarios;

/// <summary>Random play alone for <see cref="GameSetup.PlaySeconds"/>, with a pause now and then to see that the player can walk.</summary>
public static class SoloSoak
{
    public const float SettlingSeconds = 600;

    private const float StretchSeconds = 120;

    public static async Task Play(PlayedGame game)
    {
        await game.PlaySolo();
        var watch = new SoakWatch(game);
        var player = new RandomPlayer(game, watch.Notes, new Random(game.Setup.Seed));
        var (start, length) = (Time.UnscaledNow, game.Setup.PlaySeconds);
        while (Time.UnscaledNow - start < length)
        {
            await player.Play(MathF.Min(StretchSeconds, length));
            await player.RegainControl();
            watch.LookForHeldScenes();
            if (watch.Notes.SettledBytes == 0 && Time.UnscaledNow - start >= MathF.Min(SettlingSeconds, length))
                watch.NoteSettled();
        }

        watch.NoteEnd();
    }
}
