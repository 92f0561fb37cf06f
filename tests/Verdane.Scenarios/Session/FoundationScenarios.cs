/*
 * Plays through what the quests rest on: scenes that stream in and out, doorways, fast travel,
 * sound, items passed between players and the Chinese release. The tests poll with Until for
 * changes that take time and assert at once what must already hold. Those that travel or listen
 * disable the enemy spawners after entering the game, so that no stray fight disturbs them.
 * ExploreMine is a part of the first test and goes on in the same game. The test of the dropped
 * item runs two players side by side, who keep in step through a message.
 */
namespace Verdane.Scenarios;

public class FoundationScenarios
{
    [Fact]
    public Task TheIslandStreamsItsDecorationAndADoorwaySwitchesScene() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await game.PlaySolo();
        EnemySpawnersController.Instance.DisableAllSpawners();

        var litter = Stage.Find<LocationLoader>()!.Require<MeshVisual>();
        // The mesh must be missing while the player is far off; otherwise the wait below would not
        // prove that arriving in the town brings it in.
        Assert.Null(litter.Mesh);
        await game.TeleportTo(Places.Town.Arrival.Position);
        await game.Until(() => litter is { Enabled: true, Mesh: not null });

        // Both ends of the walk lie on the line through the doorway, 4 before it and 5 behind it,
        // so walking between them crosses it. The scene has to be loaded before the player sets
        // off, because becoming active is checked right after the walk.
        var outside = StoneCircle.Doorway - StoneCircle.Inwards * 4;
        await game.TeleportTo(outside);
        await game.Until(() => GameSceneManager.Instance.IsSceneLoaded(StoneCircle.Name));
        await game.WalkTo(StoneCircle.Doorway + StoneCircle.Inwards * 5);
        Assert.Equal(StoneCircle.Name, GameSceneManager.ActiveScene);
        await game.Seconds(1.5f);
        game.Screenshot("stone-circle");
        await game.WalkTo(outside);
        Assert.Equal(SceneName.Verdane_PC_GS, GameSceneManager.ActiveScene);
        await game.WalkTo(StoneCircle.Doorway + StoneCircle.Inwards * 5);
        Assert.Equal(StoneCircle.Name, GameSceneManager.ActiveScene);
        // Leaves from inside the stone circle. The next game must put the player back there, with
        // that scene active and no fog.
        LobbyManager.Instance.LeaveSession();
        await game.PlaySolo();
        await game.Until(() => GameSceneManager.ActiveScene == StoneCircle.Name && !Atmosphere.Current.HasFog);
        EnemySpawnersController.Instance.DisableAllSpawners();
        await game.Seconds(1.5f);
        game.Screenshot("stone-circle-again");
        await game.Frames();
        // This time the player leaves without crossing the doorway, and the island must still
        // become the active scene.
        await game.TeleportTo(Places.Camp.Arrival.Position);
        await game.Until(() => GameSceneManager.ActiveScene == SceneName.Verdane_PC_GS);

        await ExploreMine(game);

