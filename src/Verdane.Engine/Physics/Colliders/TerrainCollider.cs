namespace Verdane.Engine.Physics;

/// <summary>Ground over a grid of heights, from its object's position towards +X and +Z. It neither turns nor scales.</summary>
public sealed class TerrainCollider : Collider
{
    private readonly PlacedTerrain ground;

    /// <param name="heights">Indexed <c>z * columns + x</c>. The array is kept, and must not change afterwards.</param>
    /// <param name="columns">The number of points along X.</param>
    /// <param name="cellSize">The distance between neighbouring points.</param>
    public TerrainCollider(float[] heights, int columns, float cellSize)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(columns, 2);
        ArgumentOutOfRangeException.ThrowIfLessThan(heights.Length, columns * 2);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(cellSize);
        ground = new PlacedTerrain(heights, columns, cellSize);
    }

    /// <summary>The world height of the ground above or below a point.</summary>
    public float HeightAt(Vector3 point) => ground.Place(Transform.Position).HeightAt(point);

    private protected override PlacedShape BuildShape() => ground.Place(Transform.Position);
}
