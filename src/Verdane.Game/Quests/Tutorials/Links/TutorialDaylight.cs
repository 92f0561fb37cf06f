namespace Verdane.Game.Quests;

/// <summary>While enabled, has the clock wait in the afternoon, so that night does not fall on a player who is learning.</summary>
public sealed class TutorialDaylight : Component
{
    [Wired] internal WorldCycle worldCycle;

    /// <summary>A save from a later hour is left to run on, or its night would never end.</summary>
    internal MinMax<float> waitingHours = (14, 15);

    protected override void OnFrame() =>
        worldCycle.SimulateTime = worldCycle.CurrentTime < waitingHours.Min || worldCycle.CurrentTime >= waitingHours.Max;

    protected override void OnDisable() => worldCycle.SimulateTime = true;
}
