/*
 * Puts together the player's aiming from components that refer to one another. Add creates the aim
 * mode and the targeting first, then one aiming controller for each way of fighting, and finally
 * hands these back to the mode. Parts on player.Root do the aiming and shooting, while the laser,
 * the target ring and the throwing arcs hang under player.Local. The range constants are shared
 * between targeting and display so that the two agree.
 */
using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The top-down player's aiming, targeting, throwing and archery.</summary>
internal static class PlayerCombat
{
    /// <summary>About as far as the screen shows sideways.</summary>
    private const float GunRange = 14;
    private const float MeleeRange = 4.5f;
    private const float ThrowRange = 12;
    private const float MuzzleHeight = 1.3f;

    public static TopDownAimMovementMode Add(PlayerParts player)
    {
        var mode = player.Root.Add(new TopDownAimMovementMode
        {
            playerController = player.Controller,
            rotationSpeed = 24,
            accelerationSpeed = 24,
        });
        // Needs the mode, and is needed by every aiming controller below, hence its place between
        // them. The sensor and defaultRange use the same GunRange, so targets are noticed as far
        // out as a gun may pick them.
        var targeting = player.Root.Add(new PlayerAutoTargettingController
        {
            playerController = player.Controller,
            topDownAimMovementMode = mode,
            triggerEvents = player.Sensor("Targets", GunRange).Add(new TriggerEvents()),
            rangeFieldOfViewAngle = 70,
            meleeFieldOfViewAngle = 140,
            defaultRange = GunRange,
            wallLayers = CollisionLayers.Scenery,
        });

        var throwing = AddThrowing(player, targeting);
        var melee = player.Root.Add(new TopDownMeleeAimingController
        {
            lookPointController = targeting,
            inventoryController = player.Inventory,
        });
        // Can only be set now, as both controllers were created with a reference to targeting.
        // Melee gets 4.5 and throwing 12 in place of the default 14.
        targeting.distanceDependances = [new(melee, MeleeRange), new(throwing, ThrowRange)];
        // Assigned last because the mode had to exist before the targeting that these controllers
        // take. The default controller closes the list and is the only one that needs nothing but
        // targeting.
        mode.aimingControllers =
        [
            throwing,
            player.Root.Add(new TopDownFirearmAimingController { lookPointController = targeting, inventoryController = player.Inventory }),
            melee,
            player.Root.Add(new TopDownBowAimingController
            {
                lookPointController = targeting,
                inventoryController = player.Inventory,
                movementController = player.Movement,
            }),
            player.Root.Add(new TopDownDefaultAimingController { lookPointController = targeting }),
        ];
        AddShooting(player, targeting);
        return mode;
    }

    private static void AddShooting(PlayerParts player, PlayerAutoTargettingController targeting)
    {
        // Gives the aim a target to fall back on when there is no other; its shootTarget is this
        // object's own transform.
        var standIn = player.Root.Child("OpenAir");
        // The one source of the shooting direction: the player's controller, the arrow shooter and
        // the laser are all given this same component. It sits at the height at which the laser
        // starts, so the line shown and the aim agree.
        var aim = player.Root.Child("Aim").At(0, MuzzleHeight, 0).Add(new TopDownShootTargetController
        {
            autoTargettingController = targeting,
            defaultTarget = standIn.Add(new TopDownShootTarget { shootTarget = standIn.Transform }),
            layerMask = CollisionLayers.Shootable | LayersConverter.GetLayerMask(LayerType.Item),
            minDistance = 0.25f,
        });
        player.Controller.shootTargetController = aim;
        player.Controller.arrowShooter = player.Root.Add(new TopDownNetworkArrowShooter
        {
            shootController = aim,
            inventoryController = player.Inventory,
            animationEvents = player.AnimatorEvents,
            playerController = player.Controller,
            arrowPrefab = TopDownArrows.Arrow,
        });

        var laser = player.Local.Child("Laser").At(0, MuzzleHeight, 0);
        // The laser may reach 15, one more than the targeting range, so it does not fall short of
        // a target at the very edge.
        laser.Add(new TopDownShootIndicator
        {
            playerController = player.Controller,
            targetController = aim,
            maxLaserDistance = GunRange + 1,
            laserLineRenderer = laser.Add(new LineVisual
            {
                Width = 0.03f,
                StartColor = AimingAids.Laser.WithAlpha(0.8f),
                EndColor = AimingAids.Laser.WithAlpha(0.3f),
            }),
            laserTipRenderer = AimingAids.Show(laser.Child("Tip"), AimingAids.LaserDot, AimingAids.Laser),
        });
        // The ring's colour tells the two phases apart: the theme's accent when ready, and the
        // laser's red while aiming.
        player.Local.Add(new TopDownTargetMarker
        {
            playerController = player.Controller,
            targeting = targeting,
            ring = AimingAids.Show(player.Local.Child("TargetRing"), AimingAids.TargetRing, Color.White),
            readyColor = Theme.Accent.WithAlpha(0.85f),
            aimingColor = AimingAids.Laser,
        });
    }

    private static TopDownThrowingController AddThrowing(PlayerParts player, PlayerAutoTargettingController targeting)
    {
        // The upper end of distanceRange is the same ThrowRange that Add gives the targeting, so a
        // change of the constant moves both together.
        var throwing = player.Root.Add(new TopDownThrowingController
        {
            playerAnimatorEvents = player.AnimatorEvents,
            playerController = player.Controller,
            inventoryController = player.Inventory,
            topDownPlayerAnimatorController = player.Animator,
            autoTargettingController = targeting,
            throwingStart = player.Root.Child("ThrowingStart").At(0.2f, 1.7f, 0.25f).Transform,
            maxHeightMultiplier = 0.16f,
            worldLevelRayHeight = 1,
            distanceRange = (3, ThrowRange),
            throwTargetLayerMask = CollisionLayers.Scenery,
        });
        var arc = player.Local.Child("ThrowingArc");
        arc.Add(new TopDownThrowingAimingCurveController
        {
            topDownThrowingController = throwing,
            aimingCurve = arc.Add(new LineVisual { Width = 0.06f, StartColor = Theme.Accent.WithAlpha(0.1f), EndColor = Theme.Accent }),
            aimingCurvePositionsCount = 25,
            aimingCurveStartSpacing = 0.06f,
            targetCircle = AimingAids.Show(arc.Child("Landing"), AimingAids.LandingCircle, Theme.Accent.WithAlpha(0.8f)).Transform,
        });
        // A second preview beside the curve above, drawn by a TrajectoryDrawer. It takes its start
        // from the throwing controller, so both begin where the throw does, and the controller has
        // to be created first.
        var freeArc = player.Local.Child("FreeThrowArc");
        freeArc.Add(new TopDownFreeThrowPreview
        {
            throwing = throwing,
            drawer = freeArc.Add(new TrajectoryDrawer
            {
                startPoint = throwing.ThrowingStart,
                throwIndicator = freeArc.Add(new LineVisual { Width = 0.06f, StartColor = Color.White.WithAlpha(0.1f) }),
                layerMask = CollisionLayers.Scenery,
            }),
        });
        return throwing;
    }
}
