namespace Verdane.Engine.Rendering;

/// <summary>
/// World-space triangles that are rewritten for each camera, in <see cref="Build"/>, which runs only when there is a window to draw in.
/// </summary>
public abstract class DynamicGeometry : Visual
{
    private readonly Mesh mesh = new() { Name = "Dynamic geometry" };
    private int vertexCount;
    private int indexCount;
    private bool isChanged;

    protected DynamicGeometry() => CastsShadows = false;

    public override Bounds Bounds => vertexCount > 0 ? Finished().Bounds : Bounds.Around(Transform.Position, Vector3.Zero);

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
    protected abstract void Build(Camera camera);

    protected void Clear()
    {
        vertexCount = 0;
        indexCount = 0;
        isChanged = true;
    }

    /// <summary>Returns the vertex's index.</summary>
    protected int AddVertex(Vector3 position, Color color, Vector2 uv = default)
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

    /// <summary>Joins four vertices that run clockwise seen from the front.</summary>
    protected void AddQuad(int a, int b, int c, int d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    private static T[] Grown<T>(T[] array)
    {
        Array.Resize(ref array, Math.Max(48, array.Length * 2));
        return array;
    }

    private void AddTriangle(int a, int b, int c)
    {
        if (indexCount + 3 > mesh.Indices.Length)
            mesh.Indices = Grown(mesh.Indices);

        mesh.Indices[indexCount++] = a;
        mesh.Indices[indexCount++] = b;
        mesh.Indices[indexCount++] = c;
        isChanged = true;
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
