/*
 * Runs one timed event on each peer, from a timer and a place that the authority sets. Setting
 * IsActive leads to OnIsActiveChanged, where the authority fills Timer, RemainingTime and
 * SpawnPointData. Process must then be called repeatedly: it starts the event locally once the
 * timer is known, and runs the stages whose time has come. Deactivate undoes this on each peer and
 * raises OnEventEnded. isUnderWay is local and tells whether this peer has shown the event.
 */
namespace Verdane.Game.World;

/// <summary>A timed event somewhere on the map. Every peer plays its stages from the shared timer.</summary>
public abstract partial class RandomEventController : NetComponent
{
    internal List<RandomEventStage> randomEventStages = [];
    [Wired] internal RandomEventStage timeExpiredStage;
    [Wired] internal ISpawnPointsProvider spawnPointsProvider;
    [Wired] internal MapAgent mapAgent;
    internal AdditionalPathIndicatorAgent? additionalPathIndicatorAgent;
    internal float eventTime = 240;
    internal float mapAgentActivateDelay;
    internal int MinNumberOfPlayers = 2;
    internal MinMax<float> Cooldown = (600, 900);

    private bool isUnderWay;

    public event Action? OnEventEnded;

    [Synced(OnChange = nameof(OnIsActiveChanged))] public partial bool IsActive { get; set; }

    [Synced] public partial NetTimer Timer { get; set; }

    [Synced(Accuracy = 0.01f)] public partial float RemainingTime { get; set; }

    [Synced] public partial PointWithIndexAndRotation SpawnPointData { get; set; }

    public float RandomCooldown => Rng.Range(Cooldown.Min, Cooldown.Max);

    public void Deactivate()
    {
        if (!isUnderWay)
            return;

        // Cleared before IsActive changes, so that a Deactivate called by that change returns at
        // the check above.
        isUnderWay = false;
        if (HasAuthority)
        {
            IsActive = false;
            // OnIsActiveChanged starts an event just when no timer is set, so a timer left here
            // would keep the event from starting again.
            Timer = NetTimer.None;
        }

        mapAgent.Enabled = false;
        randomEventStages.ForEach(DeactivateStage);
        DeactivateStage(timeExpiredStage);
        // Stops a MarkOnMap that is still waiting, which would otherwise turn the marker on after
        // the end.
        StopRoutines();
        OnDeactivated();
        OnEventEnded?.Invoke();
    }

    public void Process()
    {
        // The authority alone measures the time; proxies use the synced value for their stages.
        if (HasAuthority)
            RemainingTime = Timer.IsSet ? Timer.SecondsLeft(Runner) : 0;

        additionalPathIndicatorAgent?.TimeRemaining = RemainingTime;
        if (!Timer.IsSet)
            return;

        if (!isUnderWay)
            Show();

        // With an eventTime of 240 and 200 seconds remaining, 40 have passed; a stage from 30 to
        // 50 then runs at (40 - 30) / 20 = 0.5.
        var passed = eventTime - RemainingTime;
        foreach (var stage in randomEventStages)
        {
            if (passed >= stage.MinMaxTime.Min && passed < stage.MinMaxTime.Max)
                Run(stage, stage.GetPercentage(passed));
            else
                DeactivateStage(stage);
        }

        // Expiry does not end the event. This stage is run at each call until Deactivate.
        if (Timer.HasExpired(Runner))
            Run(timeExpiredStage, 0);
    }

    protected abstract void OnActivated(PointWithIndexAndRotation point);

    protected abstract void OnDeactivated();

    private static void DeactivateStage(RandomEventStage stage)
    {
        if (stage.IsActivated)
            stage.Deactivate();

        stage.IsActivated = false;
    }

    private void OnIsActiveChanged()
    {
        if (!IsActive)
        {
            Deactivate();
        }
        else if (HasAuthority && !Timer.IsSet)
        {
            Timer = NetTimer.After(Runner, eventTime);
            RemainingTime = eventTime;
            // Must be set before Show, which passes the place on to OnActivated.
            SpawnPointData = spawnPointsProvider.GetSpawnPoint();
            Show();
        }
    }

    /// <summary>Waits for the timer, which comes with the event's place and may reach a proxy later than the news of its start.</summary>
    private void Show()
    {
        isUnderWay = true;
        StartRoutine(MarkOnMap());
        OnActivated(SpawnPointData);
    }

    private IEnumerator<Wait> MarkOnMap()
    {
        yield return Wait.Seconds(mapAgentActivateDelay);
        mapAgent.Transform.Position = SpawnPointData.Point;
        mapAgent.Enabled = true;
    }

    private void Run(RandomEventStage stage, float percentage)
    {
        if (!stage.IsActivated)
            stage.Activate(SpawnPointData);

        // The flag is kept here and in DeactivateStage, not by the stages, so that Activate and
        // Deactivate come in pairs.
        stage.IsActivated = true;
        stage.Process(percentage);
    }
}
