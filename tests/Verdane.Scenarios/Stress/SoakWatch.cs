/*
 * Keeps one player's SoakNotes up to date from the end of each frame. Look drains the log into
 * findings, checks a save when its number changes, counts arrivals and deaths, and writes the
 * notes once more than ten seconds have passed. The soaks call NoteSettled, LookForHeldScenes and
 * NoteEnd between stretches of play, and NoteEnd compares with what NoteSettled kept. Whoever ends
 * the process on purpose must call Write first, or what came after the last writing is lost.
 */
namespace Verdane.Scenarios;

/// <summary>Looks over a random player's shoulder: it reads the log, loads every save that is made, and keeps the tallies.</summary>
internal sealed class SoakWatch
{
    private const float WritingInterval = 10;

    private readonly PlayedGame game;
    private readonly LeftScenes left = new();
    private Dictionary<string, int> settledParts = [];
    private float lastWritten;
    private bool wasOnIsland;
    private bool wasAlive;

    public SoakWatch(PlayedGame game)
    {
        this.game = game;
        var topic = SoakNotes.Topic(game.Peer);
        // A player that starts again after being killed goes on from its earlier note. HasHeard
        // comes first because Result would block until there is one.
        Notes = SoakNotes.Parse(game.HasHeard(topic) ? game.Hear(topic).Result : null);
        game.FrameEnded += _ => Look();
    }

    public SoakNotes Notes { get; }

    private static long HeapBytes => GC.GetTotalMemory(forceFullCollection: true);

    /// <summary>How many there are of each component of the game; the engine's own would say little.</summary>
    private static Dictionary<string, int> Parts => Stage.FindAll<Component>(includeInactive: true).Select(part => part.GetType())
        .Where(type => type.Assembly != typeof(Component).Assembly).CountBy(type => type.Name).ToDictionary();

    public void NoteSettled()
    {
        Notes.SettledBytes = HeapBytes;
        settledParts = Parts;
    }

    public void NoteEnd()
    {
        Notes.FinalBytes = HeapBytes;
        // A component that was not there at the settling counts from zero: 12 now and none then
        // make +12.
        var added = Parts.Select(part => (part.Key, Count: part.Value - settledParts.GetValueOrDefault(part.Key)));
        Notes.Growth = string.Join(", ", added.OrderByDescending(part => part.Count).Take(8).Select(part => $"{part.Key} +{part.Count}"));
        Write();
    }

    public void Write()
    {
        lastWritten = Time.UnscaledNow;
        game.Tell(SoakNotes.Topic(game.Peer), Notes.ToString());
    }

    public void LookForHeldScenes()
    {
        foreach (var scene in left.TakeHeld())
            Notes.Add(Finding.HeldScene, $"The scene {scene} was left and is still in memory.");
    }

    private void Look()
    {
        game.Logged.Take(LogLevel.Info);
        foreach (var entry in game.Logged.Take(LogLevel.Warning))
            Notes.Add(Finding.Warning, $"{entry}");
        foreach (var entry in game.Logged.Take(LogLevel.Error))
            Notes.Add(entry.Exception is not null || entry.Message.Contains("Exception") ? Finding.Exception : Finding.Error, $"{entry}");

        // Any difference counts, not just a higher number, so that CheckSave also sees a step
        // back.
        if (UserSaveManager.HasUserSave && UserSaveManager.CurrentUserSave.SaveIteration != Notes.LastSave)
            CheckSave();
        KeepTallies();
        if (Time.UnscaledNow > lastWritten + WritingInterval)
            Write();
    }

    private void CheckSave()
    {
        var made = UserSaveManager.CurrentUserSave.SaveIteration;
        if (made < Notes.LastSave)
            Notes.Add(Finding.BadSave, $"The game went back to save {made} from {Notes.LastSave}.");

        // Noted before the load, so that a bad save is reported once and not in each frame.
        Notes.LastSave = made;
        Notes.Tally("saves");
        GlobalSettings.applicationSettings.SaveProviders.OfType<LocalSaveProvider>().Single().Flush();
        var (loaded, text) = new LocalSaveProvider().Load().Result;
        // Null already fails the first comparison, so Write is not called with it. A save that
        // does load must also give the same text again.
        if (loaded?.SaveIteration != made || SaveJson.Write(loaded) != text)
            Notes.Add(Finding.BadSave, $"Save {made} does not load as it was written.");
    }

    private void KeepTallies()
    {
        // True just in the frame of arrival, so the handler is not added again in each frame on
        // the island.
        if (game.IsOnIsland && !wasOnIsland)
        {
            Notes.Tally("arrivals");
            ZombieManager.Instance.zombieDeathWithInfo += _ => Notes.Tally("enemy_deaths");
        }

        var player = game.IsOnIsland ? PlayerIdentity.LocalPlayerInstance.OrNull() : null;
        if (wasAlive && player is { Health.IsAlive: false })
            Notes.Tally("player_deaths");
        (wasOnIsland, wasAlive) = (game.IsOnIsland, player is { Health.IsAlive: true });
    }
}
