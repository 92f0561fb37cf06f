/*
 * Lays a trigger box under each water's surface, and registers the catch chances and the fishing
 * window with the scene.
 */
namespace Verdane.Content.Scenes;

/// <summary>Lets a hook land on the sea and the lake, and decides what bites there.</summary>
internal static class FishingWaters
{
    private const float Depth = 2;

    public static void Add(SceneDraft scene, BuiltIsland island)
    {
        foreach (var water in island.Waters)
        {
            // Capped on each axis by itself, so a sea wider than the island gets a box no wider
            // than the island.
            var size = Vector2.Min(water.Size, Island.Area.Size);
            // Lowered by half its depth, so the top is level with the water.
            water.Object.Add(new BoxCollider { Size = new(size.X, Depth, size.Y), Center = Vector3.Down * (Depth / 2), IsTrigger = true });
        }

        // The shares of each list add up to 1, so raising one means lowering another.
        List<FishingChance> story =
        [
            new(GameItems.RawPerch, 0.52f), new(GameItems.RawTrout, 0.3f), new(GameItems.RawCarp, 0.13f), new(GameItems.RawPike, 0.05f),
        ];
        List<FishingChance> pvp = [new(GameItems.RawPerch, 0.6f), new(GameItems.RawTrout, 0.4f)];
        scene.Add(new FishingSpawnChanceController { itemsToFish = new(story, pvp) });
        scene.AddWorldWindow(InteractableWindowType.FishingGame, FishingGameWindow.Build());
    }
}
