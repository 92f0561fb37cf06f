/*
 * Keeps parts on an item until a hand turns, pulls, lifts, tears or pops them off. Each call of
 * Add makes one part: AddPiece builds its colliders, grabbing and detaching, Interaction picks the
 * movement that completes it, and Tear animates a peeled lid. The step is then appended to a
 * controller on the item's root, which the first call creates and later ones reuse, so calls go in
 * the order of the steps. The points that measure a movement hang on the item, not on the part,
 * and so do not move with it.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Items that have to be opened or armed by hand before they are of any use.</summary>
internal static class Preparations
{
    private const float LeastReach = 0.045f;
    /// <summary>
    /// In degrees, and somewhat less than a true half turn.
    /// </summary>
    private const float HalfTurn = 130;
    private const float Draw = 0.05f;
    private const float LiftedOff = 0.1f;
    /// <summary>
    /// How far the hand pulls, not how far the lid travels; the clip in Tear moves the lid.
    /// </summary>
    private const float Tearing = 0.09f;
    /// <summary>
    /// In degrees, so the lid ends 15 past upright.
    /// </summary>
    private const float TornOpen = 105;

    /// <summary>Adds the part that is turned, pulled, lifted or popped off, and stays off until the item is put away.</summary>
    public static VRItemInteractionStepsController Add(ItemBehavior item, Model model, Vector3 place, float scale, Opening opening)
    {
        var root = item.Object;
        var main = root.Require<PLMGrabbable>();
        // An item that is not food has no EdibleItem, and the field is then null.
        var steps = root.Get<VRItemInteractionStepsController>() ?? root.Add(new VRItemInteractionStepsController
        {
            mainGrabbable = main, itemBehavior = item, edibleItem = root.Get<EdibleItem>(),
        });
        // Must exist before Interaction is called, which reads its position, its parent and its
        // detacher.
        var piece = AddPiece(steps, model, place, scale);
        var interaction = piece.Object.Add(Interaction(piece, opening));
        (interaction.interactionPart, interaction.audioEmiter) = (piece, piece.Object.Add(new AudioEmiter()));
        (interaction.hapticOnGrabbed, interaction.hapticAfterInteractionComplete) = (new HapticInfo(0.2f), new HapticInfo(0.5f));
        interaction.soundDuringProgressUpdate = opening == Opening.Turned ? ItemSounds.Unscrew : [];
        // Tear replaces this for a peeled lid, so it has to be called after this line.
        interaction.soundsAfterInteractionComplete = opening is Opening.Turned or Opening.Pulled ? ItemSounds.Uncork : ItemSounds.OpenTin;
        piece.interactionSteps.Add(interaction);
        // Half the lid's scaled depth: a lid 0.08 deep swings about an edge 0.04 from its middle.
        if (opening == Opening.Peeled)
            Tear(piece, interaction, model.Bounds.Size.Z * scale / 2);
        root.Add(new WeaponPartsToGrab
        {
            weaponPartDataList = [new(WeaponPart.Firearm, main), new(WeaponPart.Gate, piece.partGrabbable)],
        });
        steps.steps.Add(new VRItemInteractionStepData { ItemInteractionPart = piece, UnparentAfterStepComplete = true });
        return steps;
    }

    private static VRItemInteractionPart AddPiece(VRItemInteractionStepsController steps, Model model, Vector3 place, float scale)
    {
        // The part itself stays unscaled and only Shown is scaled. That is why the place, the size
        // and the centre are each multiplied by the scale here.
        var part = steps.Object.Child(model.Name).At(place * scale).OnLayer(LayerType.Item);
        var shown = part.Child("Shown").Scaled(scale);
        shown.Add(model);
        var size = model.Bounds.Size * scale;
        var center = model.Bounds.Center * scale;
        // What the fingers find. Each side is at least LeastReach, so a cap of 0.03 by 0.02 by
        // 0.03 gets a cube of 0.045.
        var reach = part.Add(new BoxCollider
        {
            IsTrigger = true, Center = center, Size = Vector3.Max(size, new Vector3(LeastReach)), Enabled = false,
        });
        // Goes to the detacher as the collider of the loose part. The minimum of 0.01 gives
        // thickness to a flat lid. Like the reach, it starts disabled.
        var solid = part.Add(new BoxCollider { Center = center, Size = Vector3.Max(size, new Vector3(0.01f)), Enabled = false });
        part.AddGrabPoints(model, scale, Holds.Knob(center));

        return part.Add(new VRItemInteractionPart
        {
            stepsController = steps,
            requireOtherGrabbable = part.Add(new PLMRequireOtherGrabbable
            {
                Grabbable = steps.mainGrabbable, DropIfReleased = true, YieldsToWhole = true,
            }),
            partGrabbable = part.Add(new PLMGrabbable
            {
                TrackingType = PLMGrabTracking.None, HoldType = PLMHoldType.OneHand, ForceGrabbable = false, RequireLineOfSight = false,
                PoseImmediately = true,
            }),
            partGrabbableCollider = reach,
            objectHighlighter = part.Add(new ObjectHighlighter
            {
                renderers = [shown.Require<MeshVisual>()], highlightColor = Palette.Lamplight.WithAlpha(0.6f),
            }),
            objectDetacher = part.Add(new ObjectDetacher
            {
                objectToDetach = part,
                rigidbody = part.Add(new Body { Mass = 0.05f, IsKinematic = true, HasGravity = false }),
                objectColliders = [solid],
            }),
        });
    }

    /// <summary>
    /// Start and end points are taken from where the part is now, so it has to be in its closed
    /// place when this is called.
    /// </summary>
    private static VRItemInteraction Interaction(VRItemInteractionPart piece, Opening opening)
    {
        var part = piece.Object;
        switch (opening)
        {
            case Opening.Turned:
                // The cap rises by 0.01 between start and end as it is unscrewed.
                return new VRItemInteractionRotate
                {
                    degreesToRotate = HalfTurn,
                    trackedPartGrabberAxis = CustomAxes.Axis.Neg_Y,
                    partRotateAroundAxis = CustomAxes.Axis.Neg_Y,
                    rotationStartPoint = Beside(part, 0),
                    rotationEndPoint = Beside(part, 0.01f),
                };
            case Opening.Pulled:
                return new VRItemInteractionPull { startTransform = Beside(part, 0), targetTransform = Beside(part, Draw) };
            case Opening.Peeled:
                // The pull only measures progress. If it also moved the part, it would work
                // against the clip that swings the lid.
                return new VRItemInteractionPull
                {
                    startTransform = Beside(part, 0), targetTransform = Beside(part, Tearing), shouldUpdatePartPosition = false,
                };
            case Opening.Lifted:
                var lifting = new VRItemInteractionFreeMovement();
                // A sibling of the part, so it stays with the item while the part is carried off.
                var nearby = part.Parent!.Child("Nearby").At(part.Transform.LocalPosition).OnLayer(LayerType.Item);
                nearby.Add(new SphereCollider { Radius = LiftedOff, IsTrigger = true });
                nearby.Add(new TriggerEvents()).onTriggerExit += other =>
                {
                    // Other colliders pass through the sphere too; only the part itself leaving
                    // it, about 0.1 from its place, ends the step.
                    if (other.Object == part)
                        lifting.FinishInteraction();
                };
                return lifting;
            // Serves Popped, and would also take any value added to Opening without a case of its
            // own. The detacher receives the input and sends the part towards a point 0.3 above
            // it.
            default:
                piece.objectDetacher.forceTargetDirection = Beside(part, 0.3f);
                piece.objectDetacher.forceStrength = 0.1f;
                return new VRItemInteractionInput { interactionRecievers = [piece.objectDetacher] };
        }
    }

    /// <summary>Has a lid swing up about its far edge, with a crack first, and then the tin giving way.</summary>
    private static void Tear(VRItemInteractionPart lid, VRItemInteraction interaction, float radius)
    {
        var hinge = Vector3.Forward * radius;
        interaction.soundsAfterInteractionComplete = ItemSounds.Uncork;
        // The arguments 0 and 1 raised by the clip are the numbers of the two feedbacks, so they
        // have to be changed together. The crack comes at 0.08 of the clip and the giving way at
        // 0.6.
        lid.Object.Add(new VRItemInteractionAnimationDependency
        {
            interactionPart = lid,
            itemInteraction = interaction,
            animationClip = MotionClip.Once("Torn lid", 1, frame =>
            {
                var turn = Quaternion.AroundAxis(Vector3.Right, TornOpen * frame.Progress);
                frame.Turn(BoneName.Self, turn);
                // Keeps the hinge still, as a turn alone would go about the lid's middle. The edge
                // lands on turn * hinge, and adding this shift brings it back to hinge at any
                // angle; at the start the shift is zero.
                frame.Shift(BoneName.Self, hinge - turn * hinge);
            }).Raises(VRItemInteractionAnimationDependency.EventName, at: 0.08f, argument: 0)
                .Raises(VRItemInteractionAnimationDependency.EventName, at: 0.6f, argument: 1),
            animationFeedbacks = [new(0, ItemSounds.OpenTin, new HapticInfo(0.5f)), new(1, ItemSounds.OpenTin, new HapticInfo(0.25f))],
        });
    }

    /// <summary>A point that stays with the item when the part leaves it.</summary>
    private static Transform Beside(SceneObject part, float above) =>
        part.Parent!.Child("Way").At(part.Transform.LocalPosition + Vector3.Up * above).Transform;
}
