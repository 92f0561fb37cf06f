/*
 * Adds the player's core parts, the balance figures, and the combat, skill and PvP rules of a map.
 * PlayerCoreParts does the work on the player in two passes, Player and then LinkPlayer. On a map,
 * Link finishes what depends on other areas: the ferry, the camera's companions and a respawn
 * point for each Location found.
 */
namespace Verdane.Content.Scenes;

/// <summary>The player's core, combat and progression.</summary>
internal sealed class PlayerSetup : AreaSetup
{
    public override void Boot(SceneDraft scene) => scene.Add(new BalanceManager
    {
        playerStatUpgrades = PlayerBalance.Stats,
        zombieRewards = GameBalance.Data.scalableZombieStats,
        questRewardsConfiguration = QuestRewards.Configuration,
        dailyRewardsConfiguration = DailyRewards.Configuration,
    });

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        SkillManagers.Add(scene);
        CombatGround.Add(scene);
        PvpRules.Add(scene);
        AddArrivalEffect(scene);
    }

    public override void Link(SceneDraft scene)
    {
        if (!scene.IsMap)
            return;

        PvpRules.Link(scene);
        Ferry.Add(scene);
        AddCameraCompanions(scene.Find<CameraController>());
        // FindAll returns a new list, so adding respawn points during the loop does not disturb
        // it. A Location that a later area adds in its own Link would get none.
        foreach (var location in scene.FindAll<Location>())
            AddRespawnPoint(location);
    }

    /// <summary>
    /// Areas listed after this one may find these parts in their own Player; those before it have
    /// to wait for LinkPlayer.
    /// </summary>
    public override void Player(PlayerDraft player) => PlayerCoreParts.Add(player);

    public override void LinkPlayer(PlayerDraft player) => PlayerCoreParts.Link(player);

    private static void AddRespawnPoint(Location location)
    {
        // A location's custom arrival point wins over its own position. The refuge is then looked
        // for near that point, and the spawn lies within a radius of 1 around it, aligned to the
        // ground by the world's collision layers only.
        var arrival = (location.customLocationPosition ?? location.Transform).Position;
        SpawnZones.Mark(location.Object, "Refuge", new Pose(Refuges.Near(arrival))).Add(new PlayerLocationSpawn
        {
            location = location,
            radius = 1,
            alignToGround = true,
            layerMask = LayersConverter.GetLayerMask(LayerType.WorldCollisionTerrain, LayerType.WorldCollision),
        });
    }

    /// <summary>Draws the eye to the player when they first appear.</summary>
    private static void AddArrivalEffect(SceneDraft scene)
    {
        // The holder starts inactive, so the puff does not play as the scene wakes. The callback
        // that sets the effect off is therefore on an active object of its own.
        var holder = scene.Child("Arrival").Inactive();
        var effect = holder.Add(new EffectFollowObj { timeToDisable = 2, minQualityLvl = 1 });
        effect.ToRun.Wire(WorldEffects.DropPuff(holder).Play);
        scene.Add(new LocalPlayerEffectCallback { effectToRun = effect });
    }

    private static void AddCameraCompanions(CameraController rig)
    {
        // The rig may hold several cameras, and the scene is still asleep, so inactive ones are
        // searched too and the tag decides. With no camera tagged as the main one, First throws.
        var eye = rig.Object.GetAllInChildren<Camera>(includeInactive: true).First(camera => camera.Object.CompareTag(GameTags.MainCamera));
        rig.playerCameraAnimationController = AimZoom.Add(eye);
        // Each mask has three distances in rising order, and at every step enemies and people
        // reach further than items and arrows: 70 against 40, 100 against 55, 140 against 70.
        rig.Object.Add(new LayerCullDistancesController
        {
            mainCamera = eye,
            layerCullDistances =
            [
                new(LayersConverter.GetLayerMask(LayerType.Item, LayerType.Arrow), [40, 55, 70]),
                new(LayersConverter.GetLayerMask(LayerType.Enemy, LayerType.NPC), [70, 100, 140]),
            ],
        });
    }
}
