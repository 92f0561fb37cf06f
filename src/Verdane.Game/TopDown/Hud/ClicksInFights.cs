namespace Verdane.Game.TopDown;

/// <summary>
/// Lets a click go through a large part of the HUD while somebody is after the player, who then watches them and not where the pointer rests.
/// </summary>
public sealed class ClicksInFights : Component
{
    [Wired] internal UiGroup group;

    protected override void OnFrame() => group.BlocksPointer = !CloseQuarters.IsThreatened;
}
