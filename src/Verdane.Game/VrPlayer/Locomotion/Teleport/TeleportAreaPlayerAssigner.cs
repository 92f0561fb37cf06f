namespace Verdane.Game.VrPlayer;

/// <summary>Opens an area to the local player, or to who visits a scene without one, for as long as they have no menu before them.</summary>
public sealed class TeleportAreaPlayerAssigner : Component
{
    [Wired] internal TeleportationArea teleportationArea;

    public void SetToLocalPlayer() => teleportationArea.TeleportationProvider =
        PlayerIdentity.LocalPlayerInstance is { } player ? player.GetInChildren<TeleportationProvider>() : Stage.Find<TeleportationProvider>();

    public void OnEnableTeleportation(bool enable) => teleportationArea.Enabled = !enable;

    protected override void OnCreate()
    {
        MainMenuManager.OnGUIShow += OnEnableTeleportation;
        PlayerIdentity.OnLocalPlayerInstanceChange += SetToLocalPlayer;
    }

    protected override void OnEnable() => SetToLocalPlayer();

    protected override void OnDestroy()
    {
        MainMenuManager.OnGUIShow -= OnEnableTeleportation;
        PlayerIdentity.OnLocalPlayerInstanceChange -= SetToLocalPlayer;
    }
}
