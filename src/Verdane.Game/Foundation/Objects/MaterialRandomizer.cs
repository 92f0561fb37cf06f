/*
 * Draws a random material for the main visual and copies it to the coarser ones, on each enable or
 * once at start, as everytimeOnEnable chooses.
 */
namespace Verdane.Game.Foundation;

/// <summary>Gives a visual and its coarser versions one material drawn from a list.</summary>
public sealed class MaterialRandomizer : Component
{
    [Wired] internal Visual render;
    internal List<Visual> lodRenders = [];
    internal List<Material> materials = [];
    internal bool everytimeOnEnable;

    public void RandomizeMaterial()
    {
        // With an empty list the visual keeps its material, which the sync still copies to the
        // coarser ones.
        if (materials.Count > 0)
            render.Material = Rng.Pick(materials);
    }

    public void SyncMaterialsInAllRenders() => lodRenders.ForEach(coarser => coarser.Material = render.Material);

    protected override void OnEnable() => ChooseWhen(everytimeOnEnable);

    protected override void OnStart() => ChooseWhen(!everytimeOnEnable);

    private void ChooseWhen(bool isDue)
    {
        if (!isDue)
            return;
        RandomizeMaterial();
        SyncMaterialsInAllRenders();
    }
}
