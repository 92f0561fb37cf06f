namespace Verdane.Game.Combat;

/// <summary>A mark that is fitted to the surfaces under it once, a frame after it is placed.</summary>
public sealed class TarsilProjectedDecal : SurfaceMark
{
    public void FitNextFrame() => CallAfter(0, Reshape);
}
