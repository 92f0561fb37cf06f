using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>
/// Eve runs the room with a modified game, and says in Ben's name what she likes. He plays on, and his save holds what he has earned.
/// </summary>
public class HostileMemberScenarios
{
    private const int Blast = -1;
    private const int Heap = 150;

    [Fact]
    public Task AModifiedGameNeitherFreezesAFriendNorRewritesTheirSave() => Scenario.Run(Spoil, PlayOn);

    /// <summary>Eve knows the map from playing alone. She slips into Ben's room as it opens, and clears away what he is still loading.</summary>
    [Fact]
    public Task NobodyEmptiesAnIslandWhileItsHostStillLoadsIt() => Scenario.Run(OpenRoom, EmptyRoom);

    private static async Task OpenRoom(PlayedGame ben)
    {
        await ben.OpenRoomList();
        var parts = await ben.Hear("watching the list");
        await ben.Click("Lobby_CreateRoom");
        await ben.Click("Lobby_ModeStory");
        await ben.Click("Lobby_Create");
        await ben.Hear("cleared");
        Assert.False(ben.IsOnIsland);
        await ben.UntilOnIsland();

        Assert.Equal(parts, SceneParts().Count.ToString());
        var hour = GameManager.Instance.WorldCycle.CurrentTime;
        await ben.Until(() => GameManager.Instance.WorldCycle.CurrentTime != hour);
        ben.Tell("checked");
    }

    private static async Task EmptyRoom(PlayedGame eve)
    {
        await eve.PlaySolo();
        var parts = SceneParts().ConvertAll(part => (Id: part.Id.Value, Words: part.State.Defaults));
        var runner = new SceneObject("Second line").Add(new NetRunner());
        var room = "";
        runner.RoomListChanged += rooms => room = rooms.FirstOrDefault()?.Name ?? "";
        await runner.JoinLobby();
        eve.Tell("watching the list", parts.Count.ToString());
        await eve.Until(() => room != "", timeout: 240);

        await runner.JoinRoom(new RoomRequest { Name = room, OwnsScene = static _ => false });
        foreach (var (id, words) in parts)
        {
            var link = runner.Room!.Link!;
            new ObjectRecord { Id = id, Succession = Succession.Despawn, Words = words }.Write(link.Begin(ToRelay.Spawn));
            link.Begin(ToRelay.RequestAuthority).Unsigned(id).Signed(0).Begin(ToRelay.Despawn).Unsigned(id);
        }

        await eve.Seconds(0.5f);
        eve.Tell("cleared");
        await eve.Hear("checked");
    }

    private static List<NetObject> SceneParts() =>
        RelayNetworkConnection.Runner!.Room!.Objects.Instances.FindAll(part => part.IsSceneObject);

    private static async Task Spoil(PlayedGame eve)
    {
        await eve.MeetInRoom();
        EnemySteps.Quieten();
        await eve.TeleportToOpenGround();
        eve.CannotBeHurt();
        await eve.DrawPistol();
        var claim = new DamageInfoRpc(new DamageInfo { damage = 9999, damageType = DamageType.Bullet, from = eve.Other.Transform });
        await eve.Hear("watching");

        HoldInOnePlace(GameItems.Diamond, eve.Position + Vector3.Up);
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
        eve.Tell("claimed more");
        await eve.Hear("compared");

        // The blast may have killed her, but only once.
        await eve.TeleportTo(barrel.Transform.Position + Vector3.Right * 4);
        await eve.Seconds(1);
        DieAgainAndAgain(own, claim);
        eve.Tell("died");
        await eve.Hear("counted");
    }

    private static void HoldInOnePlace(Item item, Vector3 place)
    {
        for (var count = 0; count < Heap; count++)
        {
            var laid = ItemPrefabsCollection.Instance.InstantiateContainerForObject(item.Id, 1, new Pose(place));
            laid.InstantiatedItem!.ItemPhysics.SetPhysicsAsGrabbed(true);
        }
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
        await ben.Until(() => Stage.FindAll<NetworkItemController>().Count == Quotas.DroppedItems.Each);
        var diamonds = Stage.FindAll<NetworkItemController>();
        Assert.All(diamonds, diamond => Assert.True(diamond.InstantiatedItem!.ItemPhysics.IsRigidbodyKinematic));
        Assert.Equal(earned, Earnings(ben));

        await ben.Hear("barrel ready");
        var barrel = Stage.Find<ExplodableObject>()!;
        await ben.Until(() => ZombieManager.Instance.Enemies.Exists(enemy => enemy.IsAlive));
        await ben.Seconds(0.5f);
        barrel.GiveDamage(new DamageInfo { damage = barrel.MaxHp, damageType = DamageType.Bullet, from = ben.Player.Transform });
        await ben.Until(() => ben.Character.Stats.KillCountByItemType(Blast) == 1);
        Assert.True(Earnings(ben).Experience > earned.Experience);
        await ben.Seconds(1);
        earned = Earnings(ben);
        ben.Tell("paid");
        await ben.Hear("claimed more");
        await ben.Until(() => ZombieManager.Instance.ZombieKills == 11);
        Assert.Equal(earned, Earnings(ben));
        ben.Tell("compared");
        await ben.Hear("died");
        await ben.Seconds(1);
        Assert.InRange(Earnings(ben).Players, earned.Players, earned.Players + 1);
        ben.Tell("counted");

        // Eve leaves, and her heap is his to look after.
        await ben.Until(() => diamonds.TrueForAll(diamond => diamond.HasAuthority));
        Assert.All(diamonds, diamond => Assert.False(diamond.InstantiatedItem!.ItemPhysics.IsRigidbodyKinematic));
    }

    private static (int Level, int Experience, int Gold, int Kills, int Players) Earnings(PlayedGame game) => (
        game.Character.Level, game.Character.Experience, game.Character.CurrencyBasic, game.Character.Stats.ZombieKilled,
        PlayerCustomPropertiesController.GetLocalProperties().KilledPlayers);
}
