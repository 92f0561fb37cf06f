/*
 * Derives the spawned chests from the templates in StorageTemplates. Stocked adds a component that
 * fills a chest from a loot table, and Parachuted gives the air drop a canopy and a smoking flare.
 * The canopy's motion graph follows the state of the AirDropController.
 */
namespace Verdane.Content.Templates;

/// <summary>The chests that spawners put out.</summary>
internal static class LootChests
{
    public static readonly Template Plain = Stocked(StorageTemplates.Chest, LootTables.Chest);
    public static readonly Template Rich = Stocked(StorageTemplates.RichChest, LootTables.RichChest);

    public static readonly Template Parachuted = StorageTemplates.AirDrop.Variant("ParachutedAirDrop", root =>
    {
        var canopy = root.Child("Parachute").At(0, 0.8f, 0);
        canopy.Add(Chests.Parachute);
        root.Add(new AirDropController { animator = canopy.Add(new MotionPlayer(CanopyGraph())) });
        var flare = root.Child("Flare").At(0.9f, 0.1f, 0);
        FireEffects.Smoke(flare);
        root.Add(new DistanceFromCameraDisabler { gameObjectsWithBoolToDisable = [new(flare)], minDistanceToDisable = 90 });
    });

    /// <summary>
    /// The base must be a chest that carries a NetworkedStorageItemsController, as those made by
    /// StorageTemplates.Shared do; Stash and Safe have other storages.
    /// </summary>
    private static Template Stocked(Template chest, ItemsRandomizer loot) => chest.Variant("Stocked" + chest.Name, root =>
    {
        root.Add(new SpawnTransformSync());
        root.Add(new TakeoverAuthoritySetter { claimsOnlyFromOldOwner = true });
        root.Add(new SelfStockingStorage { storage = root.Require<NetworkedStorageItemsController>(), itemsRandomizer = loot });
    });

    private static MotionGraph CanopyGraph()
    {
        var layer = new MotionLayer("Canopy");
        var folded = layer.State("Folded", MotionClip.Loop("Folded", 1, frame => frame.Scale(BoneName.Self, new Vector3(0.01f))));
        var open = layer.State("Open", MotionClip.Loop("Open", 4, frame =>
        {
            frame.Scale(BoneName.Self, Vector3.One);
            // Sine and cosine together keep the tilt at about 7 degrees while its direction goes
            // round: (0, 7) at the start, (7, 0) after a quarter. The end meets the start, so the
            // loop has no jump.
            frame.Turn(BoneName.Self, 7 * MathF.Sin(frame.Progress * MathF.Tau), 0, 7 * MathF.Cos(frame.Progress * MathF.Tau));
        }));
        folded.To(open).When(AirDropController.State.Is(AirDropController.Flying));
        open.To(folded).When(AirDropController.State.Is(AirDropController.Dropped)).Fade(1.2f);
        return new MotionGraph("Parachute", layer);
    }
}
