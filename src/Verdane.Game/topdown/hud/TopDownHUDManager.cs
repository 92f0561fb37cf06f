/*
 * Routes player events to the two parts of the HUD: a new local player goes to gui, while death
 * and respawn show and hide the death panel. The subscriptions last from creation to destruction.
 */
namespace Verdane.Game.TopDown;

/// <summary>Connects the top-down HUD to the local player: its hands, its interactions and its death.</summary>
public sealed class TopDownHUDManager : HUDManager
{
    [Wired] internal MobileGUIManager gui;
    [Wired] internal GUIPanelsController panels;

    public override void SetInteractionType(bool enable, InteractionType interactionType) =>
        gui.SetInteractionType(enable, interactionType);

    protected override void OnCreate()
    {
        base.OnCreate();
        PlayerIdentity.OnLocalPlayerInstanceChange += FollowLocalPlayer;
        PlayerDeathController.OnPlayerDeath += OfferRespawn;
        PlayerDeathController.OnRespawnTimeEnd += panels.HideDeathPanel;
        PlayerDeathController.OnPlayerRespawn += panels.HideDeathPanel;
    }

    /// <summary>
    /// The local player may have appeared before this HUD subscribed, so it is looked up once here
    /// as well.
    /// </summary>
    protected override void OnStart() => FollowLocalPlayer();

    protected override void OnDestroy()
    {
        // These events are static and would keep a destroyed HUD referenced and called if a
        // handler stayed on.
        PlayerIdentity.OnLocalPlayerInstanceChange -= FollowLocalPlayer;
        PlayerDeathController.OnPlayerDeath -= OfferRespawn;
        PlayerDeathController.OnRespawnTimeEnd -= panels.HideDeathPanel;
        PlayerDeathController.OnPlayerRespawn -= panels.HideDeathPanel;
        base.OnDestroy();
    }

    private void FollowLocalPlayer()
    {
        // A change to no player leaves gui with the one it was last given.
        if (PlayerIdentity.LocalPlayerInstance is { } player)
            gui.SetToPlayer(player);
    }

    /// <summary>
    /// The argument is true only if a killer is found and its IsMine is false; without a killer the
    /// pattern fails and gives false.
    /// </summary>
    private void OfferRespawn(DamageInfo damage) =>
        panels.ShowDeathPanel(PlayerDeathSourceInfo.KillerOf(damage) is { IsMine: false });
}
