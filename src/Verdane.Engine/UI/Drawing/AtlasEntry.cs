namespace Verdane.Engine.UI;

/// <summary>Where a shape lies in the atlas. The default entry is blank.</summary>
/// <param name="Extent">Left, bottom, right and top of the padded shape around its origin, in its own units, y up.</param>
/// <param name="Texels">Left, bottom, right and top in the atlas.</param>
internal readonly record struct AtlasEntry(Vector4 Extent, Vector4 Texels)
{
    public bool IsBlank => Extent.X == Extent.Z;
}
