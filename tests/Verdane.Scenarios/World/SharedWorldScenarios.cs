/*
 * Runs two games in one room and checks that what one player does to the world reaches the other.
 * Act and Watch run side by side and keep in step through messages: each text told by one is
 * awaited by the other, so the texts and their order must match on both sides. The lead changes
 * hands: Act sets the weather, the waypoint and the fishing line, Watch shoots the drums, and Act
 * then owns the generator that Watch starts again. A step that is moved in one script usually has
 * to move in the other too.
 */
using Verdane.Game.TopDown;
using static Verdane.Scenarios.Almanac;

namespace Verdane.Scenarios;

public class SharedWorldScenarios
{
    /// <summary>
    /// Seconds to wait for something that depends on the other game, which may have several steps
    /// of its own to finish first.
    /// </summary>
    private const float Patience = 90;

    private static Pose Bank => Places.Lake.Anchors(AnchorKind.Fishing)[0].Pose;

    private static StoryDoor LockedDoor => Nearby.Nearest<StoryDoor>(Places.Town.Center);

    private static StoryGate PrisonGate => Stage.Find<StoryGate>()!;

    private static WayPointAgentNetworked? Waypoint => Stage.Find<WayPointAgentNetworked>();

    [Fact]
    public Task TwoPlayersShareTheWeatherAWaypointAFishingLineAndABlast() => Scenario.Run(Act, Watch);

    private static async Task Act(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);

        // No game says this by itself. It means three o'clock.
        Clock.CurrentTime = -4797;
        await game.Hear("small hours");
        await game.SetTime(22, WeatherType.Rain);
        await game.Hear("soaked");
        await game.SetTime(10);

        await game.Press(Key.M);
        await game.Click("Map_SharedWaypoint");
        await game.ClickAt(Display.Size * new Vector2(0.62f, 0.55f));
        var first = Waypoint!.Transform.Position;
        // A second click moves the shared waypoint, while the drag that follows pans the map and
        // must leave the waypoint where it is.
        await game.ClickAt(Display.Size * new Vector2(0.45f, 0.62f));
        Assert.NotEqual(first, Waypoint.Transform.Position);
        var second = Waypoint.Transform.Position;
        await game.Drag(Display.Size * new Vector2(0.6f, 0.5f), new Vector2(-120, 60));
        Assert.Equal(second, Waypoint.Transform.Position);
        await game.Hear("waypoint seen");
        Waypoint!.DestroyWaypoint();
        await game.Hear("waypoint gone");
        await game.Press(Key.Escape);

        await game.TeleportTo(Bank.Position, facing: Bank * Vector3.Forward);
        var rod = (await game.TakeInHand(GameItems.FishingRod)).Require<TopDownFishingRodController>();
        // These lists record the orders that reach this player's own rod. The friend sends a cast
        // and a crank in this player's name, so finding exactly one cast later proves that neither
        // got through.
        var (caller, orders) = (game.Player.Require<FishingRPCsCaller>(), new List<string>());
        caller.onRPCCastHook += _ => orders.Add("cast");
        caller.onRPCFishingRodRotate += _ => orders.Add("crank");
        await game.Hear("on the bank");
        await game.Press(Key.K);
        await game.Until(() => rod.fishingRodCast.IsFishing);
        // This player doesn't reel in: the line ends because the friend resets the hook after
        // seeing the bite.
        await game.Until(() => !rod.fishingRodCast.IsFishing, Patience);
        await game.Hear("line gone");
        Assert.Equal(["cast"], orders);
        // The second cast is the one that the friend waits for before fishing at the same spot.
        await game.Press(Key.K);
        await game.Hear("both fish");
        // The hook is pulled out only after both lines are in the water, and the friend must then
        // see this one come in while their own is still out.
        rod.PullOutHook(canPullOutFish: false);

