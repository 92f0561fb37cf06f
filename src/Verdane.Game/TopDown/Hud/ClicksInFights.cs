namespace Verdane.Game.TopDown;

/// <summary>
/// Lets a click go through a part of the HUD while an enemy is after the player, or in their sights: they watch the fight then, and not
/// where the pointer rests.
/// </summary>
public sealed class ClicksInFights : Component
{
    [Wired] internal UiGroup group;

    private TopDownTargetMarker? sights;

    protected override void OnFrame()
    {
        sights = sights.OrNull() ?? PlayerIdentity.LocalPlayerInstance?.GetInChildren<TopDownTargetMarker>();
        group.BlocksPointer = !CloseQuarters.IsThreatened && sights?.Target?.Object.Get<EnemyStats>() is not { isAggressive: true };
    }
}
