/*
 * Makes one bag template for each rarity from common to legendary, and the lists that say which
 * bags are dropped and how likely each is. Box does the building: it merges its loot pools into
 * one list for a ChestController, and adds a trigger, a solid hull and a falling effect with a
 * glow. The lists refer to the finished templates.
 */
namespace Verdane.Content.Templates;

/// <summary>The bags that enemies sometimes leave, each with one item in it and a glow in the colour of its rarity.</summary>
internal static class LootBoxes
{
    public static readonly Template Common = Box(RarityType.Common, LootPools.Provisions, LootPools.Junk);
    public static readonly Template Rare = Box(RarityType.Rare, LootPools.Medicine, LootPools.Parts, LootPools.Explosives);
    public static readonly Template Epic = Box(RarityType.Epic, LootPools.Schematics);
    public static readonly Template Legendary = Box(RarityType.Legendary, LootPools.Gear);

    /// <summary>
    /// Static fields are set from top to bottom, so both lists must stay below the templates, or
    /// they would hold nulls.
    /// </summary>
    public static readonly List<(Template Box, float Chance)> OfBosses = [(Legendary, 0.35f), (Epic, 1)];
    public static readonly List<(Template Box, float Chance)> OfOthers = [(Epic, 0.01f), (Rare, 0.05f), (Common, 0.1f)];

    /// <summary>
    /// Built anew at each read, so a caller that changes its list does not affect the others.
    /// </summary>
    public static List<LootController.RarityToLoot> ByRarity =>
        [new(RarityType.Common, Common), new(RarityType.Rare, Rare), new(RarityType.Epic, Epic), new(RarityType.Legendary, Legendary)];

    private static Template Box(RarityType rarity, params LootItemsPool[] pools) => new($"{rarity} loot box", root =>
    {
        ItemParts.Show(root, TreasureModels.LootBag, leastLength: 0.6f);
        // Pools of A, B and of B, C give A, B, C: an item in two pools is listed once.
        var loot = new ItemsList { items = [.. pools.SelectMany(pool => pool.ItemsData).Select(entry => entry.Item).Distinct()] };
        root.OnLayer(LayerType.CollideOnlyWithPlayer).AddTrigger(radius: 1.3f);
        root.Add(new ItemPieceTrigger { item = root.Add(new ChestController { rarity = rarity, possibleLoot = loot }) });

        // Round and weighted at the bottom, so that it always ends upright.
        root.Child("Hull").OnLayer(LayerType.Item).Add(new SphereCollider { Radius = 0.25f, Center = Vector3.Up * 0.25f });
        // The hull spans heights 0 to 0.5, so a centre of mass at zero lies at its lowest point.
        root.Add(new RandomizedObjectFallEffect
        {
            body = root.Add(new Body
            {
                Drag = 1, AngularDrag = 6, CenterOfMass = Vector3.Zero, IsContinuous = true, PassesThrough = CollisionLayers.Creatures,
            }),
            particles = WorldEffects.LootGlow(root, GamePalette.Colors.GetRarityColor(rarity)),
            particleRotationOffset = Vector3.Zero,
            explosionForce = 1.5f,
            maxUpwardsForce = 3,
        });
        // Has to follow LootGlow, whose emitters it keeps from playing as soon as they are
        // enabled.
        root.GetAllInChildren<ParticleEmitter>(includeInactive: true).ForEach(layer => layer.PlaysOnEnable = false);
    });
}