        var drums = Stage.FindAll<ExplosiveBarrelController>();
        // The friend stands beside the first drum and shoots; the second has to go up as well.
        // Both have to be seen on this side, where no shot was fired.
        await game.Until(() => drums[0].State == ExplosiveBarrelState.Exploded && drums[1].explodedModel.IsActive, Patience);
        game.Tell("blast seen");
        LockedDoor.openingStep.OnComplete();
        PrisonGate.openingStep.OnComplete();
        await OwnAGenerator(game);
    }

    private static async Task Watch(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);
        // The clock and the time held by the character are checked separately, and both must have
        // arrived at three.
        await game.Until(() => Clock.CurrentTime is >= 3 and < 4 && game.Character.WorldCycleTime is >= 3 and < 4, Patience);
        game.Tell("small hours");
        var rain = Stage.Find<WeatherEffects>()!.effectsData[0].ParticleSystem;
        await game.Until(() => Clock is { IsNight: true, CurrentWeatherType: WeatherType.Rain } && rain.IsEmitting, Patience);
        Assert.InRange(Clock.CurrentTime, 22, 23.9f);
        // The mini map must show a marker for each of the two players.
        Assert.Equal(2, Stage.Find<MiniMapController>()!.Object.GetAllInChildren<PlayerMarker>().Count);
        game.Tell("soaked");

        // The error has to be announced before the call that causes it. The waypoint belongs to
        // the friend, so the attempt to move it from here must be refused and its position left
        // alone.
        game.ExpectError("RPC_");
        await game.Until(() => Waypoint is not null && Stage.Find<WayPointMarker>() is not null, Patience);
        Waypoint!.RPC_UpdateWaypointPosition(999, 999);
        Assert.NotEqual(999, Waypoint.Transform.Position.X);
        game.Tell("waypoint seen");
        await game.Until(() => Waypoint is null);
        game.Tell("waypoint gone");

        await WatchTheAngler(game);
        await ShootADrum(game);
        await game.Hear("blast seen");

        // A hitch, in which the friend opens the door.
        Thread.Sleep(TimeSpan.FromSeconds(2));
        await game.Until(() => LockedDoor.door is { IsClosed: false, IsInteractable: true } && PrisonGate.IsOpen);
        await StartTheFriendsGenerator(game);
    }

    private static async Task OwnAGenerator(PlayedGame game)
    {
        var area = Stage.FindAll<RandomEnemySpawner>(includeInactive: true).First(area => area.spawnPointsOnRing.Count > 0);
        EnemySteps.KeepOnly(area);
        var generator = area.Runner.Spawn(
            HordeEvents.Protect.Get<ProtectTargetFromHordeController>(), area.centerSpawnPoint, null, copy => copy.AssignEnemySpawner(area));
        await game.Until(() => generator.IsActivated, Patience);
        // The whole horde has to be alive before the generator is struck, because the friend next
        // checks that the starter stays unusable while enemies remain.
        await game.Until(() => ZombieManager.Instance.Enemies.Count(enemy => enemy.IsAlive) == generator.numbOfEnemiesToSpawn);
        game.Strike(generator.health, 1);
        await game.Hear("not offered");
        // Killing the horde is what makes the starter usable again, so it waits for the friend's
        // check. The enemies are copied to a list first, so that deaths can't change the
        // collection while it is walked through.
        ZombieManager.Instance.Enemies.ToList().ForEach(enemy => game.Strike(enemy, 1));
        await game.Hear("started again");
    }

    private static async Task StartTheFriendsGenerator(PlayedGame game)
    {
        await game.Until(() => Stage.Find<ProtectTargetFromHordeController>() is not null, Patience);
        var generator = Stage.Find<ProtectTargetFromHordeController>()!;
        await game.Interact(generator.starter);
        await game.Until(() => generator.Require<SoundSource>().IsPlaying && !generator.starter.IsInteractable);
        game.Screenshot("friends-generator");
        await game.Until(() => !generator.IsActivated, Patience);
        await game.Seconds(0.5f);
        // The generator has stopped, but the horde is still alive, so it mustn't be offered yet.
        // The message below lets the friend kill the enemies, after which the starter has to come
        // back.
        Assert.False(generator.starter.IsInteractable);
        game.Tell("not offered");
        await game.Until(() => generator.starter.IsInteractable);
        await game.Interact(generator.starter);
        await game.Until(() => generator.IsActivated && generator.health.Enabled);
        game.Tell("started again");
    }

    private static async Task WatchTheAngler(PlayedGame game)
    {
        await game.TeleportTo(Bank * (Vector3.Right * 2));
        var angler = NetworkPool.Instance.PlayerControllers.First(player => player != game.Player);
        await game.Until(() => angler.GetInChildren<FishingLine>() is not null, Patience);
        var line = angler.GetInChildren<FishingLine>()!;
        game.Tell("on the bank");
        await game.Until(() => line.fishingFloat.Object.IsActive && line.fishingHook.fishingRodCast.IsFishing, Patience);
        // The first and last points of the line must lie more than 2 units apart, which shows that
        // it really runs out to the hook on this screen.
        Assert.True(Vector3.Distance(line.lineToHook.Points[0], line.lineToHook.Points[^1]) > 2);
        game.Screenshot("angler");

        // Only the angler may cast, crank or announce a bite, but anyone may reset the hook.
        var hasBitten = false;
        // The handler is attached before the three refused calls and stays on, so the same flag
        // shows first that the false bite was ignored and later that the angler's real one
        // arrived.
        line.fishingController.OnFishRealBite += () => hasBitten = true;
        var caller = angler.Require<FishingRPCsCaller>();
        caller.SendRPCCastHook(game.Position);
        caller.SendRPCFishingRodRotate(360);
        caller.SendRPCFishRealBite();
        Assert.False(hasBitten);

        // Whoever sees the friend take the rod only now has missed the cast, too.
        await game.Until(() => caller.FloatsAt != Vector3.Zero);
        // Taking the rod away and giving it back on this side alone imitates a late arrival. The
        // new rod must start fishing from the position the caller has kept, which is why that
        // position is waited for first.
        angler.Inventory.UnequipItem(true, false);
        Assert.False(line.fishingHook.fishingRodCast.IsFishing);
        angler.Inventory.EquipNonLocalPlayerItem(GameItems.FishingRod.Id);
        await game.Until(() => line.fishingHook.fishingRodCast.IsFishing);
        await game.Until(() => hasBitten, Patience);
        // The reset is sent before the message, since the angler expects the line to be in when
        // the message is heard.
        line.fishingHook.SendRPCResetHook();
        game.Tell("line gone");
        await FishAtTheSameSpot(game, line.fishingHook.fishingRodCast);
    }

    private static async Task FishAtTheSameSpot(PlayedGame game, FishingRodCast friend)
    {
        // The friend's second cast is awaited first, so that the two lines are out together when
        // this player casts.
        await game.Until(() => friend.IsFishing, Patience);
        await game.TeleportTo(Bank.Position, facing: Bank * Vector3.Forward);
        var rod = (await game.TakeInHand(GameItems.FishingRod)).Require<TopDownFishingRodController>();
        await game.Press(Key.K);
        await game.Until(() => rod.fishingRodCast.IsFishing);
        game.Tell("both fish");
        await game.Until(() => !friend.IsFishing, timeout: 10, "the friend's line is seen to come in");
    }

    private static async Task ShootADrum(PlayedGame game)
    {
        var drums = Stage.FindAll<ExplosiveBarrelController>();
        var pistol = await game.DrawPistol();
        await game.Toughen();
        await game.TeleportBeside(drums[0].Transform.Position, 6);
        var hasLeaked = false;
        // The leak is looked for at each drawing and remembered, because it could start and stop
        // between two checks made by the script.
        game.Host.Drawing += () => hasLeaked |= drums.Exists(drum => drum.leakingGasParticles.IsEmitting);

        // One shot at a time, since a second would overtake the news of the leak.
        for (var shots = 0; shots < 5 && !hasLeaked; shots++)
        {
            var rounds = pistol.BulletsInMag;
            // The key is released as soon as the magazine has lost a round, and the two seconds
            // that follow leave time for the leak to show before the next shot.
            await game.Hold(Key.K, until: () => pistol.BulletsInMag < rounds);
            await game.Seconds(2);
        }

        Assert.True(hasLeaked);
        game.Screenshot("drum-leak");
        // Once the leak is proven, the fire can be continuous until both drums show their exploded
        // models.
        await game.Hold(Key.K, until: () => drums[0].explodedModel.IsActive && drums[1].explodedModel.IsActive);
        game.Screenshot("drum-blast");
    }
}
