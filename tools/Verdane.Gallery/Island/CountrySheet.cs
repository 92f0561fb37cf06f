namespace Verdane.Gallery;

/// <summary>The map, the land between the places as the game's camera sees it, and the rooms under the roofs.</summary>
internal sealed class CountrySheet : ISheet
{
    public string Name => "country";

    public void Draw(Studio studio)
    {
        var set = new IslandSet(studio);
        studio.Save("Map", [IslandMap.Picture]);
        studio.Save("Country", [.. Island.ClearSpots(Vector3.Zero, 290, 12).Select(set.FromAbove)], columns: 3, shrink: 2);
        studio.Save("Road", [.. Roads.Loop.Points.Where((_, i) => i % 42 == 20).Select(set.FromAbove)], columns: 3, shrink: 2);

        foreach (var house in set.Built.Houses)
            house.Roof.Enabled = false;
        var rooms = set.Built.Houses.DistinctBy(house => house.Interior).Select(house => set.FromAbove(house.Root.Transform.Position));
        studio.Save("Rooms", [.. rooms], columns: 3, shrink: 2);
    }
}
