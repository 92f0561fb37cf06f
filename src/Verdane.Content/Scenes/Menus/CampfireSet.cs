/*
 * Build puts together the shore, fire, camera and seated survivor, and returns the controller that
 * links them to the character window. Both body types are made at once and handed to that
 * controller as its selectable characters. Opening the window moves the camera to the face and
 * closing it moves it back, through activation events on the window's own object. A pencil hangs
 * over the survivor's head as a hint to click.
 */
using AnimationState = Verdane.Game.Appearance.LobbyCharacterAnimationController.AnimationState;

namespace Verdane.Content.Scenes;

/// <summary>The scene behind the main menu: the player's survivor by a fire.</summary>
internal static class CampfireSet
{
    /// <summary>Well away from the world's origin, where the body that was not chosen waits.</summary>
    private static readonly Vector3 Fire = new(0, 0, 400);

    /// <summary>
    /// The first framing is all zeros, the resting view. The second goes 2.4 m forward, a little
    /// right and down, for the face.
    /// </summary>
    private static readonly MotionGraph Framings =
        MenuMotions.Framings(glideSeconds: 0.9f, default, (new Vector3(0.45f, -0.25f, 2.4f), new Vector3(2, 3, 0)));

    public static CharacterEditController Build(SceneObject root, CharacterSelectionWindow creation, ICharacterCustomization lobby)
    {
        root.At(Fire);
        DuskShore.Build(root.Child("Shore"));
        AddFire(root.Child("Fire").Scaled(0.7f));
        AddCamera(root.Child("Tripod").At(-0.1f, 1.15f, -3.9f).Turned(3, pitch: 3.5f), creation);

        // The layer serves two ends: MakeClickable opens the pointer's mask for it, and CampGround
        // counts the same layer among the obstacles of its walk mesh.
        var seat = root.Child("Seat").At(0.85f, 0, 0.6f).Turned(222).OnLayer(LayerType.NPC);

        // It reaches up to the pencil over the survivor's head, which asks to be clicked.
        seat.Add(new BoxCollider { Center = new(0, 0.73f, -0.15f), Size = new(0.9f, 1.46f, 1.1f) });
        MakeClickable(seat);

        var hint = root.Child("EditHint");
        FrontEnd.Current.Screens.HoldOverThings(hint, ScreenOrders.Lobby - 1, Ui.Layers(
            PulsingPencil().Centered().As(out var quiet),
            Ui.Plate(Ui.Row(Ui.Icon(Icons.Edit, 15).Colored(Theme.Accent), Ui.Strong("Creation_Edit"))).Hidden().As(out var hovered))
            .Floating().As(out var marker));
        // The target is a sibling of the seat, not its child, so the seat's turn of 222 degrees
        // does not swing the offset round. It ends up at (1, 1.3, 0.6) under the root.
        hint.Add(new PositionGUIOnEnable
        {
            positioner = FrontEnd.Current.Screens.HangOverThings(marker.Object),
            target = root.Child("AboveHead").At(seat.Transform.LocalPosition + new Vector3(0.15f, 1.3f, 0)).Transform,
        });

        // The link goes both ways: the controller knows the window, and the window gets the
        // controller before it is returned.
        return creation.characterEditController = seat.Add(new CharacterEditController
        {
            characterSelectionWindow = creation,
            iCharacterCustomization = lobby,
            unhoveredText = quiet.Object,
            hoveredText = hovered.Object,
            selectableCharacters = [Character(seat, PlayerModelType.Male), Character(seat, PlayerModelType.Female)],
        });
    }

    private static void MakeClickable(SceneObject target)
    {
        // Pointers see the target's layer from its start until it is destroyed. The bit is shared
        // and not counted, so destroying one target closes the layer for others on it. The layer
        // is read at each event and must stay the same in between.
        var events = target.Add(new ComponentLifecycleEvents());
        events.OnStartEvent += () => Pointers.ColliderLayers |= LayerMask.Of(target.Layer);
        events.OnDestroyEvent += () => Pointers.ColliderLayers &= ~LayerMask.Of(target.Layer);
    }

