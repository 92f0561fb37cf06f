namespace Verdane.Scenarios.Session;

public class RoomScenarios
{
    private const string Code = "2468";

    [Fact]
    public Task APrivateRoomTakesItsCodeChatsAndOutlivesAFrozenMaster() => Scenario.Run(
        async host =>
        {
            await host.OpenRoomList();
            await host.Click("Lobby_CreateRoom");
            await host.Click(Stage.Find<LobbyCreateRoomView>()!.isPrivateToggle);
            await host.CheckScreen("create-room");
            await host.Click("Lobby_Create");
            await EnterCode(host, Code);
            await host.UntilOnIsland();
            Stage.Find<ExplodableObject>()!.ChangeHealth(37);
            host.Tell("open");

            await host.UntilShown("<b>north</b> gate", timeout: 240);
            await host.Click("QuickChat");
            await host.Click("SayThanks");
            await host.Hear("thanked");
            Thread.Sleep(TimeSpan.FromSeconds(7.5));
            await host.Until(() => !GameManager.Instance.MasterTimeoutController.HasAuthority);
            host.Tell("thawed");
            await host.Hear("seen");
        },
        async guest =>
        {
            guest.ExpectError("WrongPassword");
            await guest.OpenRoomList();
            await guest.Hear("open");
            await guest.Click("Lobby_Refresh");
            await guest.UntilShown("1/32", timeout: 30);
            await guest.CheckScreen("room-list");
            await guest.Click("Lobby_Join");
            await EnterCode(guest, "13");
            await guest.UntilShown("at least four digits");
            await EnterCode(guest, "57");
            await guest.UntilShown("Wrong code", timeout: 30);
            await guest.CheckScreen("room-code");
            for (var digit = 0; digit < 4; digit++)
                await guest.Click("Erase");
            await EnterCode(guest, Code);
            await guest.UntilOnIsland();
            Assert.Equal(37, Stage.Find<ExplodableObject>()!.Hp);

            await guest.Press(Key.Escape);
            await guest.UntilShown("Password: *****");
            await guest.Click("ShowPassword");
            await guest.UntilShown($"Password: {Code}");
            await guest.Press(Key.Escape);

            await guest.Press(Key.Enter);
            Inputs.Keyboard.Type("Meet at the <b>north</b> gate");
            await guest.Frames(3);
            await guest.Press(Key.Enter);
            await guest.UntilShown("Thank you!", timeout: 30);
            guest.Screenshot("room-chat");
            guest.Tell("thanked");

            await guest.Until(() => GameManager.Instance.MasterTimeoutController.HasAuthority);
            await guest.Hear("thawed");
            Assert.True(GameManager.Instance.WorldCycle.HasAuthority);
            Assert.True(Stage.Find<RandomEventsManager>()!.HasAuthority);
            Assert.All(Stage.FindAll<ExplodableObject>(), barrel => Assert.True(barrel.HasAuthority));
            guest.Tell("seen");
        });

    /// <summary>A relay that is stopped says so. One that is killed just falls silent, as does a line that is cut.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public Task WhenTheRelayDiesThePlayerIsToldInTheMenuAndKeepsEverything(bool silently) =>
        Scenario.Run(new GameSetup { RealTime = true, HasBadLine = silently }, async game =>
        {
            await game.MeetInRoom(players: 1);
            game.Character.CurrencyBasic = 4321;
            game.ExpectError("Disconnected from server");
            game.ExpectError("The runner shut down");
            if (game.Line is { } line)
                line.Loss = 1;
            else
                game.StopRelay();
            await game.Until(() => Stage.Find<LobbyMenuController>() is not null, timeout: 60);
            await game.Until(() => game.Shows("Connection lost") || game.Shows("Network error"));
            await game.CheckScreen("connection-lost");

            var (saved, _) = await GlobalSettings.applicationSettings.SaveProviders[0].Load();
            Assert.Equal(4321, saved!.SaveSlots[0]!.GetCharacterSave(CharacterSaveType.Story)!.CurrencyBasic);
        });

    private static async Task EnterCode(PlayedGame game, string digits)
    {
        foreach (var digit in digits)
            await game.Click($"Key{digit}");
        await game.Click("Lobby_Confirm");
    }
}