        var chair = Stage.Find<InteriorSynchronizer>()!.Transform;
        var start = chair.Position;
        await game.TeleportBeside(start, distance: 1.5f);
        // The level direction from the player to the chair. Holding the stick that way walks the
        // player into it until it has been pushed more than 0.3.
        var through = (start - game.Position).XZ.Normalized;
        await game.Hold(game.Pad.LeftStick, through, until: () => Vector3.Distance(chair.Position, start) > 0.3f);
        await game.TeleportTo(Places.Camp.Arrival.Position);
        // Once the player is far away, the chair's body must become kinematic, so that physics no
        // longer moves it.
        await game.Until(() => chair.Object.Require<Body>().IsKinematic);
    });

    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Vr)]
    public Task WhoeverTravelsFromADoorwayHasNotWalkedIn(BuildKind build) => Scenario.Run(
        new GameSetup { Build = build, HasRelay = false }, async game =>
        {
            await game.PlaySolo();
            EnemySpawnersController.Instance.DisableAllSpawners();
            var island = GameSceneManager.ActiveScene;
            var mouth = MineGallery.At(AmberMine.Mouth);
            foreach (var (scene, doorway, inwards) in new[]
            {
                (StoneCircle.Name, StoneCircle.Doorway, StoneCircle.Inwards),
                (MineGallery.Name, mouth, MineGallery.At(AmberMine.Working) - mouth),
            })
            {
                // Sorts the stops by how far they lie along the way in. With the doorway at 0 and
                // inwards pointing to +z, a stop at z = -50 comes first and one at z = 30 last.
                // The length of inwards does not change the order, so it need not be normalized.
                var stops = FastTravelManager.Instance.AllDestinations.Select(stop => stop.LocationData)
                    .OrderBy(stop => Vector3.Dot(stop.Position - doorway, inwards)).ToList();
                // Tries both ends: the stop furthest out and the one furthest in. The latter lies
                // on the side that a player walking through would reach, and must still not count
                // as having entered.
                foreach (var destination in new[] { stops[0], stops[^1] })
                {
                    await game.TeleportTo(doorway);
                    await game.Until(() => GameSceneManager.Instance.IsSceneLoaded(scene));
                    FastTravelManager.Instance.TeleportTo(destination);
                    // The doorway's scene has to be taken away again, and the island must be
                    // active with its fog.
                    await game.Until(() => !GameSceneManager.IsSceneAdded(scene), timeout: 6);
                    Assert.Equal((island, true), (GameSceneManager.ActiveScene, Atmosphere.Current.HasFog));
                }
            }
        });

    [Fact]
    public Task MusicAndAmbienceFollowThePlayerAndTheFight() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await game.PlaySolo();
        EnemySpawnersController.Instance.DisableAllSpawners();
        var music = Stage.Find<BackgroundMusicController>()!;
        await game.Until(() => music.CurrentMusic == MusicCategory.Camp && IsHeard(AmbientSounds.Camp));

        await game.TeleportTo(Places.Shore.Arrival.Position);
        await game.Until(() => music.CurrentMusic == MusicCategory.Outside && IsHeard(AmbientSounds.Beach) && !IsHeard(AmbientSounds.Camp));
        // The silence is checked after three seconds, so that a breeze which sets in late or is
        // still fading out is judged by where it settles.
        await game.Seconds(3);
        Assert.False(IsHeard(AmbientSounds.Breeze));

        await game.TeleportToOpenGround();
        await game.DrawPistol();
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 8);

        await game.Toughen();
        // This blow must only start the fight. The zombie has to live until the battle music has
        // been noticed, and its death then brings the outside music back.
        game.Strike(zombie, 0.1f);
        await game.Until(() => music.CurrentMusic == MusicCategory.Battle);
        await game.Kill(zombie);
        await game.Until(() => music.CurrentMusic == MusicCategory.Outside);

        // A source counts as heard only if it plays the clip louder than 0.05, so one that has
        // nearly faded out is taken as silent.
        static bool IsHeard(SoundClip clip) =>
            Stage.FindAll<SoundSource>().Exists(source => source.Clip == clip && source is { IsPlaying: true, Volume: > 0.05f });
    });

    [Fact]
    public Task ADroppedItemPassesToAnotherPlayerAndOutlastsItsOwner() => Scenario.Run(
        async first =>
        {
            await first.MeetInRoom();
            // The message says that the diamond lies on the ground. The count of one controller
            // then shows that its owner has left, and only after that is the item picked up, which
            // is the point of the test.
            await first.Hear("dropped");
            await first.Until(() => NetworkPool.Instance.PlayerControllers.Count == 1, timeout: 60);
            // Single also checks that the drop was neither lost nor doubled when its owner left.
            var drop = Stage.FindAll<ItemBehavior>().Single(item => item.ItemId == GameItems.Diamond.Id);
            await first.Interact(drop.GetInChildren<PointerTarget>()!);
            await first.Until(() => PlayerSaveController.HasUsableItem(GameItems.Diamond.Id));
        },
        async second =>
        {
            await second.ReachMenu();
            TutorialProgress.Complete(TutorialProgressionState.EquipPistol);
            // The room is opened by the other player, who starts at the same time, hence the long
            // limit.
            await second.Until(() => LobbyManager.Instance.SessionsList.AvailableSessions.Count > 0, timeout: 240);
            await second.Seconds(1);
            await second.Click("Lobby_QuickJoin");
            await second.UntilOnIsland();
            // Two players in the session prove that quick join found the other's room and did not
            // open a new one.
            Assert.Equal(2, second.Player.Runner.Players.Count);
            BackpackController.Instance.AddItem(GameItems.Diamond, 1, RewardModifiers.NoNotification);
            second.Player.Inventory.DropItem(GameItems.Diamond, 1);
            // Gives the drop time to reach the other player before its owner leaves.
            await second.Seconds(3);
            second.Tell("dropped");
            LobbyManager.Instance.LeaveSession();
            await second.Until(() => Stage.Find<LobbyMainView>() is not null);
        });

    [Fact]
    public Task TheChineseReleaseHasLessGoreAndRoomsOfItsOwn() => Scenario.Run(new GameSetup { IsChineseRelease = true }, async game =>
    {
        await game.PlaySolo();
        Assert.Equal("cn", NetSettings.Region);
        Assert.Equal("cn", Assert.Single(NetworkRegions.All.AvailableRegions).Region);
        Assert.Same(Icons.Compass, Markup.Sprites[Icons.Map.Name]);
        // Gathers the enemies of both kinds of spawner, including inactive ones, since an area
        // that is switched off now could bring in a crawler later.
        Assert.DoesNotContain(
            EnemyTemplates.Crawler.Get<Enemy>(),
            Stage.FindAll<RandomEnemySpawner>(includeInactive: true).SelectMany(area => area.zombiesAndTheirLevels)
                .Select(entry => entry.zombieToSpawn)
                .Concat(Stage.FindAll<KillQuestSpawner>(includeInactive: true).SelectMany(waves => waves.zombieSpawns)
                    .Select(part => part.EnemyToSpawn)));
        Assert.Same(Targets.BonelessNest.Mesh, Stage.Find<EnemyNestController>(includeInactive: true)!.meshRenderer.Mesh);
        Assert.DoesNotContain(Stage.FindAll<MeshVisual>(includeInactive: true), visual => visual.Mesh == HalloweenProps.Ghost.Mesh);
        Assert.Equal(Color.Black, Stage.Find<BloodOnScreenController>()!.bloodEffectImage.Color);

        await game.EnterArena();
        var zombie = EnemySteps.Summon(EnemyTemplates.Basic, game.Position + Vector3.Right * 3);
        // The zombie must hurt the player first, so the blows that follow happen in a real fight.
        await game.Until(() => game.Player.Health.Hp < game.Player.Health.MaxHp);
        game.Strike(zombie.EnemyStats, 0.3f);
        // The short wait gives blood particles time to appear, so that a count of 0 means there
        // are none and not that it was read too early.
        await game.Seconds(0.1f);
        Assert.Equal(0, zombie.Require<ZombieParticlesController>().hitParticles!.ParticleCount);
        game.Screenshot("chinese-release");
        game.Strike(zombie.EnemyStats, 9);
        await game.Until(() => !zombie.IsSpawned, timeout: 5);
    });

    /// <summary>Walks in by the mouth, leaves the game on the jetty and comes back to it, and travels away.</summary>
    private static async Task ExploreMine(PlayedGame game)
    {
        // Switches the spawn areas off as objects. It is done again after the return below,
        // because leaving and re-entering starts the game anew.
        Stage.FindAll<RandomEnemySpawner>().ForEach(area => area.Object.SetActive(false));
        await game.TeleportTo(MineGallery.At(AmberMine.Mouth + Vector2.UnitY * 6));
        await game.Until(() => GameSceneManager.Instance.IsSceneLoaded(MineGallery.Name));
        // Near the mouth the mine is already loaded, but the island must stay the active scene
        // until the player has walked in.
        Assert.Equal(SceneName.Verdane_PC_GS, GameSceneManager.ActiveScene);
        game.Screenshot("mine-mouth");
        await game.WalkTo(MineGallery.At(AmberMine.Working + new Vector2(2, 1)));
        Assert.Equal(MineGallery.Name, GameSceneManager.ActiveScene);
        game.Screenshot("mine-working");
        await game.WalkTo(MineGallery.At(AmberMine.Pit));
        game.Screenshot("mine-sump");
        await game.Seconds(0.2f);
        var planks = game.Position;
        // The player has to stand on the planks: not below the quarry's level, and at most 0.3
        // above it.
        Assert.InRange(planks.Y - Places.Quarry.Level!.Value, 0, 0.3f);

        LobbyManager.Instance.LeaveSession();
        await game.PlaySolo();
        await game.Until(() => GameSceneManager.ActiveScene == MineGallery.Name);
        Stage.FindAll<RandomEnemySpawner>().ForEach(area => area.Object.SetActive(false));
        await game.Seconds(1);
        // The place is compared with the one noted before leaving. A drift of less than 0.4 is
        // allowed for, while a return to the mouth or the camp would fail.
        Assert.True(Vector3.Distance(planks, game.Position) < 0.4f, $"Left {planks}, came back to {game.Position}");
        game.Screenshot("mine-again");
        await game.WalkTo(MineGallery.At(AmberMine.Bend));
        await game.WalkTo(MineGallery.At(AmberMine.Vein));
        game.Screenshot("mine-vein");
        await game.Seconds(0.2f);
        // Made while the mine is the active scene. It must outlive the mine's removal, which the
        // last assertion checks, so objects created inside are not lost with the scene.
        var keepsake = new SceneObject("Keepsake");
        // Goes in two stages: at the quarry the island becomes active again, and only from the
        // camp is the mine expected to be removed.
        await game.TeleportTo(Places.Quarry.Arrival.Position);
        await game.Until(() => GameSceneManager.ActiveScene == SceneName.Verdane_PC_GS);
        await game.TeleportTo(Places.Camp.Arrival.Position);
        await game.Until(() => !GameSceneManager.IsSceneAdded(MineGallery.Name));
        Assert.Equal(SceneName.Verdane_PC_GS, GameSceneManager.ActiveScene);
        Assert.True(keepsake.Exists());
    }
}