    private static LayerLayout PulsingPencil() => Ui.Layers(
        Ui.Glow(Theme.Accent.WithAlpha(0.4f), 110).As(out var glow),
        Ui.Circle(Theme.Plate, 30).Holding(Ui.Icon(Icons.Edit, 15).Floating().As(out var pencil)))
        .With(new GlowingIconEffect { iconImage = pencil, glowImage = glow.Rect, glowSpeed = 1.2f, targetColor = Theme.Accent });

    /// <summary>
    /// Sizes here are those of a full fire. Build scales its root by 0.7, which brings the glow
    /// from 0.75 down to 0.525 above the ground.
    /// </summary>
    public static void AddFire(SceneObject root)
    {
        root.Add(CampProps.Campfire);
        root.Child("Embers").Add(CampProps.Embers);
        FireEffects.Hearth(root.Child("Flames").At(0, 0.2f, 0));
        root.Child("Glow").At(0, 0.75f, -0.2f).Add(new PointLight { Color = new(1, 0.62f, 0.3f), Range = 4, Intensity = 1.1f });
        root.Add(new SoundSource { Clip = FireSounds.Campfire, Bus = GameAudio.Sound, Loop = true, PlaysOnEnable = true, Volume = 0.35f });
    }

    /// <summary>The menu's camera, whose tripod moves in on the face while the character is being edited.</summary>
    private static void AddCamera(SceneObject tripod, CharacterSelectionWindow creation)
    {
        var camera = tripod.Child("Camera").Tagged(GameTags.MainCamera);
        camera.Add(new Camera { FieldOfView = 38, Far = 320, Atmosphere = DuskShore.Air });
        camera.Add(new SoundListener());
        var framing = tripod.Add(new MenuModelCameraAnimator { animator = tripod.Add(new MotionPlayer(Framings)) });
        var window = creation.Object.Add(new ActivationEvents());
        window.onEnable += () => framing.SetModelsCamMode(MenuModelCamMode.Face);
        window.onDisable += () => framing.SetModelsCamMode(MenuModelCamMode.Normal);
    }

    private static SelectableCharacter Character(SceneObject seat, PlayerModelType type)
    {
        var root = seat.Child($"{type}");
        var body = root.Child("Body");
        var (models, figure) = PlayerModels.Add(body, isMenuModel: true);
        // Throws if the figure has no model of this type. The chosen one is switched on when the
        // character awakes.
        var model = models.availableModels.First(candidate => candidate.CharacterModel.PlayerModelType == type);
        root.Add(new ComponentLifecycleEvents()).OnAwakeEvent += () => models.EnableModel(type);

        // Starts hidden; the animation controller may show and hide it, as
        // AllowObjectVisibilityChange permits.
        var skewer = root.Child("Skewer").Inactive();
        skewer.Add(ToolModels.Skewer);
        skewer.Child("Meat").At(0, 0, 0.62f).Scaled(0.6f).Add(FoodModels.Steak.Baked);
        body.Add(new AnimationEventSound
        {
            audioSource = body.Add(new SoundSource { Bus = GameAudio.Sound, Volume = 0.25f }),
            clips = [FireSounds.Frying],
        });
        // One item serves each pair of action and state: the SelectMany below crosses the two
        // enums, so a value added to either gets its entry without a change here.
        var held = new LobbyCharacterAnimationController.AnimationItemData(
            new(skewer, Vector3.Zero, Vector3.Zero), figure.Sockets[FigureSockets.RightHand], AllowObjectVisibilityChange: true);

        return root.Add(new SelectableCharacter
        {
            modelType = type,
            outfitEquipper = model.OutfitEquipper,
            characterMaterialStyleChanger = model.CharacterMaterialStyle,
            characterAnimationController = body.Add(new LobbyCharacterAnimationController
            {
                animator = body.Add(new MotionPlayer(MenuMotions.Seated)),
                actionsCount = MenuMotions.SeatedActions.Length,
                animationItems = [.. Enum.GetValues<LobbyCharacterAction>().SelectMany(
                    _ => Enum.GetValues<AnimationState>(),
                    (action, state) => new LobbyCharacterAnimationController.AnimationItems(action, state, RightHandItem: held))],
            }),
        });
    }
}
