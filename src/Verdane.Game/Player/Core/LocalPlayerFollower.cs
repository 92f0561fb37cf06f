namespace Verdane.Game.Player;

/// <summary>A part of the HUD or the camera that attaches itself to the local player, now or whenever there is a new one.</summary>
public abstract class LocalPlayerFollower : Component
{
    private PlayerController? followed;

    protected abstract void Follow(PlayerController player);

    protected abstract void Unfollow(PlayerController player);

    protected override void OnStart()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange += SetNewLocalPlayer;
        SetNewLocalPlayer();
    }

    protected override void OnDestroy()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= SetNewLocalPlayer;
        Replace(null);
    }

    private void SetNewLocalPlayer() => Replace(PlayerIdentity.LocalPlayerInstance);

    private void Replace(PlayerController? player)
    {
        if (followed is not null)
            Unfollow(followed);
        followed = player;
        if (player is not null)
            Follow(player);
    }
}
