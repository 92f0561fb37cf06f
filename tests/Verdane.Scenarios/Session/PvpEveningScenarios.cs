using System.Text.Json.Nodes;
using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>Ann duels for an evening and leaves in every way there is. It costs her PVP character all it has, and her story's nothing.</summary>
public class PvpEveningScenarios
{
    private static readonly string[] TimeStamps = ["lastSupplyClaimTime"];

    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Phone)]
    [InlineData(BuildKind.Vr)]
    public Task APvpEveningCostsNoStoryThings(BuildKind build) => Scenario.Run(
        new GameSetup { Build = build, HasBadLine = true, RealTime = true }, async game =>
        {
            await game.OpenRoomList();
            await game.Press(Key.Escape);
            game.RaiseLevelTo(Math.Max(GameMaps.All.MinLvlForPVP, GameBalance.Project.minimumLevelToDailyQuests));
            game.Give((GameItems.Scrap, 7), (GameItems.PistolAmmo, 30), (GameItems.HuntingRifle, 1));
            var rounds = GameItems.Pistol.OwnedRounds(RarityType.Common);
            var story = game.Character;
            var before = Read(story);

            await game.MeetInRoom(pvp: true, players: 1);
            EnemySteps.Quieten();
            await SeeTheSights(game);
            await LoseEverything(game);
            await FindATreasureMap(game);
            await LoseEverything(game);
            game.ExpectError("Disconnected from server");
            game.ExpectError("The runner shut down");
            game.ExpectError("Connect failed");
            var usualLoss = game.Line!.Loss;
            game.Line.Loss = 1;
            await ComeHome();
            game.Line.Loss = usualLoss;

            await game.MeetInRoom(pvp: true, players: 1);
            await LoseEverything(game);
            await LoseEverything(game);
            game.Player.Runner.Connection!.Link.Begin((ToRelay)99);
            await ComeHome();

            async Task ComeHome()
            {
                await game.Until(() => Stage.Find<LobbyMenuController>() is not null, timeout: 60);
                await game.Click("OK");
                Assert.Same(story, game.Character);
                Assert.Equal(before, Read(story));
                Assert.Equal(rounds, GameItems.Pistol.OwnedRounds(RarityType.Common));
            }
        });

    [Fact]
    public Task ADuelAloneIsPlayedByTheStorysCharacterAndByNobodyElse() => Scenario.Run(new GameSetup { RealTime = true }, async game =>
    {
        await game.ReachMenu();
        game.RaiseLevelTo(GameMaps.All.MinLvlForPVP);
        game.Give((GameItems.Scrap, 7));
        var (story, rounds) = (game.Character, GameItems.Pistol.OwnedRounds(RarityType.Common));
        story.WorldCycleTime = 22;
        await RoomScenarios.OpenRoom("Arena", isPvp: true, code: "", level: 1);
        await game.Until(() => LobbyManager.Instance.SessionsList.AvailableSessions.Count == 1);

        await game.Click("Lobby_ChooseMap");
        await game.Click("Maps_Single");
        await game.Click("Maps_Pvp");
        await game.Click("Map");
        await game.UntilOnIsland();
        Assert.True(game.Player.Runner.IsSolo && RoomSettingsController.Instance.IsRoomPVP);
        Assert.InRange(story.WorldCycleTime, 22, 23);
        EnemySteps.Quieten();
        await Die(game);
        Assert.Same(story, game.Character);
        Assert.Equal((7, rounds), (game.Owned(GameItems.Scrap), GameItems.Pistol.OwnedRounds(RarityType.Common)));
    });

    private static string Read(PlayerCharacterSave character)
    {
        UserSaveManager.CurrentUserSave.PrepareForSerialization();
        var record = JsonNode.Parse(SaveJson.Write(character))!.AsObject();
        foreach (var key in TimeStamps)
            Assert.True(record.Remove(key));
        return record.ToJsonString(new() { WriteIndented = true });
    }

    /// <summary>Some places are scenes of their own, which come and go with the player.</summary>
    private static async Task SeeTheSights(PlayedGame game)
    {
        foreach (var place in Places.All)
            await game.TeleportTo(place.Arrival.Position);

        await game.VisitStall(InteractableWindowType.MerchantShop);
        var gold = game.Character.CurrencyBasic;
        await game.Click(Stage.Find<ItemShopBuyView>()!.itemDescription.tradeButton);
        Assert.True(game.Character.CurrencyBasic < gold);
        await game.Press(Key.Escape);
        await Enter(StoneCircle.Name, StoneCircle.Doorway - StoneCircle.Inwards * 4, Places.Stones.Center);
        await Enter(MineGallery.Name, MineGallery.At(AmberMine.Mouth + Vector2.UnitY * 6), MineGallery.At(AmberMine.Working));

        async Task Enter(SceneName scene, Vector3 outside, Vector3 inside)
        {
            await game.TeleportTo(outside);
            await game.Until(() => GameSceneManager.Instance.IsSceneLoaded(scene));
            await game.TeleportTo(inside);
            await game.Until(() => GameSceneManager.ActiveScene == scene);
            await game.TeleportTo(Places.Camp.Arrival.Position);
            await game.Until(() => !GameSceneManager.IsSceneAdded(scene));
        }
    }

    private static async Task LoseEverything(PlayedGame game)
    {
        var fallen = game.Character;
        game.Give((GameItems.Scrap, 1));
        game.Player.PlayerNeedsController.GetController(PlayerStatType.Hunger)!.Change(-0.5f);
        await ApplyABandage(game);
        await Die(game);
        Assert.Equal((true, 0, 1), (game.Character.IsPvp, game.Owned(GameItems.Scrap), game.Owned(GameItems.Bandage)));
        Assert.NotSame(fallen, game.Character);
        Assert.True(FastTravelManager.Instance.AllDestinations[0].IsUnlocked);
    }

    /// <summary>It takes long enough to die of something else meanwhile.</summary>
    private static async Task ApplyABandage(PlayedGame game)
    {
        await game.TeleportTo(Places.Shore.Arrival.Position);
        game.Player.Health.ChangeHealth(game.Player.Health.MaxHp / 2);
        game.SwitchTo(GameItems.Bandage);
        await game.Seconds(0.5f);
        var bandage = game.Player.Inventory.GetEquippedItem(GameItems.Bandage.Id)!.Require<EdibleItem>();
        bandage.SetToMouth(true);
        bandage.StartConsuming();
        Assert.True(bandage.IsConsuming);
    }

    private static async Task Die(PlayedGame game)
    {
        await game.TeleportTo(Places.Shore.Arrival.Position);
        game.Player.Health.SetImmortality(false);
        game.Strike(game.Player.Health, 3);
        await game.Until(() => !game.Player.IsAlive);
        await game.Frames(2);
        var hunger = game.Player.PlayerNeedsController.GetController(PlayerStatType.Hunger)!;
        Assert.Equal(game.Character.PlayerNeeds[PlayerStatType.Hunger], hunger.Value, 0.02f);
        await game.Click("DeathPanel/Respawn", timeout: 30);
        await game.Until(() => game.Player.IsAlive);
    }

    private static async Task FindATreasureMap(PlayedGame game)
    {
        game.Character.AddTreasureHuntHint(GameItems.WreckHint.Id);
        await game.Until(() => Stage.FindAll<TreasureHuntSpotController>().Exists(spot => spot.treasureHintItem == GameItems.WreckHint));
    }
}
