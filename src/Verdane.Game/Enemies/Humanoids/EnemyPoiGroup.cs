namespace Verdane.Game.Enemies;

/// <summary>The points of interest of one place, and who may turn up there.</summary>
public sealed class EnemyPoiGroup : Component
{
    internal List<PointOfInterestController> pois = [];

    public List<Enemy> AvailableCharacters { get; init; } = [];

    public IReadOnlyList<PointOfInterestController> Pois => pois;

    /// <summary>The points of interest that were free at the last <see cref="UpdatePois"/>.</summary>
    public IReadOnlyList<PointOfInterestController> AvailablePois { get; private set; } = [];

    public void UpdatePois() => AvailablePois = pois.FindAll(poi => poi.Exists() && poi.IsAvaible());

    public Enemy GetRandomEnemy() => Rng.Pick(AvailableCharacters);
}
