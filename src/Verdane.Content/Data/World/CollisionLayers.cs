using static Verdane.Game.Foundation.LayerType;

namespace Verdane.Content.Data;

/// <summary>Which layers meet in the physics, and the masks that the top-down player looks through.</summary>
public static class CollisionLayers
{
    public static LayerMask Scenery => LayersConverter.GetLayerMask(WorldCollision, WorldCollisionTerrain);

    /// <summary>What stops the laser and catches an arrow.</summary>
    public static LayerMask Shootable => Scenery | LayersConverter.GetLayerMask(Default, LayerType.Enemy, HitBox, Vehicle);

    /// <summary>What loot and litter pass through: a horde would kick them about without end.</summary>
    public static LayerMask Creatures => LayersConverter.GetLayerMask(LayerType.Enemy, HitBox, NPC);

    public static void Apply()
    {
        KeepApart(Player, Player, LayerType.Item, HitBox, Arrow);
        KeepApart(HitBox, HitBox, LayerType.Enemy, NPC);
        KeepApart(Arrow, Arrow, LayerType.Item, Interactable);

        // Nothing stops a walking creature, so a horde would turn the cars over. Their bumpers see to it.
        KeepApart(TrafficSimulation, LayerType.Enemy, HitBox, NPC);
        OnlyMeets(CollideOnlyWithPlayer, Player);
        OnlyMeets(PlayerSensor, LayerType.Item, Interactable, Player);
        OnlyMeets(Water);

        // Feelers for what is in the way. In a crowd, each would feel all the others.
        OnlyMeets(Ignore_Raycast, WorldCollision);
    }

    private static void KeepApart(LayerType layer, params ReadOnlySpan<LayerType> others)
    {
        foreach (var other in others)
            PhysicsWorld.SetLayersCollide(LayersConverter.GetLayerNr(layer), LayersConverter.GetLayerNr(other), false);
    }

    private static void OnlyMeets(LayerType layer, params LayerType[] others) =>
        KeepApart(layer, [.. Enum.GetValues<LayerType>().Except(others)]);
}
