/*
 * Equips the local player's object with the parts that govern walking, climbing, teleporting and
 * the stamina they cost. Add looks up the parts the player already has, then makes one load
 * controller that walking, teleporting and the sprint check share. The sprint and climb stamina
 * controllers come before the consumer list and the two permission checks, which refer to them.
 * AddGrasp finally gives each hand its climbing sounds.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>How the player gets about: on foot, by teleport and up a wall, and what each takes out of them.</summary>
internal static class Legs
{
    public static void Add(PlayerDraft player)
    {
        var walk = player.Find<PLMPlayerControllerWithSliding>();
        walk.zeroFrictionMaterial = SurfaceMaterial.Frictionless;
        // Walking takes its speed from PlayerController, so that is the place to change it.
        walk.speed = player.Find<PlayerController>().Speed;
        var hands = player.Find<HandsController>();
        var inventory = player.Find<InventoryController>();
        var teleporter = player.Find<PLMTeleporterWithCooldown>();
        var local = player.Local;
        var load = local.Add(new PlayerSprintWithEquippedItemsController { inventory = inventory });
        // One instance serves both, so walking and teleporting go by the same carried load.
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
        // A further way of moving that is to cost stamina has to join this list, beside teleport,
        // sprint and climb.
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

    /// <summary>
    /// Emitter and effects sit on the hand's own object, so each hand sounds from where it grips.
    /// Wood and metal are the surfaces listed, and the rungs of ClimbedWalls are metal.
    /// </summary>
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
