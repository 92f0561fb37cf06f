/*
 * Picks the next event, waits out its cooldown, starts it and drives it until it ends. Timer holds
 * the wait before CurrentRandomEventController begins; the event keeps its own timer afterwards.
 * The authority schedules and starts, while OnTick processes the running event on each peer. An
 * event's OnEventEnded leads back to SetNextAvailableEventEvent, which closes the circle.
 */
namespace Verdane.Game.World;

/// <summary>Schedules the map's timed events, one at a time, when there are enough players for one.</summary>
public sealed partial class RandomEventsManager : NetComponent
{
    private const int Draws = 15;

    /// <summary>Seconds by which the room's clock may run behind that of whoever set a timer.</summary>
    private const float ClockDifference = 5;

    internal GameModeDependant<bool> isActive = new(true);
    internal List<RandomEventController> randomEventControllers = [];

    [Synced] public partial NetTimer Timer { get; set; }

    [Synced] public partial RandomEventController? CurrentRandomEventController { get; set; }

    public void ActivateCurrentEvent() => CurrentRandomEventController?.IsActive = true;

    public void SetNextAvailableEventEvent()
    {
        // OnEventEnded is raised on proxies too, so those must be turned away here.
        if (!HasAuthority || randomEventControllers.Count == 0)
            return;

        // Draws at random until an event suits the number of players. The limit ends the search
        // when none does; the schedule is then empty, and the next player to join sets off a new
        // search.
        for (var draw = 0; draw < Draws; draw++)
        {
            var candidate = Rng.Pick(randomEventControllers);
            if (HasPlayersFor(candidate))
            {
                Timer = NetTimer.After(Runner, candidate.RandomCooldown);
                CurrentRandomEventController = candidate;
                return;
            }
        }

        ClearCurrentEvent();
    }

    public void ClearCurrentEvent()
    {
        Timer = NetTimer.None;
        CurrentRandomEventController = null;
    }

    protected override void OnCreate() =>
        randomEventControllers.ForEach(controller => controller.OnEventEnded += SetNextAvailableEventEvent);

    /// <summary>Others may have joined while the map was still loading.</summary>
    protected override void OnSpawned() => OnPlayerJoined(Runner.LocalPlayer);

    /// <summary>Whoever ran the events before may have left one that never begins or never ends.</summary>
    protected override void OnAuthorityChanged()
    {
        // A schedule is taken over if its event is one of this manager's and its timer can still
        // run out in a believable time.
        if (!HasAuthority || (CurrentRandomEventController is { } current && randomEventControllers.Contains(current) && HasEnd(current)))
            return;

        randomEventControllers.ForEach(static controller => controller.IsActive = false);
        SetNextAvailableEventEvent();
    }

    protected override void OnPlayerJoined(PlayerId player)
    {
        if (CurrentRandomEventController is null)
            SetNextAvailableEventEvent();
    }

    protected override void OnPlayerLeft(PlayerId player)
    {
        // An event under way goes on with fewer players; one still waiting is replaced.
        if (CurrentRandomEventController is { IsActive: false } scheduled && !HasPlayersFor(scheduled))
            SetNextAvailableEventEvent();
    }

    protected override void OnTick()
    {
        if (CurrentRandomEventController is not { } current)
            return;

        // The game mode's switch holds back the start of an event, not its scheduling or one
        // already running.
        if (current.IsActive)
            current.Process();
        else if (HasAuthority && Timer.HasExpired(Runner) && isActive.Value)
            ActivateCurrentEvent();
    }

    private bool HasEnd(RandomEventController current)
    {
        // A running event is measured by its own timer, a waiting one by the manager's. With a
        // longest cooldown of 900, 904 seconds left is accepted and 906 is not.
        var (timer, longest) = current.IsActive ? (current.Timer, current.eventTime) : (Timer, current.Cooldown.Max);
        return timer.IsSet && timer.SecondsLeft(Runner) < longest + ClockDifference;
    }

    private bool HasPlayersFor(RandomEventController candidate) => candidate.MinNumberOfPlayers <= Runner.Players.Count;
}
