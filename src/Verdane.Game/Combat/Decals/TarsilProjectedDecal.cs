namespace Verdane.Game.Combat;

/// <summary>A mark that is fitted to the surfaces under it once, a frame after it is placed.</summary>
public sealed class TarsilProjectedDecal : SurfaceMark
{
    /// <param name="way">Of what left it, in the world.</param>
    public void FitNextFrame(Vector3 way)
    {
        Way = Transform.Rotation.Inverted * way;
        CallAfter(0, Reshape);
    }
}
