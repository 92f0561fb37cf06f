/*
 * Swaps the material on a world indicator's renderer by looking the requested type up in a table,
 * with the renderer's present material as the fallback.
 */
namespace Verdane.Game.World;

/// <summary>The looks of an indicator in the world.</summary>
public sealed class SpecificIndicatorMaterialChanger : Component, ISpecificIndicatorIconChanger
{
    [Wired] internal Visual iconRenderer;
    internal Dictionary<SpecificMarkerIconType, Material> materialsList = [];

    public void ChangeIcon(SpecificMarkerIconType type) => ChangeMaterial(materialsList.GetValueOrDefault(type, iconRenderer.Material));

    public void ChangeMaterial(Material material) => iconRenderer.Material = material;
}
