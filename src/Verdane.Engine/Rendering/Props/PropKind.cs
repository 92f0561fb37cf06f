namespace Verdane.Engine.Rendering;

/// <summary>One kind of thing that a <see cref="PropField"/> repeats. All visible props of a kind are drawn in one call.</summary>
public sealed class PropKind(Mesh mesh, params Material[] materials)
{
    public Mesh Mesh { get; } = mesh;

    /// <summary>One for each part of the mesh; the last one serves any further parts.</summary>
    public IReadOnlyList<Material> Materials { get; } = materials.Length > 0 ? materials : [Material.Default];

    public float DrawDistance { get; init; } = float.PositiveInfinity;

    public bool CastsShadows { get; init; } = true;

    /// <summary>Mere decoration can be left out below a quality level.</summary>
    public QualityLevel LowestQuality { get; init; } = QualityLevel.Low;

    internal bool IsPavement { get; } = materials.Any(static material => material is { IsGround: true, IsBlended: false });

    internal Material MaterialOf(int slot) => Materials[Math.Min(slot, Materials.Count - 1)];
}
