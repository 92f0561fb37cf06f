/*
 * Builds the in-game menu's frame with its room details and buttons, then adds the settings,
 * scoreboard, weapon and leave pages. The controller that opens the menu sits on a separate
 * object, MenuInput, and is handed to the frame. CharacterPages looks up a MenuFrame in its scene,
 * so a frame has to be built before it runs. Leaving takes two steps: the frame's button opens a
 * page, and that page asks for confirmation.
 */
namespace Verdane.Content.Screens;

/// <summary>The menu of a room.</summary>
internal static class InGameMenu
{
    public static void Add(SceneDraft scene)
    {
        var frame = MenuFrame.Build(scene.Child("Menu"), RoomInfo(), Ui.Spacer(), JoinOthers(scene), LeaveButton(), ResumeButton());
        var input = scene.Child("MenuInput");
        frame.Controller = input.Add(new MainMenuController
        {
            openMenu = ActionReference.Global("ShowGui"),
            uiPosition = input.Add(new NullIGUIPositionController()),
        });

        frame.Add(SettingsScreen.Build(scene.FrontEnd));
        frame.Add(ScoreboardScreen.Build(scene.Find<PlayerListController>()));
        frame.Add(WeaponOverviewScreen.Build());
        frame.Add(LeavePage());
    }

    private static Button ResumeButton()
    {
        // The button has no text of its own, because PlayButton receives the caption along with
        // the key of the resume text.
        var button = Ui.Primary(default, Icons.Play).Named("Resume").MinWidth(170).Part(out Label caption);
        return button.OnClick(button.Object.Add(new PlayButton { text = caption, resumeText = "Menu_Resume" }).OnClick);
    }

    /// <summary>Offered to a player who is alone and has had the first lessons.</summary>
    private static LayerLayout JoinOthers(SceneDraft scene)
    {
        var button = Ui.Button("Menu_JoinOthers", Icons.People).OnClick(scene.Add(new RoomChangerAfterTutorial()).ChangeRoom);
        var holder = Ui.Layers(button);
        // The check runs whenever the holder is enabled, so a change of state in between shows at
        // the next enabling. It listens on the holder and not on the button: once switched off,
        // the button would get no further enable event and could not bring itself back.
        holder.Object.Add(new ComponentLifecycleEvents()).OnEnableEvent += () => button.Object.SetActive(
            RoomSettingsController.Instance.IsSinglePlayer && TutorialProgress.IsCompleted(TutorialProgressionState.EquipPistol));
        return holder;
    }

    private static Button LeaveButton()
    {
        // Does not leave the room itself; it switches to the page registered as
        // MenuViewType.Leave.
        var button = Ui.Button("Menu_Leave", Icons.Exit);
        return button.OnClick(button.Object.Add(new ChangeViewButton { viewToShow = MenuViewType.Leave }).ChangeView);
    }

    private static LeaveView LeavePage()
    {
        // Exists before the layout because both dialog buttons bind to its methods. Escape is tied
        // to cancelling, so it cannot confirm the leave by accident.
        var view = new LeaveView();
        Ui.Layers(Ui.Dialog(
            "Menu_LeaveTitle",
            Ui.Text("Menu_LeaveRoomQuestion"),
            Ui.Actions(
                Ui.Button("Popup_Cancel").OnEscape().OnClick(view.CancelButton),
                Ui.Button("Menu_Leave", Icons.Exit, ButtonStyle.Danger).Named("ConfirmLeave").OnClick(view.LeaveButton))).Centered())
            .Named("Leave").With(view);
        return view;
    }

    /// <summary>
    /// The badge for a public room and the password switch are both built here, and the displayer
    /// gets hold of each to match them to the room.
    /// </summary>
    private static RelayServerInfoDisplayer RoomInfo() => Ui.Row(
        Ui.Amount(Icons.People, Theme.Muted).Part(out Label players),
        Ui.Strong().Untrusted().Muted().MaxWidth(220).As(out var room),
        Ui.Strong().Muted().As(out var region),
        Ui.Chip("Menu_PublicRoom", Theme.Good, Icons.Globe).As(out var isPublic),
        Ui.Checkbox().Named("ShowPassword").Part(out Label password).As(out var toggle)).Named("RoomInfo").Gap(Theme.Wide)
        .Object.Add(new RelayServerInfoDisplayer
        {
            playerCount = players,
            roomName = room,
            region = region,
            publicServerLabelObject = isPublic.Object,
            showPasswordToggle = toggle,
            showPasswordLabel = password.OneLine(),
            networkRegions = NetworkRegions.All,
        });
}
