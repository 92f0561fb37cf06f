namespace Verdane.Game.Pellam;

/// <summary>Swaps every mesh of a thing for a glowing copy while it is hovered.</summary>
public sealed class PLMMeshGlowHighlight : PLMGrabbableHoverBase
{
    private readonly List<MeshVisual> own = [];
    private readonly List<SceneObject> copies = [];

    /// <summary>What the copies are made of: the material "GrabbableHighlight".</summary>
    [Wired] public Material Glow { get; set; }

    public override void Hover() => Show(glowing: true);

    public override void Unhover() => Show(glowing: false);

    public override void Enable()
    {
    }

    public override void Disable()
    {
    }

    protected override void OnCreate()
    {
        Object.GetAllInChildren(own, includeInactive: true);
        foreach (var visual in own)
        {
            var copy = visual.Object.Child("HighlightMesh").Inactive();
            copy.Add(new MeshVisual { Mesh = visual.Mesh, Material = Glow });
            copies.Add(copy);
        }
    }

    private void Show(bool glowing)
    {
        foreach (var copy in copies)
        {
            if (copy.Exists())
                copy.SetActive(glowing);
        }

        foreach (var visual in own)
        {
            if (visual.Exists())
                visual.Enabled = !glowing;
        }
    }
}
