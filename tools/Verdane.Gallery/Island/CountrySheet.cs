/*
 * Photographs the island as a whole: its map, a dozen or so open spots, the road and the house
 * interiors. The local Save runs through a lazy sequence only when the studio wants that name.
 */
namespace Verdane.Gallery;

/// <summary>The map, the land between the places as the game's camera sees it, and the rooms under the roofs.</summary>
internal sealed class CountrySheet : ISheet
{
    public string Name => "country";

    public void Draw(Studio studio)
    {
        var set = new IslandSet(studio);
        studio.Save("Map", [IslandMap.Picture]);
        var spots = Island.ClearSpots(Vector3.Zero, 290, 12);
        Save("Country", spots.Select(set.FromAbove));
        Save("Afoot", spots.Select((spot, i) => set.FromEyeHeight(spot, spot + Quaternion.FromYaw(i * 70) * Vector3.UnitZ * 20)));
        // Takes one point in 42 along the road: 20, 62, 104 and so on.
        Save("Road", Roads.Loop.Points.Where((_, i) => i % 42 == 20).Select(set.FromAbove));

        // The roofs stay off from here on, so the outdoor pictures must be saved before this loop
        // and the rooms after it.
        foreach (var house in set.Built.Houses)
            house.Roof.Enabled = false;
        Save("Rooms", set.Built.Houses.DistinctBy(house => house.Interior).Select(house => set.FromAbove(house.Root.Transform.Position)));

        void Save(string name, IEnumerable<Texture> pictures)
        {
            if (studio.Wants(name))
                studio.Save(name, [.. pictures], columns: 3, shrink: 2);
        }
    }
}
