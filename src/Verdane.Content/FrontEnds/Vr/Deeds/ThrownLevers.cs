using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Levers that a hand throws, and that fall to the nearer end when it lets go.</summary>
internal static class ThrownLevers
{
    private const float ClickEvery = 8;

    private static readonly SpringDrive Stiff = new(0, 6);
    private static readonly SpringDrive Falling = new(60, 6);

    public static void Add(SceneObject bank, StoryQuestStep step, IReadOnlyList<SceneObject> stands) =>
        bank.Add(new LeversQuestController { questStep = step, leverStateControllers = [.. stands.Select(AddHandle)] });

    /// <summary>The handle of a lever, with its knob for a hand to take.</summary>
    public static SceneObject BuildHandle(SceneObject stand)
    {
        var lever = Machines.Lever;
        var handle = stand.Child("Handle", lever.Body.Mark(PropMarks.Hinge));
        handle.Add(lever.Part);

        // At rest it leans as far back as it will lean forwards. Only its knob is solid, or it would catch on the stand.
        var knob = Quaternion.FromEuler(lever.OpenAngles / -2) * (Vector3.Up * 0.5f);
        handle.Add(new SphereCollider { Radius = 0.09f, Center = knob });
        handle.AddGrabPoints(lever.Part, holds: Holds.Bar(knob));
        return handle;
    }

    private static LeverStateController AddHandle(SceneObject stand)
    {
        var handle = BuildHandle(stand).OnLayer(LayerType.Item);
        var body = handle.Add(new Body { Mass = 2, HasGravity = false, PassesThrough = CollisionLayers.Creatures });
        var opening = Machines.Lever.OpenAngles.X;
        var hinge = handle.Add(new HingeJoint { Axis = Vector3.Right, Limits = (0, opening), Drive = Stiff });
        var grabbable = handle.Add(new PLMGrabbable { ForceGrabbable = false });
        grabbable.HandGrabbed.Wire(() => hinge.Drive = Stiff);
        grabbable.HandFullReleased.Wire(() => (hinge.Drive, hinge.TargetAngle) = (Falling, hinge.Angle > opening / 2 ? opening : 0));
        return handle.Add(new LeverStateController
        {
            grabbable = grabbable,
            handleRigidbody = body,
            plmRotationTracker = handle.Add(new PLMRotationTracker
            {
                Axis = PLMAxis.X, MaximumAngle = opening, AngleThreshold = ClickEvery,
            }),
            audioEmiter = handle.Add(new AudioEmiter()),
            switchClip = PropSounds.Detent,
            setClip = PropSounds.Lever,
            activationThreshold = 14,
            minMaxPitchRange = (0.95f, 1.05f),
        });
    }
}
