namespace Verdane.Scenarios;

/// <summary>
/// Ann's line goes dead in the middle of a fight that her game runs. Ben, who has come late to it, fights on, and she finds back to both.
/// Whatever she takes and drops in the silence is in one place only afterwards.
/// </summary>
public class LostLineScenarios
{
    private const int Gears = 3;
    private const int Looks = 12;
    private const int Emeralds = Taken + 2;
    private const int Taken = 30;

    private static readonly GameSetup BadLines = new() { HasBadLine = true };

    private static List<EnemyStats> Foes => [.. ZombieManager.Instance.Enemies.Where(enemy => enemy.IsAlive).OrderBy(enemy => enemy.Hp)];

    [Fact]
    public Task AFightGoesOnWhileAPlayerIsCutOffWhoThenComesBackToTheSpot() => Scenario.Run(BadLines, BeCutOff, FightOn);

    private static async Task BeCutOff(PlayedGame ann)
    {
        await ann.MeetInRoom(players: 1);
        EnemySteps.Quieten();
        await ann.TeleportToOpenGround();
        ann.CannotBeHurt();
        ann.Give((GameItems.Gears, Gears));
        ann.Drop(GameItems.Ruby);
        var usualLoss = ann.Line!.Loss;
        var chest = ann.SpawnChest(ann.Position + Vector3.Forward * 4, [new(GameItems.Emerald.Id, Emeralds, RarityType.Rare)]);
        var foe = await ann.Raise(EnemyTemplates.Basic, ann.Position + Vector3.Right * 7);
        ann.Line.Loss = 1;
        ann.Strike(foe, 1);
        await TakeSome(ann, chest);
        var diamond = ann.Drop(GameItems.Diamond);
        await ann.Seconds(6.5f);
        ann.Line.Loss = usualLoss;
        await ann.Until(() => ann.Character.Stats.ZombieKilled == 1);
        EnemySteps.Summon(EnemyTemplates.Basic, ann.Position + Vector3.Right * 7);

        // One of them rises as if it were night, and is as strong for who takes it over by day.
        RuntimeValuesGetter.Instance.AddUnitTypeMultiplier(WorldCycleMultiplierType.EnemiesStats, UnitType.BasicEnemy, 0.25f);
        ann.Strike(EnemySteps.Summon(EnemyTemplates.Basic, ann.Position + Vector3.Left * 7).EnemyStats, 0.4f);
        await ann.Until(() => Foes.TrueForAll(foe => IsAfter(foe, ann.Player)));
        ann.Tell("fighting");
        await SeeTheSameFoes(ann, "joining late");

        ann.ExpectError("Disconnected from server");
        ann.ExpectError("The runner shut down");
        ann.ExpectError("Connect failed");
        ann.Line.Loss = 1;
        await TakeSome(ann, chest);
        diamond.Require<PointerTarget>().OnInteract(true);
        await ann.Until(() => (ann.Owned(GameItems.Emerald), ann.Owned(GameItems.Diamond)) == (Emeralds, 1));
        ann.Drop(GameItems.Goblet);

        // What she has sold or put away by the time that she is thrown out must not be there twice either.
        ann.Drop(GameItems.Necklace).Require<PointerTarget>().OnInteract(true);
        await ann.Until(() => ann.Owned(GameItems.Necklace) == 1);
        ann.Backpack.RemoveItem(GameItems.Necklace);
        PutAway(GameItems.Diamond);

        // Whatever becomes of a plain gun, an upgraded one of its kind stays hers.
        Item[] guns = [GameItems.Revolver, GameItems.Carbine];
        foreach (var gun in guns)
        {
            RoomExchange.Make(() => ann.Backpack.AddItem(gun) ? chest.SharedId : NetId.None);
            Assert.True(ann.Backpack.AddItem(gun, out var upgraded));
            upgraded.Rank = 1;
        }

        ann.Backpack.RemoveItem(guns[0]);
        PutAway(guns[1]);
        var spot = ann.Position;
        await ann.Until(() => Stage.Find<LobbyMenuController>() is not null, timeout: 60);
        await ann.UntilShown("Connection lost");
        Assert.Equal((Taken, 0, 1), (ann.Owned(GameItems.Emerald), ann.Owned(GameItems.Diamond), ann.Owned(GameItems.Goblet)));
        Assert.Equal(0, ann.Owned(GameItems.Necklace));
        Assert.All(guns, static gun => Assert.Equal(1, Assert.Single(PlayerSaveController.GetAllItemsWithId(gun.Id)).Rank));
        Assert.Empty(ann.Character.PlayerStash.usableItems);
        await ann.Hear("held out");
        ann.Line.Loss = usualLoss;
        await ann.Click("OK");
        await ann.OpenRoomList();
        await ann.Click("Lobby_Refresh");
        await ann.Click("Lobby_Join", timeout: 60);
        await ann.UntilOnIsland();

        Assert.InRange(Vector3.Distance(spot, ann.Position), 0, 2);
        ann.CannotBeHurt();
        await SeeTheSameFoes(ann, "coming back");
        ann.Strike(Assert.Single(Foes), 1);
        await ann.Interact((await ann.UntilDropped(GameItems.Ruby)).Require<PointerTarget>());
        await ann.Until(() => ann.Owned(GameItems.Ruby) == 1);
        Assert.Equal(Gears, ann.Owned(GameItems.Gears));
        await ann.SeeTheSame("the fight");
    }

