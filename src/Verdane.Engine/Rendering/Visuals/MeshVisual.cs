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

    /// <summary>Set it again after editing it so that it reaches further.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            field = value;
            Stir();
        }
    }

    public override Bounds Bounds => (Mesh?.Bounds ?? default).Transformed(MeshToWorld);

    private protected virtual Matrix4x4 MeshToWorld => Transform.Matrix;

    internal override void Collect(CameraView view)
    {
        var box = Bounds;
        if (Mesh is not null && view.Test(this, box) is var passes and not DrawPasses.None)
        {
            view.Add(this, Mesh, new DrawInstance(MeshToWorld, Tint, Flash), box, passes);
        }
        else
        {
            Rest(box);
        }
    }

    internal override void CollectSurface(Bounds box, List<Vector3> corners)
    {
        if (Mesh is not null && !Material.IsBlended && NearestDistance <= 0 && Bounds.Overlaps(box))
            Mesh.CollectSurface(Transform.Matrix, box, corners);
    }
}
