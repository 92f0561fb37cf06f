/*
 * Furnishes the scene for combat, with Add as the way in. It registers the pooled effects, builds
 * the rules for marks left by hits, sets out practice targets at the camp's anchors and scatters
 * hazards. Marks are described by Rule and gathered in one DecalsPlacerController, while hazards
 * take their positions from the island's drums and enemy areas, so they follow changes to the map.
 */
using Source = Verdane.Game.Combat.DecalSourceType;

namespace Verdane.Content.Scenes;

/// <summary>What the island needs for fighting: pooled effects, marks, things to practise on and hazards.</summary>
internal static class CombatGround
{
    /// <summary>
    /// Shared by all the searches for barrel and fire spots; another number gives another layout.
    /// </summary>
    private const int HazardSeed = 41;

    public static void Add(SceneDraft scene)
    {
        scene.Add(new EffectsPoolController
        {
            effectsToPool =
            [
                (CombatEffects.BulletTag, CombatEffects.Bullet, 48),
                (EffectTag.Baking, CombatEffects.Baking, 4),
                (EffectTag.Burning, CombatEffects.Burning, 4),
            ],
        });
        AddDecals(scene.Child("Decals"));

        // Targets and dummies share one parent, so the disabler below needs only this object to
        // deal with them all.
        var range = scene.Child("Practice");
        foreach (var spot in Places.Camp.Anchors(AnchorKind.Target))
            range.Child(PracticeTargets.Bullseye).At(spot.Pose);
        foreach (var spot in Places.Camp.Anchors(AnchorKind.Dummy))
            range.Child(PracticeTargets.Dummy).At(spot.Pose);
        scene.Add(new GameModeObjectDisabler { rpgOnlyObjects = [range] });
        AddHazards(scene.Child("Hazards"));
    }

    private static void AddDecals(SceneObject root)
    {
        Source[] blows = [Source.BulletHit, Source.MeleeHit];
        var onPlayers = Rule(CombatEffects.Wound, 8, blows, GameTags.Player);
        // Wounds on players carry two extra conditions, one about PVP and one about the local
        // player. The wounds on zombies and animals further down have neither.
        onPlayers.displayConditions = [root.Add(new PVPDecalDisplayCondition()), root.Add(new IsNotLocalPlayerDecalDisplayCondition())];
        // These name no surface, so Rule marks them as working on all of them; the condition
        // assigned below is what narrows them to things.
        SurfaceDecalDisplayController[] onThings =
        [
            Rule(CombatEffects.HoleInWall, 32, [Source.BulletHit]),
            Rule(CombatEffects.Cut, 8, [Source.MeleeHit]),
            Rule(CombatEffects.TomatoStain, 8, [Source.TomatoSplash]),
            Rule(CombatEffects.CarrotStain, 8, [Source.CarrotSplash]),
            Rule(CombatEffects.PetrolStain, 8, [Source.PetrolSplash]),
        ];
        // A single condition object is shared by all five rules, so a change to it affects them
        // together.
        var isThing = root.Add(new IsThingDecalDisplayCondition());
        foreach (var rule in onThings)
            rule.displayConditions = [isThing];

        root.Add(new DecalsPlacerController
        {
            decalDisplayControllers =
            [
                onPlayers,
                Rule(CombatEffects.Wound, 12, [.. blows, Source.DamageOverTimeBuff], GameTags.Zombie, GameTags.ZombieBoss, GameTags.Animal),
                Rule(CombatEffects.HoleInGround, 24, [Source.BulletHit], GameTags.Terrian),
                .. onThings,
            ],
        });
    }

    /// <summary>
    /// The count belongs to one rule, not to the mark: wounds have 8 for players and another 12 for
    /// creatures. Leaving out the surfaces means every surface, not none.
    /// </summary>
    private static SurfaceDecalDisplayController Rule(Template mark, int count, Source[] sources, params GameTags[] surfaces) => new()
    {
        decalPrefabs = [mark],
        totalDecalsNumber = count,
        sourceTypes = [.. sources],
        surfaceTypes = [.. surfaces],
        isWorkingOnAllSurfaces = surfaces.Length == 0,
    };

    private static void AddHazards(SceneObject root)
    {
        // Only the drum's position is used, so the spill does not take on its turn.
        foreach (var drum in Island.PosesOf(Goods.ToxicDrum))
            root.Child(Hazards.AcidSpill).At(drum.Position);

        // Where people once fought: barrels among the infected, and here and there a fire that has not gone out.
        Place[] fought = [Places.Town, Places.Farm, Places.Wreck, Places.Quarry, Places.PowerStation, Places.Prison];
        foreach (var place in fought)
        {
            foreach (var (index, area) in place.Anchors(AnchorKind.Enemies).Index())
            {
                // Zip stops at the shorter list. The first enemy area of a place gets a barrel on
                // the first spot and a fire on the second; later areas get one barrel and leave
                // the second spot empty. Should only one spot be found, the fire is dropped.
                var spots = Island.ClearSpots(area.Position, area.Radius, count: 2, HazardSeed);
                foreach (var (spot, hazard) in spots.Zip(index == 0 ? [Hazards.Barrel, Hazards.BurningGround] : new[] { Hazards.Barrel }))
                    root.Child(hazard).At(spot);
            }
        }
    }
}
