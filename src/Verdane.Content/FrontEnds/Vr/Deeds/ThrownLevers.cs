using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Levers that a hand throws, and that stay where it leaves them.</summary>
internal static class ThrownLevers
{
    private const float ClickEvery = 8;

    public static void Add(SceneObject bank, StoryQuestStep step, IReadOnlyList<SceneObject> stands) =>
        bank.Add(new LeversQuestController { questStep = step, leverStateControllers = [.. stands.Select(AddHandle)] });

    private static LeverStateController AddHandle(SceneObject stand)
    {
        var lever = Machines.Lever;
        stand.AddSolidParts(lever.Body);
        var handle = stand.Child("Handle", lever.Body.Mark(PropMarks.Hinge)).OnLayer(LayerType.Item);
        handle.Add(lever.Part);

        // At rest it leans as far back as it will lean forwards. Only its knob is solid, or it would catch on the stand.
        var knob = Quaternion.FromEuler(lever.OpenAngles / -2) * (Vector3.Up * 0.5f);
        handle.Add(new SphereCollider { Radius = 0.09f, Center = knob });
        handle.AddGrabPoints(lever.Part, holds: Holds.Bar(knob));
        var body = handle.Add(new Body { Mass = 2, HasGravity = false });
        handle.Add(new HingeJoint { Axis = Vector3.Right, Limits = (0, lever.OpenAngles.X), Drive = new(0, 6) });
        return handle.Add(new LeverStateController
        {
            grabbable = handle.Add(new PLMGrabbable { ForceGrabbable = false }),
            handleRigidbody = body,
            plmRotationTracker = handle.Add(new PLMRotationTracker
            {
                Axis = PLMAxis.X, MaximumAngle = lever.OpenAngles.X, AngleThreshold = ClickEvery,
            }),
            audioEmiter = handle.Add(new AudioEmiter()),
            switchClip = PropSounds.Detent,
            setClip = PropSounds.Lever,
            activationThreshold = 14,
            minMaxPitchRange = (0.95f, 1.05f),
        });
    }
}
