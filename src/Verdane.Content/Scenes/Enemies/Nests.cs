/*
 * Sets up the nests: their look, sound, fire, the writing over them and the enemies they release.
 * AddAll goes through the sites outside the farm, calls Add for each and puts side activity and
 * PVP control on top; Add also serves a caller with a site of its own. The parts meet in
 * EnemyNestController, whose health and friends' fire events drive the title, the burn bar and the
 * throw mark. The site must be in its final position before Add, as Brood reads it.
 */
namespace Verdane.Content.Scenes;

/// <summary>The nests that the infected crawl out of once they are set alight.</summary>
internal static class Nests
{
    private const float BroodRadius = 8;
    private const string UnlitTitle = "EnemyTitle_Nest";
    private const string FriendsTitle = "EnemyTitle_FriendsNest";

    private static readonly Material Charred = new() { Name = "Charred nest", Color = Color.Hex(0x38322E), Glow = 0 };

    /// <summary>All but the farm's, which belongs to the story.</summary>
    private static IEnumerable<Anchor> Sites => Island.Anchors(AnchorKind.Nest).Where(anchor => anchor.Place != Places.Farm);

    /// <summary>
    /// Made once, on first use, with a count taken from the sites. AddAll pairs the two by their
    /// order, so moving an anchor in the list gives a nest another nest's spot, and too few spots
    /// would leave the last sites without a nest, since Zip stops at the shorter list.
    /// </summary>
    private static SideActivitySpotData[] Spots =>
        field ??= SideSpots.Make(SideActivityType.DestroyingNests, SideSpots.FirstNest, Sites.Count());

    /// <summary>The farm's nest, which counts once its quest is done.</summary>
    internal static SideActivitySpotData StorySpot => field ??= SideSpots.Make(SideActivityType.DestroyingNests, SideSpots.StoryNest, count: 1)[0];

    public static void AddAll(SceneObject parent)
    {
        foreach (var (anchor, spot) in Sites.Zip(Spots))
        {
            var site = parent.Child("Nest").At(anchor.Pose);
            var nest = Add(site, isQuestNest: false);
            nest.sideActivityController = nest.Object.Add(new SideActivitySpotController { spotData = spot });
            site.RunByMaster();
            site.Add(new EnemyNestPvpController
            {
                nestController = nest,
                spawner = nest.enemySpawner,
                itemsRandomizer = LootTables.Nest,
                storagePrefab = StorageTemplates.RichChest,
                zombieLevels = (3, 6),
                nestRespawnTime = 300,
            });
        }
    }

    /// <summary>Builds a nest and its area below an object that already stands where the nest is to be.</summary>
    public static EnemyNestController Add(SceneObject site, bool isQuestNest)
    {
        var root = site.Child("Hive");
        var visual = root.Child("Visual").OnLayer(LayerType.Enemy);
        visual.Add(new SphereCollider { Radius = 1.4f, Center = Vector3.Up * 0.4f });
        visual.Add(new WalkObstacle { Radius = 1.1f });
        visual.Child("Sign").Tagged(GameTags.ZombieNest).Add(new MapAgent());
        var throb = visual.AddSpeaker(farDistance: 22);
        throb.Clip = ZombieSounds.Nest;
        throb.Loop = throb.PlaysOnEnable = true;
        var fire = FireEffects.Blaze(root.Child("Fire").At(0, 0.6f, 0), 1.5f).StartingByItself(false);
        var nest = root.Add(new EnemyNestController
        {
            isQuestNest = isQuestNest,
            visualObject = visual,
            meshRenderer = visual.Add(Targets.Nest),
            burnedNestMaterial = Charred,
            burningNestParticle = fire,
            explosionNestParticle = FireEffects.BarrelExplosion(root),
            explosionNestSoundEffect = root.Add(new AudioEmiter { audioSettings = new() { AudioClip = ExplosionSounds.Burst[0] } }),
            enemySpawner = Brood(site),
            enemyLayer = LayersConverter.GetLayerMask(LayerType.Enemy),
            zombieAggroRadius = 25,
        });
        root.AddRegional(
            new ChinaReleaseMeshSwitcher { meshesToChange = [new(nest.meshRenderer, Targets.BonelessNest.Mesh, Targets.Nest.Mesh)] });

        // Sits on the spawner's object, not on the nest's, and needs both to exist.
        nest.enemySpawner.Object.Add(new NestFireSynchronizer { nest = nest });
        AddWriting(visual, nest);
        var mark = visual.Child("Mark").At(0, 0.4f, 0);
        FrontEnd.Current.Fittings.AddThrowTarget(mark, GameItems.Molotov);
        // The mark shows only at full health: the first loss hides it, and a return to MaxHp
        // brings it back.
        nest.OnHealthChange += hp => mark.SetActive(hp == nest.MaxHp);
        return nest;
    }

