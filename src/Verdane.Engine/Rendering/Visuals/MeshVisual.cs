namespace Verdane.Engine.Rendering;

/// <summary>Shows a mesh at its object's pose. Visuals with the same mesh and material are drawn in one call.</summary>
public class MeshVisual : Visual
{
    public MeshVisual()
    {
    }

    public MeshVisual(Mesh mesh, Material? material = null)
    {
        Mesh = mesh;
        Material = material ?? Material.Default;
    }

    public Mesh? Mesh { get; set; }

    public override Bounds Bounds => (Mesh?.Bounds ?? default).Transformed(Transform.Matrix);

    internal override void Collect(CameraView view)
    {
        if (Mesh != null && Bounds is var box && view.Test(this, box) is var passes and not DrawPasses.None)
        {
            view.Add(this, Mesh, new DrawInstance(Transform.Matrix, Tint, Flash), box, passes);
        }
    }

    internal override void CollectSurface(Bounds box, List<Vector3> corners)
    {
        if (Mesh == null || Material.IsBlended || NearestDistance > 0 || !Bounds.Overlaps(box))
        {
            return;
        }

        var toWorld = Transform.Matrix;
        var first = corners.Count;
        foreach (var index in Mesh.Indices.AsSpan(0, Mesh.IndexCount))
        {
            corners.Add(Vector3.Transform(Mesh.Positions[index], toWorld));
        }

        if (toWorld.GetDeterminant() < 0)
        {
            corners.Reverse(first, Mesh.IndexCount);
        }
    }
}
