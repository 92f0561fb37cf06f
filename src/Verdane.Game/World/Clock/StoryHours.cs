namespace Verdane.Game.World;

/// <summary>
/// Has the shared clock hurry to the hour at which a part of a quest is told, and wait there under a clear sky. Whoever runs the clock
/// does so for any player in the room who is that far.
/// </summary>
public sealed partial class StoryHours : NetComponent
{
    private const float HoursPerSecond = 1.6f;
    private const float SecondsBetweenCalls = 1;
    private const float Grace = 0.02f;

    [Wired] internal WorldCycle worldCycle;
    [Wired] internal StoryQuest quest;

    /// <summary>By rising first step. An hour lasts until the next entry's step.</summary>
    internal List<(int FirstStep, float From, float Until)> hours = [];

    private float nextCall;
    private float keptUntil;
    private (float From, float Until) kept;

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Keep(float from, float until)
    {
        kept = (Scalar.Wrap(from, WorldCycle.HoursPerDay), Scalar.Wrap(until, WorldCycle.HoursPerDay));
        keptUntil = Time.Now + 3 * SecondsBetweenCalls;
    }

    protected override void OnFrame()
    {
        if (!IsSpawned)
            return;

        if (Time.Now > nextCall)
        {
            nextCall = Time.Now + SecondsBetweenCalls;
            AskForHour();
        }

        if (!HasAuthority || Time.Now >= keptUntil)
            return;

        Keep();
        ClearUp(DayNightType.Day, worldCycle.currentDayCycle);
        ClearUp(DayNightType.Night, worldCycle.currentNightCycle);
    }

    private static float HoursBetween(float from, float to) => (to - from + WorldCycle.HoursPerDay) % WorldCycle.HoursPerDay;

    private void AskForHour()
    {
        if (QuestsManager.Current is not { ActiveSteps.Count: > 0 } quests || !quests.IsQuestInProgress(quest))
            return;

        var step = quests.ActiveSteps.GetAt(0).Value;
        if (hours.FindLast(entry => entry.FirstStep <= step) is { Until: > 0 } now)
            RPC_Keep(now.From, now.Until);
    }

    private void ClearUp(DayNightType half, Cycle current)
    {
        var fair = worldCycle.GetCycle(WeatherType.Normal, WeatherType.Normal, half);
        if (current != fair)
            worldCycle.SetCycle(fair);
    }

    private void Keep()
    {
        var (length, passed) = (HoursBetween(kept.From, kept.Until), HoursBetween(kept.From, worldCycle.CurrentTime));
        if (passed > length)
            worldCycle.CurrentTime = (worldCycle.CurrentTime + Time.Delta * HoursPerSecond) % WorldCycle.HoursPerDay;
        else if (passed > length - Grace)
            worldCycle.CurrentTime = Scalar.Wrap(kept.Until - Grace, WorldCycle.HoursPerDay);
    }
}
