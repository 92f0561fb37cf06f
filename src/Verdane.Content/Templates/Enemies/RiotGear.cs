/*
 * Puts riot armour on an enemy whose body and stats already exist. Add builds a fixed metal plate
 * for the shield, describes three pieces through Piece, and leaves the choice among them to the
 * armour controller. The same shield hit box goes to the armour and to the switcher that holds the
 * shielded and the default motion graph.
 */
namespace Verdane.Content.Templates;

/// <summary>The shield, helmet and breastplate of an armoured zombie, which wears at least two of them.</summary>
internal static class RiotGear
{
    public static void Add(EnemyAssembly enemy)
    {
        var body = enemy.Body;

        // It covers the whole front, however the arm swings, so the player can rely on where it is.
        var cover = enemy.Root.Child("Cover").At(0, 0.85f, 0.5f).OnLayer(LayerType.HitBox);
        var plate = cover.Add(new BoxCollider { Size = new(0.85f, 1.4f, 0.1f) });
        var shield = enemy.AddHitBox(plate, SimplifiedBodyPart.Other, HitSurfaceType.Metal);
        var armor = enemy.Root.Add(new RandomizableArmorController
        {
            damageModifierController = enemy.Stats.damageModifierController!,
            minAmountOfParts = 2,
            ArmorParts =
            [
                Piece(ZombieGear.Shield, body.Figure.Sockets[FigureSockets.LeftHand], SimplifiedBodyPart.Other, 0.25f, shield),
                Piece(ZombieGear.Helmet, body.Head, SimplifiedBodyPart.Head, 0.8f),
                Piece(ZombieGear.Breastplate, body.Chest, SimplifiedBodyPart.Chest, 0.7f),
            ],
        });
        // The default graph is read from the player here, so the body must have its graph before
        // Add is called.
        enemy.Root.Add(new ArmoredZombieAnimatorSwitcher
        {
            armorController = armor,
            animator = body.Player,
            shieldHitbox = shield,
            shieldAnimatorOverride = EnemyGraphs.Of(enemy.Kind, EnemyClips.Shielded),
            defaultAnimatorOverride = body.Player.Graph!,
        });
    }

    /// <summary>
    /// Hangs the model on the bone and ties a damage multiplier to one body part. Only the shield
    /// passes a hit box; for helmet and breastplate the list is empty, and they count through
    /// CoveredParts.
    /// </summary>
    private static ArmorPart Piece(
        Model model, Transform bone, SimplifiedBodyPart part, float letsThrough, params List<BodyPartHitbox> hitboxes) => new()
    {
        CoveredParts = [part],
        ArmorVisuals = [bone.Object.Child(model.Name).Add(model).Object],
        ArmorHitboxes = hitboxes,
        ModifierData = new ArmorDamageModifierData
        {
            OverrideBaseMultiplier = true,
            Priority = 1,
            DamageModifier = new PartDamageModifier { AffectedPart = part, ModifierValue = letsThrough },
        },
    };
}