    private static async Task FightOn(PlayedGame ben)
    {
        await ben.Hear("fighting");
        await ben.MeetInRoom();
        EnemySteps.Quieten();
        ben.CannotBeHurt();
        await ben.TeleportBeside(ben.Other.MovementTransformRoot.Position, 2);
        await SeeTheSameFoes(ben, "joining late");
        await ben.UntilDropped(GameItems.Diamond);

        var foes = Foes;
        var strength = foes[0].MaxHp;
        Assert.True(strength > foes[1].MaxHp);
        await ben.Until(() => NetworkPool.Instance.PlayerControllers.Count == 1, timeout: 60);
        await ben.Until(() => foes.TrueForAll(foe => foe.HasAuthority && IsAfter(foe, ben.Player)), timeout: 15);
        Assert.Equal(strength, foes[0].MaxHp);
        ben.Strike(foes[0], 1);
        await ben.Until(() => ben.Character.Stats.ZombieKilled == 1);
        await ben.UntilChestHolds(GameItems.Emerald, Emeralds - Taken);
        await ben.UntilDropped(GameItems.Diamond);
        Assert.DoesNotContain(Stage.FindAll<NetworkItemController>(), dropped => dropped.ItemId == GameItems.Goblet.Id);
        ben.Tell("held out");

        await ben.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2, timeout: 120);
        await SeeTheSameFoes(ben, "coming back");
        await ben.Until(() => Foes.Count == 0);
        await ben.SeeTheSame("the fight");
        Assert.Equal(1, ben.Character.Stats.ZombieKilled);
    }

    private static async Task TakeSome(PlayedGame game, NetworkedStorageItemsController chest)
    {
        await game.TeleportBeside(chest.Transform.Position);
        chest.Require<PointerTarget>().OnInteract(true);
        await game.Click("Storage_TakeSome");
        await game.Press(Key.Escape);
        await game.Until(() => !chest.IsOpened);
    }

    private static void PutAway(Item item)
    {
        var backpack = Stage.FindAll<InventoryStorageItemsController>(includeInactive: true)[0];
        new StorageTransfer(GameItems.Catalogue, backpack, Stage.Find<StashStorageItemsController>()!)
            .MoveItems(PlayerSaveController.GetAllItemsWithId(item.Id), 1);
    }

    private static bool IsAfter(EnemyStats foe, PlayerController player) =>
        foe.Require<Enemy>().aggroController.CurrentTarget == player.AggroTarget;

    private static async Task SeeTheSameFoes(PlayedGame game, string when)
    {
        var (own, friends) = ("", "");
        for (var look = 0; look < Looks && (look == 0 || own != friends); look++)
        {
            await game.Seconds(0.3f);
            own = string.Join(", ", Foes.Select(foe => $"{foe.NetObject.Id} has {foe.Hp}"));
            friends = await game.Meet($"{when}-{look}", own);
        }

        Assert.Equal(own, friends);
    }
}
