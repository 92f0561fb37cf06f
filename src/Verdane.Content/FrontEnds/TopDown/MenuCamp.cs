/*
 * Makes the camp behind the main menu walkable. Add looks up what the scene already holds, gives
 * every selectable character a body that can move, adds a lobby panel for the walk and moves the
 * main camera to a rig of its own, then hands all of it to one CampWalk. From there control comes
 * by three ways: the Camp_Walk button calls its Begin, the panel's leave button calls the menu's
 * GoToMainPanel, and enabling the character window calls SeatAtOnce.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Lets the player walk the survivor about the camp behind the main menu, seen over the shoulder.</summary>
internal static class MenuCamp
{
    public static void Add(SceneDraft scene)
    {
        var characters = scene.Find<CharacterEditController>();
        var seat = characters.Object;
        var camp = seat.Parent!;
        characters.selectableCharacters.ForEach(AddLegs);

        var menu = scene.Find<MainMenuManagerBase>();
        // Created ahead of both its users, because the page displays this field and CampWalk gets
        // the same instance as its lookField.
        var look = new TouchField();
        var page = scene.Find<LobbyRail>().AddPanel(Page(look, menu.GoToMainPanel));

        // The menu need not wait for the ground: nobody stands on it before the first walk.
        SceneObject? ground = null;
        // The lambda keeps the variable alive after Add returns, and ??= calls CampGround.Add only
        // while it is null, so opening the page again reuses the first ground.
        page.Add(new ActivationEvents()).onEnable += () => ground ??= CampGround.Add(camp);

        // The button and the walk need each other: CampWalk takes the button, and the click
        // handler takes the walk. So the button is made first without a handler, which is attached
        // once the walk exists.
        var start = Ui.Pressable(new Button(), ButtonStyle.Quiet, Ui.Prompt("Camp_Walk", ButtonContext.Move)).Named("Camp_Walk");
        var walk = camp.Add(new CampWalk
        {
            characters = characters,
            menu = menu,
            view = AddView(camp),
            page = page,
            start = start,
            lookField = look,
            seat = seat.Require<BoxCollider>(),
            seatMark = scene.Find<PositionGUIOnEnable>().Object,
        });
        scene.Find<LobbyMainView>().Object.Shows(start.OnClick(walk.Begin).Docked(Dock.Bottom, 14));
        scene.Find<CharacterSelectionWindow>().Object.Add(new ActivationEvents()).onEnable += walk.SeatAtOnce;
    }

    /// <summary>
    /// Of the two hints for looking about, the mouse one is disabled for a gamepad and the stick
    /// one for the keyboard.
    /// </summary>
    private static LayerLayout Page(TouchField look, Action leave) => Ui.Layers(
        Ui.Area().Stretched().With(look),
        Ui.Plate(Ui.Row(
            Ui.Prompt("Camp_Move", ButtonContext.Move),
            Ui.Prompt("Camp_Run", ButtonContext.Sprint),
            Ui.Row(Ui.Icon(Icons.MouseLeft, 15), Ui.Small("Camp_Look").OneLine().Colored(Theme.Text)).Gap(5)
                .With(new DisableForSpecificController { controller = ControllerType.Gamepad }),
            Ui.Prompt("Camp_LookByStick", ButtonContext.RotateCamera).With(new DisableForSpecificController { controller = ControllerType.Keyboard }),
            Ui.Pressable(new Button(), ButtonStyle.Quiet, Ui.Prompt("Camp_Leave", ButtonContext.MenuBack)).Named("Camp_Leave")
                .Do(button => button.TakesFocus = false).OnEscape().OnClick(leave)).Gap(22)).Docked(Dock.Bottom, 14)).Named("CampWalk");

    /// <summary>The menu's camera leaves its tripod.</summary>
    private static CampView AddView(SceneObject camp)
    {
        // The scene must hold a camera with the main tag somewhere under the camp, and that camera
        // must have a parent. The parent is read as the tripod before SetParent replaces it.
        var eye = camp.GetAllInChildren<Camera>().Find(camera => camera.Object.Tag == Camera.MainTag)!.Object;
        var tripod = eye.Parent!;
        var rig = camp.Child("View");
        rig.Transform.Pose = tripod.Transform.Pose;
        eye.SetParent(rig);

        // Puts the arrow away while a gamepad is in use.
        rig.Add(new TopDownCursor());

        // Both offsets are zero, so this behaviour adds no distance or turn of its own. It is the
        // active one at first; the one over the shoulder stands ready as the second in the list.
        var still = rig.Add(new FollowCameraBehavior { offsetToTarget = Vector3.Zero, offsetAngle = Vector3.Zero });
        var overShoulder = rig.Add(new TPPCameraBehavior
        {
            headOffset = new(0, 1.6f, 0),
            offsetToTarget = new(0.45f, 0.15f, -3),
            offsetAngle = Vector3.Zero,
        });
        return rig.Add(new CampView
        {
            view = rig.Add(new CameraController { activeCamBehavior = still, cameraBehaviors = [still, overShoulder] }),
            overShoulder = overShoulder,
            tripod = tripod.Transform,
            dolly = camp.Child("Dolly").Transform,
        });
    }

    private static void AddLegs(SelectableCharacter character)
    {
        var root = character.Object.OnLayer(LayerType.Player);
        // With the centre at 0.87 and half the height at 0.85, the capsule reaches from 0.02 to
        // 1.72, just clear of the ground.
        root.Add(new CharacterCapsule { Height = 1.7f, Radius = 0.25f, Center = new(0, 0.87f, 0), StepHeight = 0.4f, SlopeLimit = 50 });
        var movement = root.Add(new PlayerMovement { upgradeStrategy = PlayerBalance.Stats, verticalAngleMin = -25, verticalAngleMax = 60 });

        var pastime = character.characterAnimationController;
        var body = pastime.Object;
        // The pastime and the PlayerAnimatorController added below hold this same animator, so one
        // graph has to serve both sitting and walking.
        pastime.animator.Graph = MenuMotions.SeatedOrAfoot;
        body.Add(new EasedTurn());
        var events = body.Add(new PlayerAnimatorEvents());
        root.Add(new CampSurvivor
        {
            movement = movement,
            body = body.Add(new PlayerAnimatorController
            {
                playerModelsController = body.Require<PlayerModelsController>(),
                animator = pastime.animator,
                animEvents = events,
                MovementComponent = movement,
            }),
            events = events,
            pastime = pastime,
        });

        // The same two sources fill both the general and the local player's slots, so a body has
        // one source for each foot.
        var (left, right) = (body.Add(new SoundSource { Bus = GameAudio.Sound }), body.Add(new SoundSource { Bus = GameAudio.Sound }));
        body.Add(new PlayerFootstepController
        {
            playerAnimatorEvents = events,
            footstepsSounds = StepSounds.Walk,
            footstepLeft = left,
            footstepRight = right,
            localPlayerFootstepLeft = left,
            localPlayerFootstepRight = right,
        });
    }
}
