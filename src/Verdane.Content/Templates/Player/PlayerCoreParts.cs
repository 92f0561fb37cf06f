/*
 * Assembles the parts that a player draft needs under any front-end and wires them to its
 * PlayerController. The order is Add, Link, then GatherParts. Add creates the inventory, health,
 * needs and buff receiver and stores them in the controller's fields, which Link reads back while
 * it fetches the parts that others have supplied. GatherParts comes last because it lists what the
 * draft holds at that moment. Health is the hub: needs, stats, buffs, loot and spawn protection
 * are all handed the same PlayerHealth.
 */
namespace Verdane.Content.Templates;

/// <summary>What every player has, whichever front-end steers it: identity, health, defence, hands, needs and buffs.</summary>
internal static class PlayerCoreParts
{
    /// <summary>
    /// The controller, capsule and models controller are looked up here and not created, so they
    /// must be on the draft beforehand. The controller's fields are filled step by step, and later
    /// steps read earlier ones: AddHealth, for instance, takes playerModelsController from it.
    /// </summary>
    public static void Add(PlayerDraft player)
    {
        var (root, walker) = (player.Root, player.Walker);
        var controller = player.Find<PlayerController>();
        controller.movementTransformRoot = walker.Transform;
        controller.characterController = player.Find<CharacterCapsule>();
        controller.playerModelsController = player.Find<PlayerModelsController>();
        controller.upgradeStrategy = PlayerBalance.Stats;
        controller.playerIdentity = root.Add(new PlayerIdentity { playerController = controller });
        controller.inventory = walker.Child("Inventory").Add(new InventoryController
        {
            playerController = controller, distanceInView = FrontEnd.Current.Fittings.DistanceInView,
        });
        root.Add(new LastWeaponKeeper { inventory = controller.inventory });
        controller.playerStaminaController = root.Add(new StaminaController());
        controller.playerDeathController = root.Add(new PlayerDeathController { respawnTime = new(story: 5, pvp: 8) });
        controller.killReward = new KillReward
        {
            expRewardAmount = 25, basicCurrenctRewardAmount = 40, randomRewardVariance = new(1.2f, 1.6f),
        };

        // Health has to exist before the needs, whose damage and regeneration parts hold a
        // reference to it, and before the stats list and the buff receiver below.
        var health = controller.playerHealth = AddHealth(controller);
        (controller.playerNeedsController, controller.playerNeedsHealthRegenController) = PlayerNeedsParts.Add(root.Child("Needs"), health);
        // The needs are spread in from their controller, so a need added in PlayerNeedsParts
        // reaches the stats, and with them the restorer, without a change here.
        var stats = root.Add(new PlayerStatsManager
        {
            playerStats = [health, controller.playerStaminaController, .. controller.playerNeedsController.PlayerNeeds],
        });

        // Whoever takes a bandage in a fight may not live to see a later one.
        root.Add(new PlayerStatsRestorer { statsManager = stats, effectTickInterval = 0.25f });

        controller.buffsEffectCollector = root.Add(new PlayerBuffsEffectReceiver { allBuffs = PlayerBuffs.Timed, health = health });
        BuffVisuals.Add(controller.buffsEffectCollector, walker);
        PlayerEffectParts.Add(walker);

        // The camp's people walk round a player; the dead are meant to get at them.
        walker.Add(new WalkObstacle { Radius = 0.45f, AsksCourtesy = true });
        // An interacter that is already on the walker is kept with its own settings; without this
        // test such a player would carry two.
        if (walker.Get<PlayerInteracter>() is null)
            walker.Add(new PlayerInteracter { playerController = controller });
        walker.Child("NamePlate").At(0, 2.5f, 0)
            .Add(new PlayerInfoAboveHeadDisplay { playerController = controller, minDistanceToAutoShow = new(story: 25, pvp: 8) });
        walker.Add(new PlayerLootDropper
        {
            playerHealth = health,
            bagTemplate = StorageTemplates.PlayerBag,
            dropOffset = new(0, 0.05f, 0),
            pvpDefaultItems = StartingKits.Pvp,
        });

        var skins = root.Add(new WeaponsSkinsSynchronization { inventoryController = controller.inventory });
        // The changed item is ignored: whatever the change was, it sends the weapon skins again.
        controller.inventory.OnItemChange += _ => skins.CallRPCSyncWeaponSkinFromOwner();
    }