    private static void AddWriting(SceneObject visual, EnemyNestController nest)
    {
        // High enough to leave room for a quest's pin, and low enough to be seen by whoever throws from the south.
        var writing = visual.Child("Writing").At(0, 3.2f, 0);
        FrontEnd.Current.Fittings.AddToWriting(writing, distance: 3.2f);
        var panel = writing.Child("Panel").Add(new ShowEnemyInfo
        {
            tag = GameTags.ZombieNest,
            titleLocalizationKey = UnlitTitle,
            showHealthBarOnFull = true,
            minDistanceToAutoShow = 27,
            maxDistanceToHide = 30,
        });
        // The handler drops the value it is given and ShowTitle reads nest.Hp, so Hp has to hold
        // the new value by the time the event is raised.
        nest.OnHealthChange += _ => ShowTitle();
        nest.OnFriendsFireChange += ShowTitle;
        AddBurnBar(writing.Child("Bar").At(0, 0.5f, 0), nest);

        // Burning goes before friends' fire: a nest one point short of MaxHp reads as burning
        // whatever IsFriendsFire says, and that flag only chooses between the two titles at full
        // health.
        void ShowTitle() =>
            panel.TitleKey = nest.Hp < nest.MaxHp ? "EnemyTitle_BurningNest" : nest.IsFriendsFire ? FriendsTitle : UnlitTitle;
    }

    private static void AddBurnBar(SceneObject holder, EnemyNestController nest)
    {
        var bar = Ui.Bar(Theme.Danger, 16);
        holder.WorldPanel(0.01f, bar.Sized(220, 16)).FacesCamera = true;
        // Starts at alpha 0, so the bar is not seen on an untouched nest.
        var display = holder.Add(new EnemyNestUIController
        {
            healthSlider = bar,
            enemyNestCanvasGroup = bar.Object.Add(new UiGroup { Alpha = 0 }),
        });
        nest.OnHealthChange += hp => display.UpdateHealthBar(hp, nest.MaxHp);
    }

    private static ManualRandomEnemySpawner Brood(SceneObject site)
    {
        var position = site.Transform.Position;
        // A site outside the known places counts as Wilds, which has no row in Populations, so
        // there the danger at the position picks the enemies. A nest in a place with a row draws
        // from that place's mix.
        var anchor = new Anchor(Places.At(position) ?? Places.Wilds, AnchorKind.Nest, "", site.Transform.Pose, BroodRadius);
        var brood = EnemyAreas.Add(site, anchor, new ManualRandomEnemySpawner(), Populations.InfectedAt(anchor.Place, position)).Capped(5);
        brood.enrageOnSight = true;
        brood.ignoresCrowd = true;
        brood.minDistanceFromPlayer = 4;
        brood.spawnInterval = 2.5f;
        brood.spawnIntervals = [new(1, 2)];

        // Once a pack has come up at a point, the next may follow it there however near the player stands.
        brood.alreadySpawnedOnPointCondition = brood.Object.Add(new AlreadySpawnedOnPointCondition { randomEnemySpawner = brood });
        return brood;
    }
}
