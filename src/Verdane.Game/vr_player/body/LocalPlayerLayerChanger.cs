namespace Verdane.Game.VrPlayer;

/// <summary>Keeps the local player from looking at the inside of their own head.</summary>
public sealed class LocalPlayerLayerChanger : Component, IPlayerComponentSetupable
{
    [Wired] internal SceneObject body;

    public void SetupPlayer(PlayerController player)
    {
    }

    public void AutorityChange(bool hasAutority)
    {
        var layer = LayersConverter.GetLayerNr(hasAutority ? LayerType.LocalPlayer : LayerType.Player);
        foreach (var visual in body.GetAllInChildren<Visual>(includeInactive: true))
            visual.Object.Layer = layer;
    }
}
