/*
 * Stands each wanted tree alone at the centre of a lawn and shoots it twice, from above and from
 * eye height. Each tree is removed before the next, as they share the same spot.
 */
namespace Verdane.Gallery;

/// <summary>Trees as both front-ends see them: from above, and by somebody who stands beside them.</summary>
internal sealed class TreesSheet : ISheet
{
    private static readonly Model[] All =
        [Trees.Oaks[0], Trees.Oaks[2], Trees.Maples[0], Trees.Apple, Trees.Birches[0], Trees.Pines[0], Trees.Palms[0], Trees.Dead[0]];

    public string Name => "trees";

    public void Draw(Studio studio)
    {
        new SceneObject("Floor").Add(new Model("Floor", m => m.Tile(400, 400, Palette.Grass)));
        var pictures = new List<Texture>();
        foreach (var tree in All.Where(tree => studio.Wants(tree.Name)))
        {
            var root = new SceneObject("Tree");
            root.Add(tree);
            pictures.Add(studio.Shoot(new Vector3(0, 12, -7), new Vector3(0, 3.5f, 0), 30));
            pictures.Add(studio.Shoot(new Vector3(1.5f, 1.66f, -5), new Vector3(0, 3, 0), 62));
            root.DestroyNow();
        }

        // Four columns hold two trees to a row, since each tree adds its two views side by side.
        studio.Save("Trees", pictures, columns: 4, shrink: 2);
    }
}
