namespace Verdane.Game.Pellam;

/// <summary>Layers that content defines under these names.</summary>
public enum PLMLayers
{
    Grabbable,
    Hand,
    DynamicPose,
    Player,
}
