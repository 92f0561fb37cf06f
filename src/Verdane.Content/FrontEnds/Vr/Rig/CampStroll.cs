/*
 * Gives the visitor in the menu two ways to move, without the network player's controllers. Add
 * makes the camp's ground a teleport area, gives the visitor a body, and hands one
 * TeleportationProvider to both the walking and the aiming part. Stick builds every input they
 * read, and AddRay the beam, which starts disabled.
 */
using System.Globalization;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Lets who stands in the menu's camp walk about there: by the stick, or to where a beam ends.</summary>
internal static class CampStroll
{
    public static void Add(SceneObject visitor, TrackedRig rig, SceneObject camp)
    {
        var area = CampGround.Add(camp).Add(new TeleportationArea());
        visitor.Layer = LayersConverter.GetLayerNr(LayerType.Player);
        // The same measures as the capsule in VrPlayerFrame, so steps and slopes that can be
        // climbed here can be climbed in the game.
        visitor.Add(new CharacterCapsule { Height = 1.7f, Radius = 0.2f, Center = new(0, 0.87f, 0), StepHeight = 0.4f, SlopeLimit = 50 });
        visitor.Add(new StepBlend());
        var teleport = visitor.Add(new TeleportationProvider { cameraRig = rig.Space });
        visitor.Add(new ContinuousMoveProvider
        {
            moveAction = Stick("Stroll", isWalking: true), cameraRig = rig.Space, teleportationProvider = teleport, moveSpeed = 1.4f,
        });

        // One list serves both handednesses below, so a change to it reaches right- and
        // left-handed players alike.
        List<InteractorData> interactors =
        [
            new(InteractorType.Default), new(InteractorType.UIPointer), new(InteractorType.Teleporter, AddRay(visitor, rig)),
        ];
        // Aim and Face read the same stick. Aim needs it pushed to at least 0.5, while Face
        // already answers beyond the rest radius.
        visitor.Add(new TeleportationController
        {
            teleportApply = Stick("Aim", isWalking: false, least: 0.5f),
            teleportDirection = Stick("Face", isWalking: false),
            teleportationProvider = teleport,
            interactorsManager = visitor.Add(new PlayerInteractorManager
            {
                rightHandedInteractors = interactors, leftHandedInteractors = interactors,
            }),
        });
        area.Object.Add(new TeleportAreaPlayerAssigner { teleportationArea = area });
    }

    private static TeleportRay AddRay(SceneObject visitor, TrackedRig rig)
    {
        var beam = visitor.Child("TeleportRay");
        return beam.Add(new TeleportRay
        {
            Enabled = false,
            leftHand = rig.Left.Transform,
            rightHand = rig.Right.Transform,
            line = beam.Add(new LineVisual { StartWidth = 0.005f, EndWidth = 0.02f, Material = TeleportMarks.Light }),
            mark = TeleportMarks.Add(beam, Theme.Info),
            layers = CollisionLayers.Scenery,
            validColor = Theme.Info,
            invalidColor = Theme.Danger,
        });
    }

    /// <summary>One of the two sticks, whichever hands the player has chosen for them.</summary>
    private static BoundAction Stick(string name, bool isWalking, float least = Sticks.RestRadius)
    {
        // The tripled braces leave a literal pair round the hand, as in
        // <XRController>{LeftHand}/primary2DAxis. The number is written invariantly because a
        // decimal comma, as in min=0,5, would break the list of arguments.
        BindingDescription On(string hand, bool isSwapped) => new($"<XRController>{{{hand}}}/primary2DAxis")
        {
            Processors = $"StickDeadzone(min={least.ToString(CultureInfo.InvariantCulture)}),WalkingStickSwitch(whenSwapped={isSwapped})",
        };

        // Both hands are bound, and the processor's flag says for which setting each counts.
        // Walking has the left stick with False and the right with True; for teleporting it is the
        // other way round.
        return new BoundAction(name, ActionKind.Value).Bind(On("LeftHand", !isWalking)).Bind(On("RightHand", isWalking));
    }
}
