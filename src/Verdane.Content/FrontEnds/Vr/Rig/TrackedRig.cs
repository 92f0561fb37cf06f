using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The tracked space of one player: the headset and the two controllers, each with a beam for panels.</summary>
internal sealed class TrackedRig
{
    /// <summary>How wide a beam is at the hand. On the panel it is thinner, or it would strike out what is written there.</summary>
    private const float BeamWidth = 0.003f;

    /// <summary>Solid, or the panel would be painted over it.</summary>
    private static readonly Material BeamMaterial = new() { Name = "Beam", IsLit = false, IsDoubleSided = true };

    public TrackedRig(SceneObject parent)
    {
        var root = parent.Child("Tracking");
        var floor = root.Child("Floor");
        var scale = floor.Child("Scale");
        Head = scale.Child("Head").At(0, 1.7f, 0);
        Head.Add(new PLMTrackedPoseDriver { PositionInput = FromHeadset("centerEyePosition"), RotationInput = FromHeadset("centerEyeRotation") });
        Head.Add(new PLMCamera());
        Left = Controller(scale, PLMHandSide.Left);
        Right = Controller(scale, PLMHandSide.Right);
        Space = root.Add(new PLMCameraRig
        {
            Camera = Head.Transform, FloorOffset = floor.Transform, CameraScale = scale.Transform, SaveCalibrationHeight = true,
        });
        root.Add(new CameraHeightController { cameraRig = Space });
    }

    public PLMCameraRig Space { get; }

    public SceneObject Head { get; }

    /// <summary>Where the left hand lies in its controller.</summary>
    public SceneObject Left { get; }

    public SceneObject Right { get; }

    private static BoundAction FromHeadset(string control) => new BoundAction(control, ActionKind.Value).Bind($"<XRHMD>/{control}");

    private static SceneObject Controller(SceneObject space, PLMHandSide side)
    {
        var controller = space.Child($"{side}Controller");
        controller.Add(new PLMTrackedPoseDriver { Side = side });
        var fist = controller.Child("Fist");
        fist.Add(new PLMControllerOffset { HandSide = side });
        fist.Add(new PLMTrackedController { HandSide = side });
        fist.Add(new CustomAxes());
        var beam = fist.Child("Beam");
        beam.Add(new PLMUIPointer
        {
            HandSide = side,
            Line = beam.Add(new LineVisual
            {
                Material = BeamMaterial, StartWidth = BeamWidth, EndWidth = BeamWidth / 5, StartColor = Theme.Accent * 0.5f, EndColor = Theme.Accent,
            }),
        });
        return fist;
    }
}
