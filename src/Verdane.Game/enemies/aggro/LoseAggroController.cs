namespace Verdane.Game.Enemies;

/// <summary>A zone in which enemies give up the chase.</summary>
public sealed class LoseAggroController : Component
{
    private const float SecondsToWalkAway = 8;

    [Wired] internal TriggerEvents triggerEvents;

    protected override void OnStart() => triggerEvents.onTriggerEnter += CalmDown;

    private static void CalmDown(Collider visitor)
    {
        if (visitor.Get<AggroController>() is { HasAuthority: true } aggro)
            aggro.GiveUp(SecondsToWalkAway);
    }
}
