/*
 * Assigns the same material array to each listed visual when the base class finds an entry for the
 * platform.
 */
namespace Verdane.Game.World;

/// <summary>Gives some visuals a platform's materials.</summary>
public sealed class MaterialGraphicPlatformChanger : GraphicPlatformChanger<Material[]>
{
    internal List<Visual> renderersToChange = [];

    protected override void Apply(Material[] materials) => renderersToChange.ForEach(visual => visual.Materials = materials);
}
