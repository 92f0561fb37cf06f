namespace Verdane.Game.World;

/// <summary>
/// Has the shared clock hurry to the hour at which a part of a quest is told, and wait there under a clear sky. Among friends it does so
/// only for somebody near the scene, and for one at a time.
/// </summary>
public sealed partial class StoryHours : NetComponent
{
    private const float HoursPerSecond = 1.6f;
    private const float Grace = 0.02f;

    /// <summary>Leaves time for the hour to change on the way there.</summary>
    private const float SceneRadius = 100;

    [Wired] internal WorldCycle worldCycle;
    [Wired] internal StoryQuest quest;

    /// <summary>By rising first step. An hour lasts until the next entry's step.</summary>
    internal List<StoryHour> hours = [];

    /// <summary>For how many seconds the clock stands still for somebody who has friends with them.</summary>
    internal float friendsPatience = 240;

    private int awaited;
    private float secondsAwaited;
    private float nextCall;
    private RepeatedWish wish;
    private StoryHour kept;

    /// <summary>Whoever asked first has the clock until they fall silent, or the days would fly by between two friends.</summary>
    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Keep(int index)
    {
        if ((wish.IsHeld && wish.Player != CallSender) || index < 0 || index >= hours.Count || !IsAtScene(CallSender, hours[index]))
            return;

        wish.Hear(CallSender);
        kept = hours[index];
    }

    protected override void OnFrame()
    {
        if (!IsSpawned)
            return;

        if (Time.Now > nextCall)
        {
            nextCall = Time.Now + RepeatedWish.SecondsBetweenCalls;
            AskForHour();
        }

        if (!HasAuthority || !wish.IsHeld)
            return;

        Keep();
        ClearUp(DayNightType.Day, worldCycle.currentDayCycle);
        ClearUp(DayNightType.Night, worldCycle.currentNightCycle);
    }

    private static float HoursBetween(float from, float to) => (to - from + WorldCycle.HoursPerDay) % WorldCycle.HoursPerDay;

    /// <summary>Whoever is alone on the island has its clock to themselves, wherever they are.</summary>
    private static bool IsAtScene(PlayerId asker, StoryHour hour)
    {
        var players = NetworkPool.Instance.PlayerControllers;
        for (var index = 0; index < players.Count; index++)
        {
            if (players[index].Authority == asker)
                return players.Count == 1 || Vector3.Distance(players[index].MovementTransformRoot.Position, hour.Scene) < SceneRadius;
        }

        return false;
    }

    private void AskForHour()
    {
        if (QuestsManager.Current is not { ActiveSteps.Count: > 0 } quests || !quests.IsQuestInProgress(quest))
            return;

        var step = quests.ActiveSteps.GetAt(0).Value;
        var index = hours.FindLastIndex(entry => entry.FirstStep <= step);
        if (index < 0 || PlayerIdentity.LocalPlayerInstance is not { } player || !IsAtScene(player.Authority, hours[index]))
            return;

        if (index != awaited || NetworkPool.Instance.PlayerControllers.Count == 1)
            (awaited, secondsAwaited) = (index, 0);
        else if (HoursBetween(worldCycle.CurrentTime, hours[index].Until) < 2 * Grace)
            secondsAwaited += RepeatedWish.SecondsBetweenCalls;

        if (secondsAwaited < friendsPatience)
            RPC_Keep(index);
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
