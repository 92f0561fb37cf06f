namespace Verdane.Game.World;

/// <summary>The in-game menu's page for the full map.</summary>
public sealed class MapView : MenuViewBase
{
    [Wired] internal MapController mapController;

    public override MenuViewType Type => MenuViewType.Map;

    protected override void OnEnable() => mapController.Enabled = true;

    protected override void OnDisable() => mapController.Enabled = false;
}
