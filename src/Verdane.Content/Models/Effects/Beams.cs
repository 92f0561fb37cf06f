namespace Verdane.Content.Models;

/// <summary>Light that is seen in the air itself: the beam of a lighthouse, and the glare of a lamp that points at the viewer.</summary>
internal static class Beams
{
    private const int BeamSteps = 24;

    private static readonly Material Air = Shining("Beam", Texture.Paint(64, 32, uv =>
    {
        var across = 1 - MathF.Abs(uv.Y * 2 - 1);
        return Color.White.WithAlpha(across * across * MathF.Pow(1 - uv.X, 1.6f) * Scalar.Smooth(0, 0.03f, uv.X));
    }));

    private static readonly Material Star = Shining("Glare", ParticleMaterials.Glow.Texture);

    /// <summary>Shines along the owner's +Z.</summary>
    public static LineVisual Beam(SceneObject owner, Color color, float length, float spread) => owner.Add(new LineVisual
    {
        Points = [.. Enumerable.Range(0, BeamSteps + 1).Select(step => new Vector3(0, 0, 0.5f + length * step / BeamSteps))],
        IsLocal = true,
        Material = Air,
        Color = color,
        StartWidth = 1.2f,
        EndWidth = spread,
    });

    public static LineVisual Glare(SceneObject owner, Color color, float size) => owner.Add(new LineVisual
    {
        Points = [new(-size / 2, 0, 0), new(size / 2, 0, 0)],
        IsLocal = true,
        Material = Star,
        Color = color,
        Width = size,
    });

    private static Material Shining(string name, Texture? texture) => new()
    {
        Name = name,
        Texture = texture,
        Blend = BlendMode.Additive,
        IsLit = false,
        IsFogged = false,
        IsDoubleSided = true,
    };
}
