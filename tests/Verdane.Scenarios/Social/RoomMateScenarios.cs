/*
 * Checks that two players in one room see each other's looks, words and deaths. Ann creates a
 * character, buys a cap and tries on a mask while Ben watches her model; after that both go
 * through typed chat, ready-made messages and the notices of death and leaving. Their scripts run
 * side by side and keep in step by Tell and Hear and by waiting for each other's lines. A signal
 * that is moved or renamed on one side therefore leaves the other waiting.
 */
namespace Verdane.Scenarios;

/// <summary>Ann plays on a PC in English, and Ben joins her late on a phone in Spanish.</summary>
public class RoomMateScenarios
{
    /// <summary>
    /// Ann clicks the styles with these numbers, and Ben looks up the same numbers to know which
    /// texture and colour to expect on her.
    /// </summary>
    private const int Skin = 3;
    private const int Hair = 2;
    /// <summary>
    /// Holds a placeholder and tags, so that formatting or reading it as markup would change what
    /// both players see.
    /// </summary>
    private const string Typed = "{0} <b>hi</b>";
    private const string UnknownMessage = "no localized value for this predefined message";

    [Fact]
    public Task RoomMatesSeeEachOthersLookAndWords() => Scenario.Run(
        new GameSetup { Guests = new() { Build = BuildKind.Phone, LanguageTag = "es-ES", Width = 1600 } },
        async ann =>
        {
            await BecomeAnn(ann);
            await ann.MeetInRoom(players: 1);
            await BuyAHatAndTryAnother(ann);
            await ChatOnAPc(ann);
        },
        async ben =>
        {
            await ben.ReachMenu();
            UserSaveManager.CurrentUserSave.Nickname = "Ben";
            // Ben joins after the purchase, so the cap has to reach him as part of how Ann already
            // looks, not as a change he witnesses.
            await ben.Hear("bought");
            await ben.MeetInRoom();
            await WatchAnnDress(ben);
            await ChatOnAPhone(ben);
        });

    private static async Task BecomeAnn(PlayedGame ann)
    {
        GamePrefs.DevicePerformanceTested = true;
        await ann.Click("Terms_Accept", timeout: 60);
        await ann.Click("Female", timeout: 120);
        await ann.TypeInto("Nickname", "Ann");
        await ann.Click("Creation_Customize");
        await ann.Click($"SkinTone/Style{Skin}");
        await ann.Click($"HairColor/Style{Hair}");
        await ann.Click("Creation_Confirm");
        await ann.ReadTheNews();

        var actor = Stage.Find<CharacterEditController>()!.SelectedCharacter!.CharacterAnimationController;
        await ann.Until(() => !actor.animator.Get(LobbyCharacterAnimationController.IdleStateHash));
        await ann.Click("Menu_Shop");
        await ann.Click("Outfits");
        await ann.Pick(Stage.Find<ShopController>()!.itemsPanelController.scrollList, ShopSteps.OutfitOf(Tops.Hoodie).GetImage());
        await ann.CheckScreen("shop-female");
        await ann.Click("CloseMenu");
    }

    private static async Task BuyAHatAndTryAnother(PlayedGame ann)
    {
        ann.Character.CurrencyBasic = 5000;
        await ann.VisitStall(InteractableWindowType.OutfitsShop);
        var details = await ann.TryOn(Headwear.CaptainsCap);
        await ann.Pay(details.costText, details.buyButton);
        await ann.CheckScreen("tailor-female");
        ann.Tell("bought");

        // The mask has to wait until Ben has seen the cap, or he might never find her wearing it.
        await ann.Hear("saw-cap");
        await ann.TryOn(Headwear.GasMask);
        await ann.Hear("saw-mask");
        // The mask was only tried on and not paid for, so closing the shop must bring back the cap
        // that Ann owns.
        await ann.Click("OutfitsShop/Close");
        await ann.Hear("saw-cap-again");
    }

