using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>How the player gets about: on foot, by teleport and up a wall, and what each takes out of them.</summary>
internal static class Legs
{
    public static readonly Material Light = new()
    {
        Name = "Teleport light", Blend = BlendMode.Alpha, IsLit = false, IsFogged = false, IsDoubleSided = true,
    };

    private const int MarkSides = 32;
    private const float VeilHeight = 0.5f;

    /// <summary>The ring on the ground that the player will stand in.</summary>
    private static readonly Model Ring = new("Teleport ring", m => m.Pipe(0.34f, 0.29f, 0.015f, Color.White, MarkSides), Light);

    /// <summary>Shows where the player will look.</summary>
    private static readonly Model Arrow =
        new("Teleport arrow", m => m.Face(Color.White, new(0, 0, 0.56f), new(0.13f, 0, 0.4f), new(-0.13f, 0, 0.4f)), Light);

    private static readonly Model Veil = new("Teleport veil", m =>
        m.Skin(Color.White, RoundShapes.Ring(0.3f, 0.3f, 0, MarkSides), RoundShapes.Ring(0.3f, 0.3f, VeilHeight, MarkSides))
            .Paint((at, _) => Color.White.WithAlpha(0.35f * (1 - at.Y / VeilHeight))), Light);

    public static void Add(PlayerDraft player)
    {
        var walk = player.Find<PLMPlayerControllerWithSliding>();
        walk.zeroFrictionMaterial = SurfaceMaterial.Frictionless;
        walk.speed = player.Find<PlayerController>().Speed;
        var hands = player.Find<HandsController>();
        var inventory = player.Find<InventoryController>();
        var teleporter = player.Find<PLMTeleporterWithCooldown>();
        var local = player.Local;
        var load = local.Add(new PlayerSprintWithEquippedItemsController { inventory = inventory });
        walk.load = teleporter.equippedItemsController = load;
        local.Add(new PlayerOnTeleportReleaser
        {
            plmTeleporter = teleporter, leftHand = hands.LeftHandGrabber, rightHand = hands.RightHandGrabber,
        });

        var sprint = local.Add(new PLMPlayerSprintStaminaController
        {
            movementController = walk, bonusType = BonusType.SprintStaminaCostReduction,
        });
        var climb = local.Add(new PLMPlayerClimbStaminaController
        {
            movementController = walk, bonusType = BonusType.ClimbingStaminaCostReduction,
        });
        local.Add(new PlayerStaminaConsumersController
        {
            staminaController = player.Find<StaminaController>(), staminaConsumers = [teleporter, sprint, climb],
        });
        local.Add(new CanPlayerSprintController { playerController = walk, staminaController = sprint, equippedItemsController = load });
        local.Add(new CanPlayerClimbController { playerController = walk, staminaController = climb });
        local.Add(new PlayerFootstepInvoker
        {
            movementInfoInterface = local.Add(new PLMPlayerMovementInfo { playerController = walk }),
            health = player.Find<PlayerHealth>(),
        });
        AddGrasp(hands.LeftHandGrabber, inventory);
        AddGrasp(hands.RightHandGrabber, inventory);
    }

    public static TeleportIndicator AddMark(SceneObject owner)
    {
        var mark = owner.Child("TeleportMark");
        return mark.Add(new TeleportIndicator
        {
            Ring = AddTo(mark, Ring), Arrow = AddTo(mark, Arrow), Cylinder = AddTo(mark, Veil),
            walkingColor = Theme.Info, sprintigColor = Theme.Gold, cooldownColor = Theme.Muted, InvalidColor = Theme.Danger,
        });
    }

    /// <summary>Adds a mark for a place on the ground that always has one colour.</summary>
    public static SceneObject AddMark(SceneObject owner, Color color)
    {
        var mark = owner.Child("TeleportMark");
        foreach (var part in (ReadOnlySpan<Model>)[Ring, Arrow, Veil])
            AddTo(mark, part).Tint = color;
        return mark;
    }

    private static MeshVisual AddTo(SceneObject mark, Model part)
    {
        var visual = mark.Child(part.Name).At(0, 0.03f, 0).Add(part);
        visual.CastsShadows = false;
        return visual;
    }

    private static void AddGrasp(PLMHandGrabber hand, InventoryController inventory) => hand.Object.Add(new ClimbingEffectsController
    {
        handGrabber = hand,
        grabEmiter = hand.Object.Add(new AudioEmiter()),
        inventoryController = inventory,
        surfaceSounds = [new(SurfaceType.Wood, StepSounds.Grasp), new(SurfaceType.Metal, StepSounds.GraspMetal)],
        minMaxGrabVolume = (-0.3f, 0),
        minMaxAudioGrabPitchRange = (-0.08f, 0.08f),
    });
}
