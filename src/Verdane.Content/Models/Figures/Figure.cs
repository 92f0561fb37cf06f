namespace Verdane.Content.Models;

/// <summary>A person or creature that is one skinned mesh, built on first use and shared by all who show it.</summary>
public sealed class Figure(string name, FigureRig rig, Action<MeshBuilder> build)
{
    private readonly Lazy<Mesh> mesh = new(() => rig.Skin(name, build));

    public string Name => name;

    public FigureRig Rig => rig;

    public Mesh Mesh => mesh.Value;

    /// <summary>How much larger than modelled it stands. Its strides, and so its speed, grow with it.</summary>
    public float Scale { get; init; } = 1;

    public float Height => Mesh.Bounds.Max.Y * Scale;

    /// <summary>Scales an object and gives it the bones and the mesh. Add the <see cref="MotionPlayer"/> to the same object.</summary>
    public PlacedFigure AddTo(SceneObject root)
    {
        root.Transform.LocalScale = new Vector3(Scale);
        var placed = rig.AddTo(root);
        return placed with { Visual = placed.Show(root, Mesh, Finishes.Matte) };
    }

    public override string ToString() => name;
}
