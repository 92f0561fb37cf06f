/*
 * Plays through the lobby: making and deleting survivors, settings, the choice of a map, and
 * servers that are silent or full. Two facts hold a Scenario of their own and call Play twice, so
 * that the second play starts from what the first one saved; Tell and Hear carry values from one
 * to the other. The remaining facts run a single script through Scenario.Run. The private helpers
 * expect the script to have brought up the screen that they act on.
 */
using Verdane.Game.TopDown;

using Verdane.Relay;

namespace Verdane.Scenarios;

public class LobbyScenarios
{
    /// <summary>
    /// Looked up anew at each use, so it follows the selection when a survivor is added or deleted
    /// and after a restart. It throws where no character editor is on the stage.
    /// </summary>
    private static SelectableCharacter Survivor => Stage.Find<CharacterEditController>()!.SelectedCharacter!;

    [Fact]
    public async Task TheLookAndTheNameChosenAtTheFirstStartAreThereAfterARestart()
    {
        // One scenario spans both plays; a new one for the second would not show that anything was
        // kept.
        using var scenario = new Scenario();
        await scenario.Play(async game =>
        {
            GamePrefs.DevicePerformanceTested = true;
            await game.Click("Terms_Accept", timeout: 60);
            await game.Click("Female", timeout: 120);
            await game.Click("Creation_Customize");
            // The start was made with Female, so the other body is the male one, and the beards
            // below are chosen for it.
            await game.Click("OtherBody");
            await game.UntilShown("Male");
            await game.CheckScreen("creation-other-body");
            await game.Click("SkinTone/Style2");
            await game.Click("Goatee/Style1");
            await game.Click("Beard/Style1");
            // Choosing a beard takes off the goatee that was put on just before.
            Assert.Equal(SelectableCharacter.NoOutfit, Survivor.OutfitEquipper.GetEquippedOutfitId(StyleCategory.Goatee));
            // Noted as text for the second play, which compares it with the style that was loaded.
            game.Tell("beard", $"{Survivor.GetStyleId(StyleCategory.Beard)}");

            // The page stays until a name is accepted.
            await game.Press(Key.Escape);
            await game.TypeInto("Nickname", "Robin Hood");
            await game.Click("Creation_Customize");
            await game.Click("Creation_Confirm");
            await game.UntilSaid("Account_NicknameLength");
            await game.CheckScreen("creation-name-refused");
            // A refused name must not count as a finished creation.
            Assert.True(CharacterSelectionView.IsCreationNeeded);
            await game.Click("Popup_Ok");
            await Type(game, "Robin");
            await game.Click("Creation_Confirm");
            await game.ReadTheNews();
            await game.UntilShown("Robin");

            await game.PointAt(ScreenSearch.Matches("Improvements_Title")[0].ScreenArea.Center);
            await game.UntilSaid("Improvements_Where");
            await game.Frames(2);
            // The tooltip's right edge has to stay on the screen. Single also fails if there is no
            // tooltip, or more than one.
            Assert.InRange(ScreenSearch.Matches("Tooltip").Single().ScreenArea.Max.X, 0, Display.Width);

            await game.Click("Profile");
            await game.Click("Profile_ChangeName");
            // Each name is refused for its own reason. "<b>Bob" has six characters, so its length
            // alone would pass, yet it gets the message about 3 to 12. "Robin" is the name already
            // in use.
            foreach (var (name, refusal) in new[] { ("", "cannot be empty"), ("<b>Bob", "3 to 12"), ("Robin", "already your") })
            {
                await Type(game, name);
                await game.Press(Key.Enter);
                await game.UntilShown(refusal);
                await game.Click("Popup_Ok");
            }

            // Each refusal leaves the window for the name open, so it still has to be closed, and
            // the name stays Robin.
            await game.Click("Popup_Cancel");
        });

        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            await game.UntilShown("Robin");
            Assert.Equal(await game.Hear("beard"), $"{Survivor.GetStyleId(StyleCategory.Beard)}");
            // The number matches SkinTone/Style2, which was clicked in the first play.
            Assert.Equal(2, Survivor.GetStyleId(StyleCategory.SkinTone));

            await WalkAboutTheCamp(game);
            await LookCloserAtTheSurvivor(game);
            // Aims half a unit above the survivor's position, at the body and not at the ground,
            // and turns that point into a place on the screen.
            await game.ClickAt(Camera.Main!.ToScreen(Survivor.Transform.Position + Vector3.Up * 0.5f).XY);
            await game.Click("Creation_Customize");
            await game.CheckScreen("creation-edited");
            await game.Press(Key.Escape);
            await game.Press(Key.Escape);
            await game.Reach("Lobby_PlaySolo");
        });
    }

    [Fact]
    public Task ASecondSurvivorIsMadeAndOnlyDeletedWhenThePlayerSaysYes() => Scenario.Run(async game =>
    {
        await game.ReachMenu();
        // Belongs to the first survivor, who is the current one here. The last check waits for the
        // badge that this causes, once he is selected again.
        game.Character.WeaponTrainingTimeStart = 1;
        await game.Click("Lobby_Survivors");

        // An account without a name registers one, which must not cost it the survivor that it has.
        CloudDatabase.Instance.UserName = "";
        await game.Click("Create");
        await game.UntilShown("guest");

        // Whoever thinks better of it has one survivor, as before.
        await game.Click("Leave");
        // Assert.Single fails unless exactly one slot is in use, so this covers the count as well
        // as who is left.
        Assert.Equal(PlayerModelType.Male, Assert.Single(UserSaveManager.CurrentUserSave.SlotsInUse).ModelType);
        Assert.Equal(PlayerModelType.Male, Survivor.ModelType);
        await game.Click("Create");
        await game.UntilShown("guest");
        await game.Click("Female");
        await game.Click("Creation_Confirm");
        Assert.Equal(PlayerModelType.Female, UserSaveManager.CurrentPlayerSaveSlot.ModelType);
        Assert.True(PlayerSaveController.HasUsableItem(GameItems.Knife.Id));

        await game.Click("Lobby_Survivors");
        await game.CheckScreen("slots");
        // The survivor just made is the one deleted. No keeps both slots; Yes leaves the male one
        // and selects him again.
        await game.Click("Delete");
        await game.Click("Popup_No");
        Assert.Equal(2, UserSaveManager.CurrentUserSave.SlotsInUse.Count());
        await game.Click("Delete");
        await game.CheckScreen("slots-delete");
        await game.Click("Popup_Yes");
        Assert.Equal(PlayerModelType.Male, Assert.Single(UserSaveManager.CurrentUserSave.SlotsInUse).ModelType);
        Assert.Equal(PlayerModelType.Male, Survivor.ModelType);

        // The first survivor's training is over, which the other's badge did not tell.
        await game.Until(() => Stage.Find<TrainingNotificationsManager>()!.strengthNode.Count == 1, timeout: 5);
    });

    [Fact]
    public async Task SettingsActAndSurviveARestart()
    {
        using var scenario = new Scenario();
        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            await game.Click("Lobby_Settings");
            await game.OpenSettings(SettingsView.SettingsType.Audio);
            await game.Click("Settings_Music/Slider");
            await game.OpenSettings(SettingsView.SettingsType.Interface);
            await game.Click("Settings_EnemyInfo/Previous");
            await game.OpenSettings(SettingsView.SettingsType.Video);
            // As in a room, the new quality waits, here until Escape leaves the settings. The
            // visits to other categories in between must not apply it.
            var before = Display.Quality;
            await game.Click("Settings_Quality/Previous");
            await game.Click("Settings_RenderScale/Slider");
            Assert.Equal(before, Display.Quality);
            await game.OpenSettings(SettingsView.SettingsType.General);
            await game.Click("Settings_Language/Next");
            // The next language is Spanish. A second page is checked as well, since its option
            // texts have to be translated too.
            await game.UntilShown("Interfaz");
            await game.OpenSettings(SettingsView.SettingsType.Gameplay);
            await game.Frames(2);
            Assert.Equal("Sí", Stage.Find<VoiceChatSettingsValueChanger>()!.voiceChat.currentOptionText.Text);
            await game.Press(Key.Escape);
            Assert.Equal(before - 1, Display.Quality);
            game.Tell("quality", $"{Display.Quality}");
            await game.Reach("Lobby_PlaySolo");
            Assert.Equal(0, GameAudio.Mixer.Master.Volume.Value);
        });

        await scenario.Play(async game =>
        {
            await game.ReachMenu();
            // Clicks the Spanish label, so this step already fails if the language was not kept.
            await game.Click("Ajustes");
            Assert.Equal(await game.Hear("quality"), $"{Display.Quality}");
            var page = Stage.Find<SettingsValueChanger>()!;
            // Both sliders were set by a click, so their values depend on where it landed, hence
            // the tolerance of 0.05. The same click gives about 0.5 for the music and 0.75 for the
            // render scale.
            Assert.Equal(0.5f, page.music.Value, 0.05f);
            Assert.Equal(0.75f, page.resolution.Value, 0.05f);
            // One step back on the enemy setting hides the health and keeps the rest of the
            // information.
            Assert.False(UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.ZombieHealth));
            Assert.True(UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.ZombieInfo));
        });
    }

    [Fact]
    public Task AGamepadAloneGetsFromTheFirstStartToTheIsland() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        GamePrefs.DevicePerformanceTested = true;
        // The pages come up in this order, and each button is steered to with the direction pad
        // before it is pressed.
        foreach (var button in new[] { "Terms_Accept", "Creation_Confirm", "PatchNotes_Close" })
            await game.PressByGamepad(button);

        // Play comes before the notice that nobody else can be reached. Whoever presses twice starts once.
        await game.Reach("Lobby_Offline");
        // Nothing steers here, so the focus has to be on the button by itself.
        await game.Press(GamepadButton.South);
        await game.Press(GamepadButton.South);
        await game.UntilOnIsland();
    });

    [Fact]
    public Task TheMapWindowLocksPvpForABeginnerAndStartsTheChosenRoom() => Scenario.Run(async game =>
    {
        await game.ReachMenu();
        // Set before the window opens, so that it starts on the mode that a beginner has yet to
        // unlock. The room must follow the later choice of a single game and not this preference.
        UserGameSettings.Settings.playModePreference = (int)PlayMode.Pvp;
        await game.Click("Lobby_ChooseMap");
        await game.UntilShown("unlocks at level");
        await game.Click("Maps_Single");
        await game.Click("Map");
        await game.UntilOnIsland();
        Assert.Equal((true, false), (RoomSettingsController.Instance.IsSinglePlayer, RoomSettingsController.Instance.IsRoomPVP));
    });

    [Fact]
    public Task ASilentOrFullServerIsNamedAndAHostHearsWhomHeWouldCutOff() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await game.ReachMenu();
        await game.Click("Lobby_Multiplayer");
        // No relay runs yet, so the attempt has to time out, which is why the wait is long.
        await game.UntilShown($"{NetSettings.Relay} does not answer", timeout: 60);
        game.Screenshot("silent-server");
        await game.Click("OK");

        // Listens on the port that the game already tries, and with no connections allowed it
        // turns everyone away as full. Leaving the block stops it and frees the port for the next
        // server.
        using (RelayServer.TryStart(new RelayOptions { Port = NetSettings.Relay.Port, LoopbackOnly = true, MaxConnections = 0 }))
        {
            // Both errors are announced before the clicks that cause them.
            game.ExpectError("Connect failed");
            game.ExpectError("The runner shut down");
            // The game has to have heard the refusal first, or the click could still meet the
            // message about a silent server.
            await game.Until(() => InternetConnectionStatus.Refusal is not null);
            foreach (var button in new[] { "Lobby_Multiplayer", "Lobby_QuickJoin" })
            {
                await game.Click(button);
                await game.UntilShown($"{NetSettings.Relay} is full");
                game.Screenshot("full-server");
                await game.Click("OK");
            }
        }

        using (RelayServer.TryStart(new RelayOptions { Port = NetSettings.Relay.Port, LoopbackOnly = true }))
        {
            // The game finds the new server without a click. Only then can an empty list mean that
            // there are no rooms.
            await game.Until(() => LobbyManager.Instance.IsConnectedToLobby);
            await game.Click("Lobby_Multiplayer");
            await game.UntilShown("No rooms are open");
            await game.CheckScreen("no-rooms");
            await game.Press(Key.Escape);
        }

        // Makes the game take itself for a host, so that quitting gives the warning without a room
        // or guests.
        NetSettings.IsHosting = static () => true;
        await game.Click("Quit");
        await game.UntilShown("They end if you quit");
        game.Screenshot("quitting-host");
    });

    /// <summary>Types into the field that is ready for it by itself.</summary>
    private static async Task Type(PlayedGame game, string name)
    {
        // Keys typed before the field has the focus would be lost.
        await game.Until(() => Inputs.Text.IsTyping, timeout: 3);
        // One press has to empty the field, which takes a text that is selected as a whole. For an
        // empty name this is all that happens.
        await game.Press(Key.Backspace);
        Inputs.Keyboard.Type(name);
        await game.Frames();
    }

    private static async Task WalkAboutTheCamp(PlayedGame game)
    {
        var walker = Survivor.Object.Require<CampSurvivor>();
        // The distance is measured from the survivor's local origin, and more than 3 units shows
        // that the key really moves him.
        await game.Hold(Key.W, until: () => walker.Transform.LocalPosition.Length() > 3, timeout: 10);
        await game.CheckScreen("camp-walk");
        await game.Press(Key.Escape);
        // Escape sends him back to his seat. The steps that follow click on him, so he must have
        // arrived.
        await game.Until(() => walker.IsSeated, timeout: 10);
    }

    private static async Task LookCloserAtTheSurvivor(PlayedGame game)
    {
        await game.Click("Menu_Survivor");
        var (stage, framing) = (Stage.Find<ClickPointOnField>()!.Rect, MenuModelsController.Instance.Character.cameraControl);
        // Heights are fractions of the clickable field, counted from the bottom. A click at 0.8
        // brings the camera to the face, and one at 0.4 takes it back, so the order matters.
        foreach (var (height, mode) in new[] { (0.8f, MenuModelCamMode.Face), (0.4f, MenuModelCamMode.Normal) })
        {
            await game.ClickAt(stage.ToScreen(new Vector2(0.5f, height)));
            Assert.Equal(mode, framing.CurrentCameraMode);
            // The mode changes at once, but the picture is taken a second later, when the camera
            // has had time to move.
            await game.Seconds(1);
            game.Screenshot($"survivor-{mode}");
        }

        await game.Click("CloseMenu");
    }
}
