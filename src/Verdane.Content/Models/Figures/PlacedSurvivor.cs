namespace Verdane.Content.Models;

/// <summary>A survivor in a scene: its bones, and the object of each body region and each garment.</summary>
public sealed record PlacedSurvivor(
    PlacedFigure Figure,
    IReadOnlyDictionary<BodyRegion, SceneObject> Regions,
    IReadOnlyDictionary<Garment, SceneObject> Garments)
{
    /// <summary>Puts on garments of the <see cref="Wardrobe"/>, for a survivor that no game code dresses.</summary>
    public void Wear(IEnumerable<Garment> garments)
    {
        foreach (var garment in garments)
        {
            Garments[garment].SetActive(true);
            foreach (var (region, holder) in Regions.Where(entry => (garment.Hides | garment.Shows).HasFlag(entry.Key)))
                holder.SetActive(garment.Shows.HasFlag(region));
        }
    }
}
