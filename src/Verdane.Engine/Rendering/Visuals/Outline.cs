namespace Verdane.Engine.Rendering;

/// <summary>
/// Draws a line around the meshes of its object and of the object's children, also through whatever hides them. Only figures hide it, and
/// only from a camera without a focus, which looks out of somebody's eyes.
/// </summary>
public sealed class Outline : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>In pixels of a picture 1080 high. At zero nothing is drawn.</summary>
    public float Width { get; set; } = 2;

    internal MeshVisual[] Visuals { get; private set; } = [];

    /// <summary>Looks for the meshes again, after some were added or removed. Enabling does this too.</summary>
    public void FindMeshes() => Visuals = [.. Object.GetAllInChildren<MeshVisual>(includeInactive: true)];

    protected override void OnEnable()
    {
        FindMeshes();
        RenderWorld.Current.Outlines.Add(this);
    }

    protected override void OnStart() => FindMeshes();

    protected override void OnDisable() => RenderWorld.Current.Outlines.Remove(this);
}
