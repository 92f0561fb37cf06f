/*
 * Builds small sets for menu cameras, standing in a row far below and behind the middle of the
 * world. Add makes the character, weapon and icon stages and hands the first two to a
 * MenuModelsController, while the icon stage is reached through the weapon stage. AddSlotStage
 * appends further character stages to the same row, one for each slot. Everything to be pictured
 * must be on the UI layer, since the cameras draw only that layer, and the cameras start disabled.
 */
namespace Verdane.Content.Scenes;

/// <summary>The small lit stages on which the menus photograph characters and weapons, far from anything else.</summary>
internal static class MenuStages
{
    /// <summary>
    /// Wider than a camera sees (Far is 10) and than a lamp reaches (12 at most), so no stage shows
    /// up in or lights its neighbour.
    /// </summary>
    private const float Spacing = 30;

    private static readonly Vector3 Corner = new(0, -400, -1200);

    /// <summary>
    /// One graph serves all character stages; each camera plays it through a MotionPlayer of its
    /// own.
    /// </summary>
    private static readonly MotionGraph Framings = MenuMotions.Framings(
        glideSeconds: 0.35f, default, (new Vector3(0, 0.66f, -3.2f), Vector3.Zero), (new Vector3(0, 0.28f, -1.5f), Vector3.Zero));

    public static void Add(SceneObject root)
    {
        var character = CharacterStage(Stand(root, "Character", 0));
        // The icon stage is built first, as an argument, because the weapon controller keeps a
        // reference to its renderer.
        var weapon = WeaponStage(Stand(root, "Weapon", 1), IconStage(Stand(root, "Icons", 2)));
        root.Add(new MenuModelsController { characterModel = character, weaponModel = weapon });
    }

    public static MenuCharacterModelController AddSlotStage(SceneObject root, int slot)
    {
        // Places 0 to 2 are taken by Add, so slot 0 stands at place 3, 90 to the right of the
        // corner, and slot 1 at 120. A negative slot would land on one of the stages of Add, and a
        // repeated one on its twin.
        var stage = CharacterStage(Stand(root, $"Slot{slot}", 3 + slot));
        stage.followsCurrentSlot = false;
        // Shifts each slot's idle motion by a different amount (0, 0.31, 0.62 and so on), so that
        // characters side by side do not move in step.
        stage.Object.Add(
            new MenuModelIdleOffsetSetter { animators = [stage.menuModelAnimatorController.animator], idleAnimationOffset = 0.31f * slot });
        return stage;
    }

    private static SceneObject Stand(SceneObject root, string name, int place) =>
        root.Child(name).At(Corner + Vector3.Right * Spacing * place).OnLayer(LayerType.UI);

    /// <summary>The character faces +Z, towards its camera.</summary>
    private static MenuCharacterModelController CharacterStage(SceneObject root)
    {
        // Footing and body hang under the turntable and turn together; camera and lights are its
        // siblings and stay put.
        var container = root.Child("Turntable").Turned(15);
        container.Child("Footing").Add(CampProps.Footing);
        var body = container.Child("Body");
        var models = PlayerModels.Add(body, isMenuModel: true).Controller;
        var camera = AddCamera(root.Child("Camera").At(0, 0.97f, 4.6f).Turned(180), new CameraTexture(600, 800), fieldOfView: 26);

        // The lights are placed for a camera looking along +Z, but this one looks back along -Z,
        // so their holder is turned by 180 as well. Standing variants are numbered from 1, with
        // earliest starts of 0, 10, 20 and so on.
        var stage = root.Add(new MenuCharacterModelController
        {
            charactersContainer = container,
            playerModels = models,
            cameraForModels = camera,
            characterLights = AddLights(root.Child("Lights").At(0, 1.2f, 0).Turned(180)),
            cameraControl = root.Add(new MenuModelCameraAnimator { animator = camera.Object.Add(new MotionPlayer(Framings)) }),
            menuModelAnimatorController = body.Add(new MenuPlayerModelAnimator
            {
                animator = body.Add(new MotionPlayer(MenuMotions.Standing)),
                animationsSettings = [.. MenuMotions.StandingVariants.Select((_, index) =>
                    new MenuPlayerModelAnimator.AnimationIndexWithTime(index + 1, TimeInterval: 30, MinStartTime: 10 * index))],
            }),
        });
        // Has to come last: the models and lights bring their own parts, and a part left on
        // another layer would be missing from the picture.
        root.Hierarchy().ForEach(part => part.OnLayer(LayerType.UI));
        return stage;
    }

    /// <summary>
    /// Here the camera stands on the -Z side and looks along +Z, so the lights need no turning. The
    /// container starts empty.
    /// </summary>
    private static MenuWeaponModelController WeaponStage(SceneObject root, MenuItemsIconsRenderController icons) =>
        root.Add(new MenuWeaponModelController
        {
            itemIconsRenderer = icons,
            weaponsContainer = root.Child("Weapons").OnLayer(LayerType.UI),
            weaponsLights = AddLights(root.Child("Lights")),
            cameraForModels = AddCamera(root.Child("Camera").At(0, 0, -2.6f), new CameraTexture(896, 512), fieldOfView: 20),
        });

    private static MenuItemsIconsRenderController IconStage(SceneObject root) => root.Add(new MenuItemsIconsRenderController
    {
        weaponsList = GameItems.Catalogue,
        iconLightsContainer = AddLights(root.Child("Lights")).Inactive(),
        renderCamera = AddCamera(root.Child("Camera").At(0, 0, -3.2f), target: null, fieldOfView: 20),
    });

    private static Camera AddCamera(SceneObject owner, CameraTexture? target, float fieldOfView) => owner.Add(new Camera
    {
        Enabled = false,
        Target = target,
        FieldOfView = fieldOfView,
        Far = 10,
        Layers = LayersConverter.GetMask(LayerType.UI),
        Backdrop = Backdrop.Color,
        BackgroundColor = Color.Clear,
        Atmosphere = new Atmosphere { HasFog = false, AmbientSky = new(0.62f, 0.66f, 0.74f), AmbientGround = new(0.45f, 0.42f, 0.4f) },
    });

    /// <summary>A warm key and a cold rim, for a camera that looks along +Z. A sun would light the whole world.</summary>
    private static SceneObject AddLights(SceneObject owner)
    {
        // The key stands on the camera's side, to the left and above; the rim stands behind the
        // subject. Both are placed relative to the owner, so turning the owner swings them round
        // together.
        owner.Child("Key").At(-2, 1.6f, -2.6f).Add(new PointLight { Color = new(1, 0.92f, 0.8f), Range = 12, Intensity = 2.2f });
        owner.Child("Rim").At(2.2f, 1, 1.4f).Add(new PointLight { Color = new(0.55f, 0.72f, 1), Range = 10, Intensity = 2 });
        owner.Hierarchy().ForEach(part => part.OnLayer(LayerType.UI));
        // Handing back the owner lets a caller switch both lamps as one, as the icon stage does
        // when it starts them inactive.
        return owner;
    }
}
