namespace Verdane.Content.Scenes;

/// <summary>The parts of a built island that the game gives behaviour to.</summary>
/// <param name="Waters">The sea, then the lake.</param>
/// <param name="Lamps">Street lamps and lanterns. They start switched off.</param>
/// <param name="Flames">Empty objects at the base of each fire that belongs to the scenery. Each has a light that is always on.</param>
public sealed record BuiltIsland(
    TerrainVisual Terrain,
    IReadOnlyList<WaterSurface> Waters,
    IReadOnlyList<BuiltHouse> Houses,
    IReadOnlyList<PointLight> Lamps,
    IReadOnlyList<SceneObject> Flames);
