namespace Verdane.Game.Hud;

/// <summary>Hides a prompt while the interact input would do something else.</summary>
public sealed class OutbidPromptHider : LocalPlayerFollower
{
    [Wired] internal UiGroup prompt;

    /// <summary>Whether the prompt is for the bags at the player's feet, and not for whoever stands there.</summary>
    internal bool isForLoot;

    private PlayerInteracter? interacter;

    protected override void Follow(PlayerController player) => interacter = player.GetInChildren<PlayerInteracter>(includeInactive: true);

    protected override void Unfollow(PlayerController player) => interacter = null;

    protected override void OnLateFrame() => prompt.Show(!IsOutbid());

    private bool IsOutbid() =>
        interacter is { IsOutbid: true } || (interacter is { Offer: not null } && interacter.IsOfferedLoot != isForLoot);
}