    private static async Task WatchAnnDress(PlayedGame ben)
    {
        // Single throws unless exactly one other player is in the room.
        var ann = NetworkPool.Instance.PlayerControllers.Single(player => !player.IsMine);
        var models = ann.PlayerModelsController;
        bool Wears(Garment garment) => models.OutfitEquipper.OutfitsById[Wardrobe.IdOf(garment)].Object.IsActiveInHierarchy;

        await ben.Until(() => Wears(Headwear.CaptainsCap));
        Assert.Equal(PlayerModelType.Female, models.ActiveModel.PlayerModelType);
        var materials = models.ActiveModel.Object.GetAllInChildren<Visual>().SelectMany(visual => visual.Materials).ToList();
        // Hair is recognised by a material's colour and skin by its texture; one matching material
        // on the active model is enough for each.
        Assert.Contains(materials, material => material.Color == Wardrobe.HairColors[Hair]);
        var tones = CharacterStyles.Materials.Single(entry => entry.Category == StyleCategory.SkinTone).MaterialStyleVariants;
        var skin = tones.variants[0].FindTexture(Skin);
        Assert.Contains(materials, material => material.Texture == skin);
        await ben.TeleportBeside(ann.MovementTransformRoot.Position, distance: 2);
        await ben.Seconds(1);
        ben.Screenshot("late-joiner");
        ben.Tell("saw-cap");

        // Both halves matter: the mask must replace the cap, not be worn along with it.
        await ben.Until(() => Wears(Headwear.GasMask) && !Wears(Headwear.CaptainsCap), timeout: 120);
        ben.Tell("saw-mask");
        await ben.Until(() => Wears(Headwear.CaptainsCap) && !Wears(Headwear.GasMask), timeout: 120);
        ben.Tell("saw-cap-again");
    }

    private static async Task ChatOnAPc(PlayedGame ann)
    {
        var panel = Stage.Find<RelayChatUI>()!;
        ann.ExpectError(UnknownMessage);
        await ann.Hear("listening");
        await ReplaceTheChatClient(ann);
        // Once the notice has gone from the screen, finding "Ben joined" after Enter shows that
        // the opened panel kept it.
        await ann.Until(() => !ann.Shows("joined"));
        await ann.Press(Key.Enter);
        await ann.UntilShown("Ben joined");
        Assert.False(ann.Shows("Ann joined"));
        Inputs.Keyboard.Type(Typed);
        await ann.Frames(3);
        await ann.Press(Key.Enter);
        await ann.UntilShown($"Ann: {Typed}", timeout: 30);
        await ann.UntilShown("Ben: <i>hola</i>", timeout: 120);
        await ann.CheckScreen("room-chat-pc");
        await ann.Press(Key.Escape);
        await ann.Until(() => !panel.IsOpened);
        // Escape may close the chat only, without opening the menu as well.
        Assert.False(ann.IsMenuOpen);

        await ann.Hear("closed");
        await ann.Click("QuickChat");
        await ann.Click("SayHello");
        var hello = LocalizationController.Text("Chat_Hello_Message");
        await ann.Until(() => panel.messagesText.Text.Contains(hello), timeout: 10, "ready-made messages join those that were typed");
        Assert.Contains(hello, panel.newsText.Text);
        Assert.DoesNotContain("Ben joined", panel.newsText.Text);

        // The message has closed the menu.
        await ann.Click("QuickChat");

        // In one frame, since a busy machine could stretch four clicks past the cooldown.
        foreach (var button in Stage.FindAll<PredefinedChatButton>()[1..4])
            button.OnSendMessageButton();
        // Not all of these may get through: Ben's side checks that the help and follow messages
        // arrive and that the thanks does not.
        await ann.UntilSaid("Chat_spam");
        await ann.CheckScreen("quick-chat-pc");
        // Waits out the cooldown, after which a ready-made message must be accepted again.
        await ann.Seconds(3.1f);
        Stage.FindAll<PredefinedChatButton>()[0].OnSendMessageButton();
        // Splitting at the greeting gives one part more than there are greetings, so three parts
        // mean two: the one sent earlier and this one.
        await ann.Until(() => panel.messagesText.Text.Split(hello).Length == 3, timeout: 10, "a moment later the first is sent again");
        await ann.Click("QuickChat");

        await ann.Hear("watching");
        Die(ann);
        await ann.UntilShown("Ben died", timeout: 180);
        Assert.False(ann.Shows("Ann died"));
        await ann.UntilShown("Ben left", timeout: 180);
        // Ben's last ready-made message has no text to show, so it must leave no line under his
        // name, and the notice of his leaving does not belong in this output either.
        Assert.DoesNotContain("Ben", Stage.Find<ChatInGameOutput>()!.textField.Text);
    }

