using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The layers that only physics hands need.</summary>
internal static class VrLayers
{
    public const int Hand = 21;

    /// <summary>Hands reach through their own player, and through what only sees players coming.</summary>
    public static void Apply()
    {
        Layers.Define(Hand, nameof(PLMLayers.Hand));
        foreach (var layer in (LayerType[])[LayerType.Player, LayerType.LocalPlayer, LayerType.PlayerSensor, LayerType.HitBox])
            PhysicsWorld.SetLayersCollide(Hand, LayersConverter.GetLayerNr(layer), false);
    }
}
