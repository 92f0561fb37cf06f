/*
 * Plays a two-player session in which one side performs a list of acts and, after each, both games
 * must describe the world alike. StandBy opens the room alone, alters the world and tells "lived",
 * which lets Act join late. Both then walk the same list of acts, and Compare holds them in step
 * by meeting on each act's name. At the end Act saves, tells of its crash and relaunches, so that
 * it runs again from the top and takes the short branch. StandBy meanwhile waits for a figure with
 * a new authority before the last comparison.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

/// <summary>One plays on a PC, the other stands by with a phone, and after each act both must see the same.</summary>
public class TwoViewsScenarios
{
    private const string Crashed = "crashed";
    /// <summary>
    /// Twelve looks with 0.3 seconds before each give the two games at least 3.6 seconds to agree.
    /// </summary>
    private const int Looks = 12;
    private const float Sight = 8;

    private static readonly GameSetup PhoneAndPc = new() { Build = BuildKind.Phone, Width = 1600, Guests = new() };

    [Fact]
    public Task AFriendSeesEveryActAsItWas() => Scenario.Run(PhoneAndPc, StandBy, Act);

    /// <summary>
    /// Runs as peer 0, the one that opens the room. It asks for one player only, because the friend
    /// doesn't join until "lived" is told; waiting for two here would leave both stuck.
    /// </summary>
    private static async Task StandBy(PlayedGame game)
    {
        await game.MeetInRoom(players: 1);
        EnemySteps.Quieten();
        await game.TeleportToOpenGround();
        var pistol = await game.DrawPistol();
        await game.Hold(Key.K, until: () => pistol.BulletsInMag <= 8);
        await game.Press(Key.R);
        // Waiting for Idle alone could pass before the reload has begun, so its start is awaited
        // first.
        await game.Until(() => pistol.ActionType == ItemAction.Reload);
        await game.Until(() => pistol.ActionType == ItemAction.Idle);
        // These two diamonds are the ones that "picking up" later collects.
        game.Drop(GameItems.Diamond, 2);
        game.Player.Health.ChangeHealth(40);
        Nearby.Nearest<TopDownDoorController>(Places.Camp.Center).OnInteract(true);
        // Told only after the changes above, so that the friend has to learn of them on joining.
        game.Tell("lived");
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2, 240);
        await Compare(game, "joining late");

        // The acts themselves are ignored here; only their names matter, as the meeting points
        // shared with Act.
        foreach (var (name, _) in Acts)
            await Compare(game, name);

        // Taken before the wait, since the crashed figure may still be counted. Two players alone
        // would not prove that the friend is back; the authority must differ too.
        var crashed = game.Other.Authority;
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2 && game.Other.Authority != crashed, 240);
        await Compare(game, "coming back");
    }

    /// <summary>
    /// Runs twice: once through the acts up to the crash, and once after the relaunch, when Crashed
    /// has been heard.
    /// </summary>
    private static async Task Act(PlayedGame game)
    {
        await game.Hear("lived");
        await game.MeetInRoom();
        EnemySteps.Quieten();

        // Until the relay gives it up, the figure of the game that crashed stands there too.
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2, 60);
        await game.TeleportTo(game.Other.MovementTransformRoot.Position + Vector3.Right * 2);
        if (game.HasHeard(Crashed))
        {
            // The relaunched run performs no acts, so this one kill can only come from the
            // progress saved after "killing".
            Assert.Equal(1, PlayerCustomPropertiesController.GetLocalProperties().KilledEnemies);
            await Compare(game, "coming back");
            return;
        }

        await Compare(game, "joining late");
        foreach (var (name, act) in Acts)
        {
            // The act ends before Compare meets the friend, so nobody compares a half-finished
            // act.
            await act(game);
            await Compare(game, name);
        }

        // Saving has to precede the crash, or the relaunched run could miss its kill. The topic is
        // told last, while this game can still tell it.
        AutoSaveController.SavePlayerProgress();
        await game.Seconds(1);
        game.Tell(Crashed);
        game.KillAndRelaunch();
    }

    /// <summary>
    /// Order matters: "reloading" needs the pistol left in hand by "shooting", "killing" goes for
    /// the enemy raised by "wounding", and "rising again" needs "dying". Names must be distinct, as
    /// each serves as a meeting topic. StandBy follows a new entry without further change.
    /// </summary>
    private static IEnumerable<(string Name, Func<PlayedGame, Task> Act)> Acts =>
    [
        ("shooting", Shoot),
        ("reloading", Reload),
        ("changing guns", async game =>
        {
            game.Give((GameItems.RifleAmmo, 60));
            await game.TakeInHand(GameItems.AssaultRifle);
        }),
        ("drawing a bow", async game =>
        {
            game.Give((GameItems.Arrow, 5));
            await game.TakeInHand(GameItems.HuntingBow);
            await game.Hold(Key.K, seconds: 2);
        }),
        ("eating", async game =>
        {
            game.Player.PlayerNeedsController.GetController(PlayerStatType.Hunger)!.Change(-0.5f);
            await game.TakeInHand(GameItems.CannedBeans, 2);
            // Starting from two cans, the key is let go when one is left.
            await game.Hold(Key.K, until: () => game.Owned(GameItems.CannedBeans) == 1);
        }),
        ("holding a lighter", game => game.TakeInHand(GameItems.Lighter)),
        ("throwing a grenade", async game =>
        {
            await game.TakeInHand(GameItems.Grenade, 2);
            await game.Press(Key.K);
            await game.Seconds(5);
        }),
        ("throwing a bottle of fire", async game =>
        {
            await game.TakeInHand(GameItems.Molotov, 2);
            await game.Press(Key.K);
            await game.Seconds(1);
        }),
        ("dropping", async game =>
        {
            await game.TakeInHand(GameItems.Machete);
            game.Drop(GameItems.Ruby);
            game.Drop(GameItems.WaterBottle, 2);
        }),
        ("picking up", async game =>
        {
            await game.Interact((await game.UntilDropped(GameItems.Diamond)).Require<PointerTarget>());
            await game.Until(() => game.Owned(GameItems.Diamond) == 2);
        }),
        ("wounding", async game => game.Strike(await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 12), 0.4f)),
        ("killing", async game =>
        {
            await game.DrawPistol();
            // Picks whichever enemy is nearest to the player, so a stray one standing closer would
            // be taken instead.
            await game.Kill(ZombieManager.Instance.Enemies.MinBy(game.DistanceTo)!);
        }),
        ("being hurt", async game =>
        {
            await game.Until(() => !game.Player.Health.IsImmortal);
            game.Player.Health.GiveDamage(new DamageInfo { damage = 30, damageType = DamageType.Crushing });
        }),
        ("dying", async game => game.Player.Health.GiveDamage(new DamageInfo { damage = 9999, damageType = DamageType.Crushing })),
        ("rising again", async game =>
        {
            await game.Click("DeathPanel/Respawn", timeout: 30);
            await game.Until(() => game.Player.Health.IsAlive);
        }),
        ("fishing", Fish),
        ("cooking", Cook),
    ];

    /// <summary>
    /// Both players must call this with the same names in the same order, because each step waits
    /// for the other side.
    /// </summary>
    private static async Task Compare(PlayedGame game, string act)
    {
        await game.Meet(act);
        // Only peer 0 follows, so the two never chase each other. After a trip to the lake, say 50
        // away, it lands about 3 to the left of its friend; at 5 away it stays put.
        if (game.Peer == 0 && Vector3.Distance(game.Position, game.Other.MovementTransformRoot.Position) > Sight)
            await game.TeleportTo(game.Other.MovementTransformRoot.Position + Vector3.Left * 3);
        game.Screenshot($"{act}-{game.Peer}");

        await game.SeeTheSame(act);
        var (own, friends) = ("", "");
        // Both texts start out empty and equal, so the first look is forced. Later both sides hold
        // the same pair of texts and therefore stop at the same look, which keeps the numbered
        // meetings paired.
        for (var look = 0; look < Looks && (look == 0 || own != friends); look++)
        {
            await game.Seconds(0.3f);
            var players = NetworkPool.Instance.PlayerControllers.Select(Describe);
            var openDoors = Stage.FindAll<TopDownDoorController>().Count(door => !door.IsClosed);
            // Sorted, because the two games may list players and enemies in different orders.
            own = string.Join('\n', players.Concat(ZombieManager.Instance.Enemies.Select(Describe)).Order().Prepend($"open doors: {openDoors}"));
            friends = await game.Meet($"{act}-told-{look}", own);
        }

        Assert.Equal(own, friends);
    }

    private static string Describe(EnemyStats enemy) => $"{enemy.Object.Name} {enemy.NetObject.Id} has {enemy.Hp} of {enemy.MaxHp}";

    private static string Describe(PlayerController player)
    {
        // The record is looked up by authority and may be null, which leaves the counts blank in
        // the text instead of throwing.
        var (record, figure) = (PlayerCustomPropertiesController.GetProperties(player.Authority), player.GetInChildren<MotionPlayer>()!);
        return $"{player.Authority} has killed {record?.KilledEnemies}, died {record?.Deaths} times, is {figure.Status(0).State.Name} with arms "
            + $"{figure.Status(1).State.Name}{(player.GetInChildren<FishingRodCast>() is { IsFishing: true } ? ", a line out" : "")}";
    }

    private static async Task Shoot(PlayedGame game)
    {
        var pistol = await game.DrawPistol();
        await game.Hold(Key.K, until: () => pistol.BulletsInMag <= 9);
    }

    private static async Task Reload(PlayedGame game)
    {
        // Relies on a firearm already being in the dominant hand; the cast fails for anything
        // else.
        var pistol = (FirearmBehavior)game.Player.Inventory.DominantHandItem!;
        await game.Press(Key.R);
        // A full magazine alone isn't enough: the action must be over too, or the arms could still
        // be moving when compared.
        await game.Until(() => pistol.BulletsInMag == pistol.WeaponStats.BulletsPerMag && pistol.ActionType == ItemAction.Idle);
    }

    private static async Task Fish(PlayedGame game)
    {
        var spot = Places.Lake.Anchors(AnchorKind.Fishing)[0].Pose;
        // TeleportTo takes a point to look at, not a direction, so the pose turns Forward into the
        // point one unit ahead of it.
        await game.TeleportTo(spot.Position, facing: spot * Vector3.Forward);
        await game.TakeInHand(GameItems.FishingRod);
        await game.Press(Key.K);
        // The line is left out on purpose of the comparison, where Describe adds ", a line out".
        await game.Seconds(3);
    }

    private static async Task Cook(PlayedGame game)
    {
        game.Give((GameItems.Skewer, 1), (GameItems.RawSteak, 1));
        await game.Interact(Nearby.Nearest<TopDownCampfireBakingTargetSetter>(Places.Camp.Center).Require<PointerTarget>());
        var baking = game.TopDown.BakingController;
        await game.Until(() => baking.CanStartBake);
        await game.Click(Stage.Find<CampfireBakingView>()!.bakeButton);
        // The wait ends at exactly one baked steak, so the player must have none beforehand.
        await game.Until(() => game.Owned(GameItems.BakedSteak) == 1);
    }
}
