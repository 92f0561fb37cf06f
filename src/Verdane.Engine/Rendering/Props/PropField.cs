namespace Verdane.Engine.Rendering;

/// <summary>Many thousands of motionless props, placed in world space, without an object for each.</summary>
public sealed class PropField : Visual
{
    private const float CellSize = 32;

    private readonly Dictionary<(int X, int Z), PropCell> cellsByPlace = [];
    private readonly List<PropCell> cells = [];
    private Bounds bounds;

    public int Count { get; private set; }

    public override Bounds Bounds => bounds;

    public void Add(PropKind kind, Vector3 position, float yawDegrees = 0, float scale = 1, Color? tint = null) =>
        Add(kind, position, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(yawDegrees)), new Vector3(scale), tint);

    public void Add(PropKind kind, Vector3 position, Quaternion rotation, Vector3 scale, Color? tint = null)
    {
        var toWorld = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(position);
        var place = ((int)MathF.Floor(position.X / CellSize), (int)MathF.Floor(position.Z / CellSize));
        if (!cellsByPlace.TryGetValue(place, out var cell))
        {
            cells.Add(cellsByPlace[place] = cell = new PropCell());
        }

        var box = kind.Mesh.Bounds.Transformed(toWorld);
        cell.Add(kind, box, new DrawInstance(toWorld, tint ?? Color.White, default));
        bounds = Count++ == 0 ? box : bounds.Including(box);
    }

    internal override void Collect(CameraView view)
    {
        foreach (var cell in cells)
        {
            cell.Collect(view, CastsShadows);
        }
    }
}
