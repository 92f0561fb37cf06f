/*
 * Runs two peers in one room and checks that one sees what the other does. In the first scenario
 * Perform acts while Watch observes; in the second both run ShareAFire and part ways by peer
 * number. Tell and Hear pass named messages, some with a value, and Meet is where both wait for
 * each other, so an added or moved message has to be matched on the other side. Watch hooks up its
 * first counters before it tells "watching", and Perform levels up only then.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

public class FriendScenarios
{
    /// <summary>
    /// Shared by both peers: Perform equips it, and Watch waits until the friend's gun shows it.
    /// </summary>
    private const int SkinWorn = 5;

    /// <summary>
    /// First throws while there is no acid zone, so both peers read this only after the barrel has
    /// gone off.
    /// </summary>
    private static AOEDamage Spill => Stage.FindAll<AOEDamage>().First(zone => zone.type == DamageType.AcidBurn);

    [Fact]
    public Task AFriendSeesWhatThePlayerDoesAndCannotSpeakForThem() => Scenario.Run(Perform, Watch);

    [Fact]
    public Task FriendsSitSideBySideAtAFireAndSeeWhatTheOtherBakes() => Scenario.Run(ShareAFire, ShareAFire);

    private static async Task ShareAFire(PlayedGame game)
    {
        await game.MeetInRoom();
        await game.TeleportTo(Places.Camp.Center);
        // Both are put on one spot, and two seconds must be enough to bring them more than 0.4
        // apart.
        await game.Meet("in one spot");
        await game.Seconds(2);
        Assert.True(Vector3.Distance(game.Position, game.Other.MovementTransformRoot.Position) > 0.4f, "They stand inside each other.");
        game.Give((GameItems.Skewer, 1), (GameItems.RawSteak, 1));

        // Both are where one could sit down at once.
        var fire = Nearby.Nearest<TopDownCampfireBakingTargetSetter>(Places.Camp.Center).Transform.Position;
        await game.TeleportTo(fire + Vector3.Right * game.TopDown.BakingController.ValidDistanceToFire, facing: fire);
        await game.Meet("ready to sit");
        await SitDown(game, "at once");
        // One player gets up and sits down again next to the friend who stayed, so both ways of
        // arriving are tested: together and one after the other.
        if (game.Peer == 1)
        {
            await game.Press(Key.Escape);
            await game.Until(() => !game.TopDown.BakingController.ShouldBeInBackingPosition);
        }

        await SitDown(game, "after the friend");

        if (game.Peer == 0)
        {
            await game.Click(Stage.Find<CampfireBakingView>()!.bakeButton);
            await game.Hear("food seen");
            return;
        }

        // This peer bakes nothing itself, so food with bake time can only be the friend's. It has
        // to vanish once the friend has left.
        BakeableItem? FriendsFood() => Stage.FindAll<BakeableItem>().Find(food => food.CurrentBakeTime > 0);
        await game.Until(() => FriendsFood() is not null);
        game.Screenshot("friend-baking");
        game.Tell("food seen");
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 1);
        Assert.Null(FriendsFood());
    }

    private static async Task SitDown(PlayedGame game, string time)
    {
        var baking = game.TopDown.BakingController;
        // A player who is still sitting does not interact again but goes on to the meeting and the
        // distance check.
        if (!baking.ShouldBeInBackingPosition)
            await game.Interact(Nearby.Nearest<TopDownCampfireBakingTargetSetter>(Places.Camp.Center).Require<PointerTarget>());
        await game.Until(() => baking.CanStartBake);
        await game.Meet(time);
        game.Screenshot($"friends-sit-{time}");
        Assert.InRange(Vector3.Distance(game.Position, game.Other.MovementTransformRoot.Position), 0.8f, 2.5f);
    }

    private static async Task Perform(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);
        await game.TeleportToOpenGround();
        game.Tell("placed");
        await game.Hear("watching");

        game.Character.Experience += LevelFunction.GetExpForLevel(game.Character.Level);
        // Sent after the experience that brings the level up, so the watcher waits for the new
        // maximum.
        game.Tell("health", $"{game.Player.Health.MaxHp}");
        game.Player.buffsEffectCollector.ApplyBuff(PlayerBuffs.Ignite, new DamageInfo { damage = 20 });
        await game.WalkTo(game.Position + Vector3.Right * 4);
        await game.DrawPistol();
        game.Character.EquipWeaponSkin(game.Player.Inventory.DominantHandItem!.ItemSaveData!.Pointer, SkinWorn);
        await game.Hear("armed");
        // Fires on through an empty magazine, as the watcher also has to see a reload before it
        // answers.
        await game.Hold(Key.K, until: () => game.HasHeard("shots seen"), timeout: 90);

        UserGameSettings.Settings.isRightHandDominant = false;
        UserGameSettings.Save();
        await game.Until(() => StaysRightHanded(game.Player));
        var guard = EnemySteps.Summon(EnemyTemplates.Armored, game.Position + Vector3.Right * 15, isAlert: false);
        game.Tell("armour", ArmourOf(guard.EnemyStats));
        // The watcher blows up the barrel; this side only waits, then steps into what it spilt.
        await game.Until(() => !Stage.Find<ExplodableObject>()!.IsAlive, timeout: 90);

        await WadeThroughAcid(game);
        await game.Hear("seen");
    }

    private static async Task Watch(PlayedGame game)
    {
        await game.MeetInRoom();
        EnemySteps.KeepOnly(null);
        var friend = game.Other;
        await game.Hear("placed");
        await game.TeleportToOpenGround();
        await game.TeleportTo(game.Position + Vector3.Back * 2);
        var travel = game.TakeTravelQuest();
        await game.Until(() => friend.GetInChildren<PlayerInfoAboveHeadDisplay>()!.IsShown);
        // Read once this player's teleports are over. The friend walks 4 to the right later, and
        // that must not add to this player's own travel.
        var ownSteps = travel.Progress;
        var (hasLevelled, buffsShown) = (false, 0);
        friend.GetInChildren<LevelUpEffect>(includeInactive: true)!.ToRun.Add(() => hasLevelled = true);
        friend.Require<BuffsVFXController>().buffsVFXDataList.ForEach(entry => entry.OnBuffStarted.Add(() => buffsShown++));
        SpeakInTheNameOf(game, friend);
        Assert.False(hasLevelled);
        game.Tell("watching");

        var maxHp = await game.Hear("health");
        await game.Until(() => hasLevelled && buffsShown == 1 && $"{friend.Health.MaxHp}" == maxHp);
        await game.Seconds(0.7f);
        game.Screenshot("friend");

        await game.Until(() => friend.Inventory.DominantHandItem is FirearmBehavior);
        var gun = (FirearmBehavior)friend.Inventory.DominantHandItem!;
        await game.Until(() => gun.SkinsEquipper!.CurrentEquippedSkinId == SkinWorn);
        var shots = 0;
        gun.onUse.Add(() => shots++);
        game.Tell("armed");
        await game.Until(() => shots > 0);
        game.Screenshot("friend-shooting");
        var hasReloaded = false;
        gun.onReload.Add(() => hasReloaded = true);
        await game.Until(() => hasReloaded && friend.GetInChildren<MotionPlayer>()!.Status(1).State.Name == "Reload", 60);
        var magazine = gun.Object.Find("Magazine")!;
        await game.Until(() => !magazine.IsActive, timeout: 2);
        await game.Until(() => magazine.IsActive, timeout: 5);
        game.Tell("shots seen");
        Assert.Equal(ownSteps, travel.Progress);

        var armour = await game.Hear("armour");
        // Armour is compared as text such as "True False", one word for each part, so both peers
        // must show the same parts on the same kind of guard.
        await game.Until(() => StaysRightHanded(friend) && ZombieManager.Instance.Enemies.Exists(enemy => ArmourOf(enemy) == armour));

        var barrel = Stage.Find<ExplodableObject>()!;
        var bystander = await game.Raise(EnemyTemplates.Basic, barrel.Transform.Position + Vector3.Right * 1.5f);
        await game.Seconds(1);
        barrel.GiveDamage(new DamageInfo { damage = 100, damageType = DamageType.Bullet, from = game.Player.Transform });
        await game.Until(() => barrel.ExplosionCalled && !barrel.Require<Collider>().Enabled);
        await game.Until(() => bystander.Hp < bystander.MaxHp, timeout: 5);
        await game.TeleportBeside(Spill.Transform.Position, 6);
        await game.Hear("burnt");
        game.Tell("seen");
    }

    /// <summary>The calls that only an owner may make are refused; the one that anyone may make is sent with a nonsense index.</summary>
    private static void SpeakInTheNameOf(PlayedGame game, PlayerController friend)
    {
        friend.playerIdentity.RPC_ResetRPC();
        friend.playerIdentity.RPC_RunEffect(EffectTag.LevelUp);
        friend.Health.RPC_UpdateHp(1);
        Assert.Equal(3, game.Logged.Take(LogLevel.Error, "only the authority").Count);
        // One index is far too high and one is below zero. Neither may start a buff, for Watch
        // later expects a count of exactly 1.
        friend.Require<BuffsVFXController>().RPC_SetEffectActive(99, true);
        friend.Require<BuffsVFXController>().RPC_SetEffectActive(-1, true);
    }

    /// <summary>The spill is on both peers, and must not hurt twice as often for that.</summary>
    private static async Task WadeThroughAcid(PlayedGame game)
    {
        var burns = new List<float>();
        game.Player.Health.OnReceiveDamage += hit => burns.AddRange(hit.damageType == DamageType.AcidBurn ? [Time.Now] : []);
        await game.TeleportBeside(Spill.Transform.Position);
        await game.Until(() => burns.Count >= 6);
        // Six burns span five gaps, so 2.5 seconds means 0.5 each on average. If both peers'
        // copies of the spill hurt the player, the same six would come in about half the time.
        Assert.True(burns[5] - burns[0] >= 2.5f, string.Join(' ', burns));
        game.Tell("burnt");
        await game.TeleportTo(Places.Camp.Arrival.Position);
    }

    /// <summary>
    /// True when the setting says left-handed and the item nevertheless hangs on the right hand.
    /// </summary>
    private static bool StaysRightHanded(PlayerController player) =>
        !player.IsRightHandDominant && player.Inventory.DominantHandItem?.Transform.Parent == player.ModelData.HandDataRight.handRoot;

    /// <summary>
    /// An enemy without an ArmorController gives an empty text.
    /// </summary>
    private static string ArmourOf(EnemyStats enemy) =>
        string.Join(' ', enemy.Get<ArmorController>()?.ArmorParts.Select(part => part.ArmorVisuals[0].IsActive) ?? []);
}
