namespace Verdane.Scenarios;

/// <summary>
/// Eve runs the room with a modified game, and says in Ben's name what she likes. He plays on, and his save holds what he has earned.
/// </summary>
public class HostileMemberScenarios
{
    private const int Blast = -1;

    [Fact]
    public Task AModifiedGameNeitherFreezesAFriendNorRewritesTheirSave() => Scenario.Run(Spoil, PlayOn);

    private static async Task Spoil(PlayedGame eve)
    {
        await eve.MeetInRoom();
        EnemySteps.Quieten();
        await eve.TeleportToOpenGround();
        eve.CannotBeHurt();
        await eve.DrawPistol();
        var claim = new DamageInfoRpc(new DamageInfo { damage = 9999, damageType = DamageType.Bullet, from = eve.Other.Transform });
        await eve.Hear("watching");

        var own = eve.Player.playerIdentity;
        for (var call = 0; call < 1000; call++)
            own.RPC_OnItemSpecialEvent();
        DieAgainAndAgain(own, claim);
        await BookKills(eve, claim);
        eve.Tell("claimed");
        var barrel = Stage.Find<ExplodableObject>()!;
        await eve.Raise(EnemyTemplates.Basic, barrel.Transform.Position + Vector3.Right * 1.5f);
        eve.Tell("barrel ready");
        await eve.Hear("paid");
        await BookKills(eve, claim);

        // The blast may have killed her, but only once.
        await eve.TeleportTo(barrel.Transform.Position + Vector3.Right * 4);
        await eve.Seconds(1);
        DieAgainAndAgain(own, claim);
        eve.Tell("died");
        await eve.Hear("counted");
    }

    private static async Task BookKills(PlayedGame eve, DamageInfoRpc claim)
    {
        for (var kill = 0; kill < 5; kill++)
        {
            var victim = await eve.Raise(EnemyTemplates.Basic, eve.Position + Vector3.Right * 8);
            await eve.Seconds(0.3f);
            victim.RPC_GetHit(claim, 0);
            victim.RPC_RunDeathEvents(claim);
        }
    }

    private static void DieAgainAndAgain(PlayerIdentity player, DamageInfoRpc killingHit)
    {
        for (var death = 0; death < 50; death++)
        {
            player.RPC_Died(40, killingHit);
            player.RPC_ResetRPC();
        }
    }

    private static async Task PlayOn(PlayedGame ben)
    {
        await ben.MeetInRoom();
        EnemySteps.Quieten();
        ben.CannotBeHurt();
        await ben.TeleportBeside(ben.Other.MovementTransformRoot.Position, 3);
        await ben.Until(() => ben.Other.Inventory.DominantHandItem is FirearmBehavior);
        var earned = Earnings(ben);
        ben.Tell("watching");
        await ben.Hear("claimed");
        await ben.Until(() => ZombieManager.Instance.ZombieKills == 5);
        Assert.InRange(Stage.FindAll<MagazinePoolElementController>().Count, 1, 3);
        Assert.Equal(earned, Earnings(ben));

        await ben.Hear("barrel ready");
        var barrel = Stage.Find<ExplodableObject>()!;
        await ben.Until(() => ZombieManager.Instance.Enemies.Exists(enemy => enemy.IsAlive));
        await ben.Seconds(0.5f);
        barrel.GiveDamage(new DamageInfo { damage = barrel.MaxHp, damageType = DamageType.Bullet, from = ben.Player.Transform });
        await ben.Until(() => ben.Character.Stats.KillCountByItemType(Blast) == 1);
        Assert.True(Earnings(ben).Experience > earned.Experience);
        earned = Earnings(ben);
        ben.Tell("paid");
        await ben.Hear("died");
        await ben.Seconds(1);
        Assert.InRange(Earnings(ben).Players, earned.Players, earned.Players + 1);
        Assert.Equal(earned with { Players = 0 }, Earnings(ben) with { Players = 0 });
        ben.Tell("counted");
    }

    private static (int Level, int Experience, int Gold, int Kills, int Players) Earnings(PlayedGame game) => (
        game.Character.Level, game.Character.Experience, game.Character.CurrencyBasic, game.Character.Stats.ZombieKilled,
        PlayerCustomPropertiesController.GetLocalProperties().KilledPlayers);
}
