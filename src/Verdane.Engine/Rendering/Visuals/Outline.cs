namespace Verdane.Engine.Rendering;

/// <summary>
/// Draws a line around the meshes that its object and the object's children have when it is enabled. To a camera without a focus, which
/// looks out of somebody's eyes, only figures hide it; to one with a focus, all but figures do.
/// </summary>
public sealed class Outline : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>In pixels of a picture 1080 high. At zero nothing is drawn.</summary>
    public float Width { get; set; } = 2;

    /// <summary>Whether a camera with a focus sees it through whatever hides the meshes.</summary>
    public bool ShowsThroughWalls { get; set; }

    internal MeshVisual[] Visuals { get; private set; } = [];

    protected override void OnEnable()
    {
        FindMeshes();
        RenderWorld.Current.Outlines.Add(this);
    }

    protected override void OnStart() => FindMeshes();

    protected override void OnDisable() => RenderWorld.Current.Outlines.Remove(this);

    private void FindMeshes() => Visuals = [.. Object.GetAllInChildren<MeshVisual>(includeInactive: true)];
}
