namespace Verdane.Engine.Rendering;

/// <summary>
/// World-space triangles that are rewritten often. Either clear and fill it from outside, or derive from it and fill it in
/// <see cref="Build"/>, which runs for each camera and only when there is a window to draw in.
/// </summary>
public class DynamicGeometry : Visual
{
    private readonly Mesh mesh = new() { Name = "Dynamic geometry" };
    private int vertexCount;
    private int indexCount;
    private bool isChanged;

    public DynamicGeometry() => CastsShadows = false;

    public override Bounds Bounds => vertexCount > 0 ? Finished().Bounds : Bounds.Around(Transform.Position, Vector3.Zero);

    public void Clear()
    {
        vertexCount = 0;
        indexCount = 0;
        isChanged = true;
    }

    /// <summary>Returns the vertex's index.</summary>
    public int AddVertex(Vector3 position, Color color, Vector2 uv = default)
    {
        if (vertexCount == mesh.Positions.Length)
        {
            mesh.Positions = Grown(mesh.Positions);
            mesh.Colors = Grown(mesh.Colors);
            mesh.Uvs = Grown(mesh.Uvs);
        }

        mesh.Positions[vertexCount] = position;
        mesh.Colors[vertexCount] = color;
        mesh.Uvs[vertexCount] = uv;
        isChanged = true;
        return vertexCount++;
    }

    public void AddTriangle(int a, int b, int c)
    {
        if (indexCount + 3 > mesh.Indices.Length)
            mesh.Indices = Grown(mesh.Indices);

        mesh.Indices[indexCount++] = a;
        mesh.Indices[indexCount++] = b;
        mesh.Indices[indexCount++] = c;
        isChanged = true;
    }

    /// <summary>Joins four vertices that run clockwise seen from the front.</summary>
    public void AddQuad(int a, int b, int c, int d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    /// <summary>Adds a rectangle that shows the whole texture; the two vectors reach from its centre to its edges.</summary>
    public void AddQuad(Vector3 center, Vector3 right, Vector3 up, Color color) => AddQuad(
        AddVertex(center - right + up, color, Vector2.Zero),
        AddVertex(center + right + up, color, Vector2.UnitX),
        AddVertex(center + right - up, color, Vector2.One),
        AddVertex(center - right - up, color, Vector2.UnitY));

    internal sealed override void Collect(CameraView view)
    {
        try
        {
            Build(view.Camera);
        }
        catch (Exception exception)
        {
            // As with any other hook, one faulty component must not end the frame.
            Log.Exception(exception, this);
            Clear();
        }

        if (indexCount > 0 && view.Test(this, Bounds) is var passes and not DrawPasses.None)
            view.Add(this, mesh, new DrawInstance(Matrix4x4.Identity, Tint, Flash), Bounds, passes);
    }

    /// <summary>Called just before a camera draws, so that the triangles can be turned towards it.</summary>
    protected virtual void Build(Camera camera)
    {
    }

    private static T[] Grown<T>(T[] array)
    {
        Array.Resize(ref array, Math.Max(48, array.Length * 2));
        return array;
    }

    private Mesh Finished()
    {
        if (isChanged)
        {
            mesh.MarkChanged(vertexCount, indexCount);
            isChanged = false;
        }

        return mesh;
    }
}
