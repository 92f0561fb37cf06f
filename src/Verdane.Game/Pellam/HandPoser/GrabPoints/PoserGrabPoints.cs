namespace Verdane.Game.Pellam;

/// <summary>The grab points for another hand model.</summary>
public sealed class PoserGrabPoints
{
    public PLMPosableGrabPoint[] GrabPoints { get; init; } = [];
}
