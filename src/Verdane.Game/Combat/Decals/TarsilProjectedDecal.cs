namespace Verdane.Game.Combat;

/// <summary>A mark that is fitted to the surfaces under it once, as it is placed.</summary>
public sealed class TarsilProjectedDecal : SurfaceMark
{
    /// <param name="way">Of what left it, in the world.</param>
    public void Fit(Vector3 way, SceneObject? struck)
    {
        (Way, Struck) = (Transform.Rotation.Inverted * way, struck);
        Shape();
    }
}