    private static void Die(PlayedGame game) =>
        game.Player.Health.GiveDamage(new DamageInfo { damage = 9999, damageType = DamageType.Crushing });

    /// <summary>
    /// Connects a second time while the first client still works. The first must be unable to chat
    /// at once, and the new one counts as ready only when it has found the channel named after the
    /// room, since lines typed earlier would have nowhere to go.
    /// </summary>
    private static async Task ReplaceTheChatClient(PlayedGame ann)
    {
        await ann.Until(() => RelayChatClient.CanChat, timeout: 60);
        var first = RelayChatClient.Client!;
        Stage.Find<RelayChatClient>()!.ConnectToChat();
        Assert.False(first.CanChat);
        await ann.Until(() => RelayChatClient.Client?.FindChannel(RelayNetworkConnection.Runner!.RoomInfo!.Name) is not null, timeout: 60);
    }

    private static async Task ChatOnAPhone(PlayedGame ben)
    {
        // Ann may start only when Ben's client has the room's channel, or he could miss what she
        // writes.
        await ben.Until(() => ChatController.Instance.ChatClient.FindChannel(Stage.Find<ChatInGameSetup>()!.CurrentRoomName) is not null);
        ben.Tell("listening");
        await ben.UntilShown($"Ann: {Typed}", timeout: 120);
        await ben.Click("QuickChat");
        await ben.TypeInto("QuickChatField", "<i>hola</i>", submit: true);
        await ben.UntilShown("Ben: <i>hola</i>", timeout: 30);
        await ben.SpeakBelow(Stage.Find<ChatInGameOutput>()!.textField.Rect, "room-chat-phone");
        await ben.Click("QuickChat");
        await ben.Click("OpenMenu");
        // The quick chat is closed but the menu now stands open, so Ann's ready-made messages
        // arrive behind it.
        ben.Tell("closed");

        // What was said behind a window is there to read once it closes.
        var output = Stage.Find<ChatInGameOutput>()!;
        var help = LocalizationController.Text("Chat_Help_Message");
        await ben.Until(() => output.textField.Text.Contains(help), timeout: 120);
        // Time spent behind the menu must not count against the lines: after these nine seconds
        // they still have to stay readable for more than five once it closes.
        await ben.Seconds(9);
        await ben.Press(Key.Escape);
        await ben.UntilShown($"Ann: {help}");
        var heardAt = Time.Now;
        ben.Screenshot("quick-chat-phone");
        await ben.Until(() => output.canvasGroup.Alpha == 0);
        Assert.True(Time.Now - heardAt > 5);
        // The text remains in the field after the output has faded, so it can still be read here.
        Assert.Contains(LocalizationController.Text("Chat_Follow_Message"), output.textField.Text);
        Assert.DoesNotContain(LocalizationController.Text("Chat_Thanks_Message"), output.textField.Text);

        ben.Tell("watching");
        // Each game words the notice in its own language: Ben reads this one in Spanish, while Ann
        // waits for "Ben died".
        await ben.UntilShown("Radio: Ann ha muerto", timeout: 60);
        ben.Screenshot("friend-died-phone");
        Die(ben);
        ben.ExpectError(UnknownMessage);
        // Sends a key that has no ready-made text, which must cause the expected error in both
        // games and nothing worse.
        Stage.Find<PredefinedChatController>()!.SendPredefinedMessage("Chat_playerLeft");
        // Gives the message time to reach Ann before Ben leaves the session.
        await ben.Seconds(1);
        LobbyManager.Instance.LeaveSession();
        await ben.Until(() => Stage.Find<LobbyMainView>() is not null, timeout: 120);
    }
}
