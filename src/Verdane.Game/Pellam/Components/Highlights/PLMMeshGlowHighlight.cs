namespace Verdane.Game.Pellam;

/// <summary>Swaps every mesh of a thing for a glowing copy while it is hovered.</summary>
public sealed class PLMMeshGlowHighlight : PLMGrabbableHoverBase
{
    private readonly List<MeshVisual> own = [];
    private readonly List<MeshVisual> copies = [];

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
            copies.Add(copy.Add(new MeshVisual { Mesh = visual.Mesh, Material = Glow }));
        }
    }

    private void Show(bool glowing)
    {
        foreach (var (index, visual) in own.Index())
        {
            if (!visual.Exists())
                continue;

            // Food looks another once it is baked.
            copies[index].Mesh = visual.Mesh;
            copies[index].Object.SetActive(glowing);
            visual.Enabled = !glowing;
        }
    }
}
