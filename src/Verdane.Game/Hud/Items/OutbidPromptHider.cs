namespace Verdane.Game.Hud;

/// <summary>Hides a prompt while the interact input would go to something nearer.</summary>
public sealed class OutbidPromptHider : LocalPlayerFollower
{
    [Wired] internal UiGroup prompt;

    private PlayerInteracter? interacter;

    protected override void Follow(PlayerController player) => interacter = player.GetInChildren<PlayerInteracter>(includeInactive: true);

    protected override void Unfollow(PlayerController player) => interacter = null;

    protected override void OnLateFrame() => prompt.Alpha = interacter is { IsOutbid: true } ? 0 : 1;
}