    /// <summary>Takes what the front-end and the other areas have added.</summary>
    public static void Link(PlayerDraft player)
    {
        // The inventory, health, death controller and buff receiver used below were assigned in
        // Add, so calling Link first would find them unset.
        var controller = player.Find<PlayerController>();
        controller.aggroTarget = player.Find<AggroTarget>();
        controller.inventory.itemReleaser = player.Find<IItemReleaser>();
        controller.inventory.itemToHandsSetter = player.Find<IItemToHandsSetter>();
        controller.playerDeathController.IDeathControllerImplementation = player.Find<IDeathController>();

        // A player from the pool has lost what its improvements and training had added.
        controller.OnLocalPlayerLoaded += controller.playerHealth.UpdateFromSaveMaxHp;
        controller.OnLocalPlayerLoaded += controller.playerHealth.UpdateFromSaveHpRegen;
        controller.OnLocalPlayerLoaded += controller.Speed.UpdateFromSaveMovementSpeed;
        PlayerSoundParts.Add(player, controller);
        AddUpkeep(player, controller);

        // The animator events belong to the animated figure, so AnimationComponent goes on that
        // same object and not on the player's root. Resting passes through RestIfLocal, whereas
        // standing up cancels the rest with no ownership test at this point.
        var events = player.Find<PlayerAnimatorEvents>();
        events.Object.Add(new AnimationComponent { inventoryController = controller.inventory });
        events.onCampfireRest += () => RestIfLocal(controller);
        events.OnStandUpEvent += controller.buffsEffectCollector.CancelRest;
    }

    /// <summary>Once the player is whole: lists its parts in the order in which they were added.</summary>
    public static void GatherParts(PlayerDraft player)
    {
        // Parts join these lists by implementing the interface, with no registration by hand. As
        // the lists follow the order of adding, moving an Add call elsewhere can also change the
        // order in which parts are set up.
        var controller = player.Find<PlayerController>();
        controller.setupableComponents = player.FindAll<IPlayerComponentSetupable>();
        controller.afterPlayerLoadedCompontents = player.FindAll<IComponentAfterPlayerLoaded>();
    }

    private static void AddUpkeep(PlayerDraft player, PlayerController controller)
    {
        var root = player.Root;
        root.Add(new PlayerColliderController
        {
            playerController = controller,
            playerModelsController = controller.playerModelsController,
            cameraFadeOutDelay = 0.2f,
        });
        root.Add(new SpawnProtector { playerHealth = controller.playerHealth });
        // The position saver and the distance counter sit on a child that starts inactive and is
        // handed to the enabler. On the root they would be active from the start on every peer's
        // copy of the player.
        var ownUpkeep = root.Child("OwnUpkeep").Inactive();
        ownUpkeep.Add(new PlayerPositionSaver());
        ownUpkeep.Add(new DistanceCounter { walker = player.Walker.Transform });
        root.Add(new LocalPlayerObjectsEnabler { gameObjects = [ownUpkeep] });
    }

    /// <summary>Starts a rest at a fire.</summary>
    public static void RestIfLocal(PlayerController controller)
    {
        // The animation event can also reach a copy of a player whom this peer does not own. Such
        // a copy must neither lose its buffs here nor raise this peer's campfire input.
        if (!controller.IsMine)
            return;
        // Clearing comes first, so that a buff given in answer to the campfire input would not be
        // wiped again.
        controller.buffsEffectCollector.ClearBuffs();
        InputController.Instance.RaiseCampfireInput();
    }

    private static PlayerHealth AddHealth(PlayerController controller)
    {
        // All the health parts go on the controller's own object. PlayerHealth is added last: the
        // HealthIncreaser inside its initializer is evaluated, and so added, before PlayerHealth
        // itself is.
        var root = controller.Object;
        root.Add(new HealthRpcsCaller());
        root.Add(new DamageReflectorPlayer());
        root.Add(new DamageReductorPlayer
        {
            damageReductionTraining = new(TrainingCategory.agility, Trainings.Agility),
            damageBlockChanceTraining = new(TrainingCategory.reflex, Trainings.Reflex),
            damageToBlockTraining = new(TrainingCategory.reflex, Trainings.BlockedDamage),
        });

        // Made ahead of PlayerHealth, which keeps a reference to it. Both this controller and the
        // HealthIncreaser below are given PlayerBuffs.Improvements, so the two work from the same
        // set of buffs.
        var improvements = root.Add(new ImprovementController
        {
            playerController = controller, allImprovements = GameItems.Improvements, allBuffs = PlayerBuffs.Improvements,
        });

        return root.Add(new PlayerHealth
        {
            canRegenerateHp = true,
            regenDelay = 5,
            immortalityTime = 6,
            hpPercentAfterDeath = new(story: 0.75f, pvp: 1),
            upgradeStrategy = PlayerBalance.Stats,
            playerModelsController = controller.playerModelsController,
            improvementController = improvements,
            trainingHealthIncreaser = root.Add(new HealthIncreaser
            {
                maxHpIncreaseTraining = new(TrainingCategory.endurance, Trainings.Endurance),
                buffsLogic = PlayerBuffs.Improvements,
                playerController = controller,
            }),
        });
    }
}
