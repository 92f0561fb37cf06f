/*
 * Plays the main course of the game, once alone over two launches and once as two games in the
 * same room. The solo scenario hands a line of text with level, experience, gold and ammunition
 * from the first launch to the second, which must find the same values. In the shared scenario
 * both games run the same method and branch on their peer number. They line up at named meeting
 * points, and one signals the other when its hit has landed.
 */
using System.Globalization;
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

/// <summary>The road through the whole game: launch, walk, kill, die, and find it all again after a restart.</summary>
public class FirstKillScenarios
{
    /// <summary>
    /// The time limit for steps that hang on a fight or on the other game, which can take far
    /// longer than a simple reaction to input.
    /// </summary>
    private const float Patience = 120;

    private static Vector3 Stash => Places.Camp.Anchor(AnchorKind.Stash).Position;

    /// <summary>
    /// The enemy area closest to the middle of the camp, which keeps the walk short. The island
    /// needs at least one such area, as there would be no position to return otherwise.
    /// </summary>
    private static Vector3 HuntingGround =>
        Island.Anchors(AnchorKind.Enemies).MinBy(area => Vector3.Distance(area.Position, Places.Camp.Center))!.Position;

    [Fact]
    public async Task AKillIsPaidAndSaved()
    {
        using var scenario = new Scenario();
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            var pistol = await game.DrawPistol();
            var (gold, experience) = (game.Character.CurrencyBasic, game.Character.Experience);
            var marker = game.Player.GetInChildren<TopDownTargetMarker>()!;
            // The walk ends early, as soon as the marker has a target that belongs to an enemy. A
            // missing target simply counts as not yet.
            await game.WalkUntil(HuntingGround, () => marker.Target?.Object.GetInParents<EnemyStats>() is not null, timeout: 150);
            // Experience is compared for a difference and not for growth, so a counter that starts
            // over at a new level would pass too.
            await game.Hold(Key.K, until: () => game.Character.CurrencyBasic > gold && game.Character.Experience != experience, Patience);
            await game.Seconds(0.6f);
            game.Screenshot("first-kill");

            await game.Press(Key.R);
            await game.Until(() => pistol.BulletsInMag == pistol.WeaponStats.BulletsPerMag);
            await game.UntilShown($"{pistol.BulletsInMag}/{pistol.Ammo}");

            // Damage is dealt once the protection has ended, since the blow has to kill and not be
            // shrugged off.
            await game.Until(() => !game.Player.Health.IsImmortal);
            var blow = new DamageInfo { damage = 9999, damageType = DamageType.Crushing, direction = Vector3.Forward, forceValue = 60 };
            game.Player.Health.GiveDamage(blow);
            await game.Until(() => !game.Player.IsAlive);
            await game.Seconds(2);
            game.Screenshot("dead");
            await game.Until(() => game.TopDown.CanMove && game.Player.IsAlive, timeout: 60);

            await game.WalkTo(Stash, within: 3);
            await game.Seconds(6);
            // Makes the check of the second launch mean something: the enemy was here before the
            // restart, so its absence later is a change.
            Assert.NotNull(Stage.Find<TutorialEnemyStats>());
            var shore = HavenChapter.WashedUp;
            game.Character.SetStepProgress(shore.Quest.Id, shore.Quest.IndexOf(shore["Passengers"]), 1);
            // Handed over as the last step, so the text holds what the kill, the reload and the
            // death have left.
            game.Tell("progress", Progress(game));
        });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            Assert.Equal(await game.Hear("progress"), Progress(game));
            // The first launch stopped within 3 units of the stash, so 4 leaves one unit of slack
            // for the restored position.
            Assert.InRange(Vector3.Distance(game.Position, Stash), 0, 4);

            // The practice zombie does not rise again on whoever left the game where it fell.
            Assert.Null(Stage.Find<TutorialEnemyStats>());
        });
    }

    [Fact]
    public Task TwoFriendsSeeEachOtherAndShareAKill() => Scenario.Run(PlayTogether, PlayTogether);

    private static async Task PlayTogether(PlayedGame game)
    {
        await game.ReachMenu();
        // The two sides take different roles before they meet: peer 0 loads its map after the
        // friend, and peer 1 hooks its wait to the ready event. The handler has to be in place
        // before the room starts the game.
        if (game.Peer == 0)
            game.LoadMapAfterFriend();
        else
            GameManager.OnGameReady += () => WaitForHost(game);
        await game.MeetInRoom(pvp: false);
        await game.Until(() => Stage.FindAll<TopDownPlayerController>().Count == 2, Patience);
        // Single throws unless exactly one other player exists, hence the wait for two just above.
        var friend = Stage.FindAll<TopDownPlayerController>().Single(player => !player.IsMine);
        await game.DrawPistol();
        await game.Until(() => friend.Inventory.DominantHandItem is FirearmBehavior, Patience);
        await game.TeleportToOpenGround();
        // Both games measure the friend's place from their own spot, so the teleport must bring
        // them to the same ground.
        var spot = game.Position;
        await game.Meet("armed");
        // Peer 0 must still be the host although the other game had to wait for it.
        Assert.Equal(game.Peer == 0, GameManager.Instance.MasterTimeoutController.HasAuthority);

        // Peer 0 goes 2 to the right and peer 1 goes 1.5 to the left. Either one looks for the
        // friend at the other's stride, which 1 - Peer selects.
        await game.WalkTo(spot + Vector3.Right * Stride(game.Peer), within: 0.5f);
        await game.Until(() => Vector3.Distance(friend.Transform.Position, spot + Vector3.Right * Stride(1 - game.Peer)) < 1.5f, Patience);
        // Noted before the meeting that lets the zombie appear, so neither game can miss its
        // reward.
        var (gold, experience) = (game.Character.CurrencyBasic, game.Character.Experience);
        await game.Meet("placed");

        // Raised by one game alone, 11 units away. That is just inside the 12 within which
        // Approaching looks, so both can find it.
        if (game.Peer == 0)
            await game.Raise(EnemyTemplates.Basic, spot + Vector3.Right * 11, level: 3);
        await game.Until(() => Approaching(spot) is not null, Patience);
        var zombie = Approaching(spot)!;
        // Peer 0 holds its fire until the friend has wounded the zombie. Otherwise it could kill
        // alone and the friend would have no part in it.
        if (game.Peer == 0)
            await game.Hear("wounded");
        var before = zombie.Hp;
        await game.Hold(Key.K, until: () => zombie.Hp < before, Patience);
        game.Screenshot($"friends-{game.Peer}");
        if (game.Peer == 0)
            await game.Kill(zombie);
        else
            game.Tell("wounded");

        await game.Until(() => game.Character.CurrencyBasic > gold && game.Character.Experience != experience, Patience);
        await game.Meet("paid");

        static float Stride(int peer) => peer == 0 ? 2 : -1.5f;
    }

    /// <summary>For longer than a host may be silent who has loaded the map.</summary>
    private static void WaitForHost(PlayedGame game)
    {
        var timeout = GameManager.Instance.MasterTimeoutController;
        // Kept before the limit is overwritten, as it serves twice: the delay is one longer than
        // the usual limit, and the callback puts the old value back before it reports.
        var usual = timeout.maxMasterRespondTime;
        timeout.maxMasterRespondTime = 0.1f;
        timeout.CallAfter(usual + 1, () =>
        {
            timeout.maxMasterRespondTime = usual;
            game.Tell(Launch.WaitedTopic);
        });
    }

    /// <summary>
    /// Gives the first enemy in the list within range, not necessarily the nearest, or null when
    /// there is none.
    /// </summary>
    private static EnemyStats? Approaching(Vector3 spot) =>
        ZombieManager.Instance.Enemies.Find(enemy => Vector3.Distance(enemy.Transform.Position, spot) < 12);

    private static string Progress(PlayedGame game)
    {
        var (save, rounds) = (game.Character, BackpackController.Instance.GetAmountOfItem(GameItems.PistolAmmo.Id));
        // Formatted the same way under any culture, since the two launches compare it as plain
        // text.
        return string.Create(CultureInfo.InvariantCulture, $"{save.Level} {save.Experience} {save.CurrencyBasic} {rounds}");
    }
}
