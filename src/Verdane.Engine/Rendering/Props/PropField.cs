/*
 * Files each prop under a square of ground by its position, and answers each view or box by
 * testing a square's bounds before the props in it. Add creates squares on demand, so empty ground
 * costs nothing. Collect and CollectThings walk the squares in step with their bounds, while
 * CollectSurface goes through a flat list of pavements instead. Nothing here removes or moves a
 * prop.
 */
namespace Verdane.Engine.Rendering;

/// <summary>Many thousands of motionless props, placed in world space, without an object for each.</summary>
public sealed class PropField : Visual
{
    private const float CellSize = 32;

    /// <summary>
    /// The value is an index into both cells and cellBounds, so the two lists must grow together
    /// and keep their order.
    /// </summary>
    private readonly Dictionary<(int X, int Z), int> cellsByPlace = [];
    private readonly List<PropCell> cells = [];

    /// <summary>Kept side by side, so that culling hundreds of squares touches little memory.</summary>
    private readonly List<Bounds> cellBounds = [];

    /// <summary>The roads and floors, which marks are laid on.</summary>
    private readonly List<(Mesh Mesh, Matrix4x4 ToWorld, Bounds Box)> pavements = [];

    private Bounds bounds;

    public int Count { get; private set; }

    public override Bounds Bounds => bounds;

    public void Add(PropKind kind, Vector3 position, Quaternion? rotation = null, Vector3? scale = null, Color? tint = null)
    {
        var toWorld = Matrix4x4.CreateScale(scale ?? Vector3.One) * Matrix4x4.CreateFromQuaternion(rotation ?? Quaternion.Identity)
            * Matrix4x4.CreateTranslation(position);
        // Floor rather than a bare cast, which rounds towards zero: X = -5 gives -1, where a cast
        // would give 0 and make the squares beside the axes double width.
        var place = ((int)MathF.Floor(position.X / CellSize), (int)MathF.Floor(position.Z / CellSize));
        if (!cellsByPlace.TryGetValue(place, out var cell))
        {
            cellsByPlace[place] = cell = cells.Count;
            cells.Add(new PropCell());
            cellBounds.Add(Bounds.Empty);
        }

        var box = kind.Mesh.Bounds.Transformed(toWorld);
        // Only the position chooses the square, so a prop may overhang it; the bounds grow to hold
        // the whole prop and can overlap a neighbour's.
        cellBounds[cell] = cellBounds[cell].Including(box);
        cells[cell].Add(kind, box, new DrawInstance(toWorld, tint ?? Color.White, default));
        if (kind.IsPavement)
            pavements.Add((kind.Mesh, toWorld, box));

        // The first box replaces the unset bounds, rather than being joined to a value that holds
        // no prop.
        bounds = Count++ == 0 ? box : bounds.Including(box);
    }

    internal override void CollectSurface(Bounds box, List<Vector3> corners)
    {
        foreach (var pavement in pavements)
        {
            if (pavement.Box.Overlaps(box))
                pavement.Mesh.CollectSurface(pavement.ToWorld, box, corners);
        }
    }

    internal override void CollectThings(Bounds box, List<Vector3> corners)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            if (cellBounds[i].Overlaps(box))
                cells[i].CollectThings(box, corners);
        }
    }

    internal override void Collect(CameraView view)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            if (view.Test(cellBounds[i], CastsShadows) is var passes and not DrawPasses.None)
                cells[i].Collect(view, cellBounds[i], passes);
        }
    }
}
