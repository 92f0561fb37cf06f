/*
 * OnStart records the material of each mesh under Target, hover enter puts one other material on
 * them all, and hover exit gives each its recorded one back.
 */
namespace Verdane.Game.Pellam;

/// <summary>Shows the socket in another material, one for what fits and one for what does not.</summary>
public sealed class PLMSocketHoverMaterial : PLMSocketHoverAction
{
    private readonly Dictionary<MeshVisual, Material> originals = [];

    public Material? InvalidMaterial { get; set; }

    public Material? ValidMaterial { get; set; }

    public override void OnHoverEnter(PLMSocket socket, PLMGrabbable? grabbable, bool isValid)
    {
        if ((isValid ? ValidMaterial : InvalidMaterial) is not { } material)
            return;
        foreach (var visual in originals.Keys)
            visual.Material = material;
    }

    public override void OnHoverExit(PLMSocket socket, PLMGrabbable? grabbable, bool isValid)
    {
        foreach (var (visual, material) in originals)
            visual.Material = material;
    }

    protected override void OnStart()
    {
        // Read only once, so a mesh added later is left alone, and a material changed later is
        // lost at the next exit.
        foreach (var visual in Target?.Object.GetAllInChildren<MeshVisual>(includeInactive: true) ?? [])
            originals[visual] = visual.Material;
    }
}
