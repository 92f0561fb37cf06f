namespace Verdane.Engine.Navigation;

/// <summary>A way over the mesh as straight legs from corner to corner, start and end included. Reuse one to avoid garbage.</summary>
public sealed class Route
{
    public RouteStatus Status { get; internal set; } = RouteStatus.Invalid;

    public int CornerCount => Spots.Count;

    public float Length => LengthFrom(0);

    internal List<MeshSpot> Spots { get; } = new(32);

    public Vector3 this[int corner] => Spots[corner].Position;

    internal float LengthFrom(int corner)
    {
        var length = 0f;
        for (var i = corner + 1; i < Spots.Count; i++)
            length += Vector3.Distance(this[i - 1], this[i]);

        return length;
    }
}
