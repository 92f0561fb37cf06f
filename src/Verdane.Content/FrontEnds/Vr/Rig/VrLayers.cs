using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The layers that only physics hands need.</summary>
internal static class VrLayers
{
    public const int Hand = 21;

    /// <summary>The tip of a finger that is held out, which alone presses buttons.</summary>
    public const int Finger = 19;

    /// <summary>Where a thing without grab points is put for the moment in which fingers feel for it.</summary>
    public const int Felt = 22;

    /// <summary>What is seen while there is no world.</summary>
    public const int Waiting = 23;

    /// <summary>Hands reach through their own player, and through what only sees players coming or keeps their feet out of a fire.</summary>
    private static readonly LayerType[] PassedThrough =
    [
        LayerType.Player, LayerType.LocalPlayer, LayerType.PlayerSensor, LayerType.CollideOnlyWithPlayer, LayerType.HitBox, LayerType.GameLogic,
        LayerType.Arrow,
    ];

    /// <summary>What a hand may want, and what may be in its way there.</summary>
    public static LayerMask Graspable => ~(LayerMask.Of(Hand) | LayerMask.Of(Finger) | LayersConverter.GetLayerMask(PassedThrough));

    public static void Apply()
    {
        Layers.Define(Hand, nameof(PLMLayers.Hand));
        Layers.Define(Finger, nameof(Finger));
        Layers.Define(Felt, nameof(PLMLayers.DynamicPose));
        Layers.Define(Waiting, nameof(Waiting));
        foreach (var layer in PassedThrough)
        {
            PhysicsWorld.SetLayersCollide(Hand, LayersConverter.GetLayerNr(layer), false);
            PhysicsWorld.SetLayersCollide(Finger, LayersConverter.GetLayerNr(layer), false);
        }
    }
}
