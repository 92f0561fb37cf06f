namespace Verdane.Game.VrPlayer;

/// <summary>A black ring before the eyes that leaves a round opening with a soft edge.</summary>
public sealed class VignetteRing : MeshVisual
{
    private const int Segments = 64;

    /// <summary>The ring's circles: where the opening ends, where it is black, and where nobody sees any more.</summary>
    private const int Circles = 3;

    private static readonly Vector2[] Directions =
        [.. Enumerable.Range(0, Segments).Select(i => MathF.SinCos(i * MathF.Tau / Segments)).Select(turn => new Vector2(turn.Cos, turn.Sin))];

    private readonly Mesh ring = new()
    {
        Name = "Vignette",
        Positions = new Vector3[Circles * Segments],
        Colors = [.. Enumerable.Range(0, Circles * Segments).Select(i => Color.Black.WithAlpha(i < Segments ? 0 : 1))],
        Indices = [.. Enumerable.Range(0, (Circles - 1) * Segments).SelectMany(Quad)],
    };

    public VignetteRing()
    {
        Material = new Material
        {
            Name = "Vignette", Blend = BlendMode.Alpha, IsLit = false, IsFogged = false, IsDoubleSided = true, IgnoresDepth = true, Order = 1000,
        };
        CastsShadows = false;
    }

    /// <summary>The distance from the middle of the view to its corners where the ring stands.</summary>
    public float FullRadius { get; set; } = 1;

    /// <summary>Leaves an opening in the middle of the view, with a soft edge. Both are shares of the full radius.</summary>
    public void Open(float aperture, float feathering)
    {
        Place(0, aperture);
        Place(1, aperture + feathering);
        Place(2, 3);
        ring.MarkChanged();
        Mesh = ring;
    }

    private static int[] Quad(int corner)
    {
        var (row, next) = (corner / Segments * Segments, (corner + 1) % Segments);
        var (a, b) = (corner, row + next);
        return [a, b, b + Segments, a, b + Segments, a + Segments];
    }

    private void Place(int circle, float radius)
    {
        for (var i = 0; i < Segments; i++)
            ring.Positions[circle * Segments + i] = new Vector3(Directions[i] * (radius * FullRadius), 0);
    }
}
