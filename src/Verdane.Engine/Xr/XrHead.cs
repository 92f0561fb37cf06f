/*
 * Works out the eye features from one reported head pose. A runtime calls Track with the point
 * between the eyes, and both eye positions and the gaze are written in the same call, so they
 * belong to the same moment.
 */
namespace Verdane.Engine.Xr;

/// <summary>The headset. Its pose is the point between the eyes.</summary>
public sealed class XrHead : XrDevice
{
    private const float EyeSpacing = 0.064f;

    private readonly InputControl leftEye;
    private readonly InputControl rightEye;
    private readonly InputControl gaze;

    public XrHead()
        : base("XRHMD", "centerEyePosition", "centerEyeRotation")
    {
        leftEye = Add(ControlKind.Vector3, "leftEyePosition");
        rightEye = Add(ControlKind.Vector3, "rightEyePosition");
        gaze = Add(ControlKind.Rotation, "leftEyeRotation", "rightEyeRotation");
        Worn = Add(ControlKind.Button, "userPresence");
    }

    /// <summary>Down while the headset is on somebody's head.</summary>
    public InputControl Worn { get; }

    /// <summary>How high its view is, in degrees.</summary>
    public float FieldOfView { get; set; } = 62;

    public override void Track(Vector3 newPosition, Quaternion newRotation, Vector3 newVelocity = default, Vector3 newSpin = default)
    {
        base.Track(newPosition, newRotation, newVelocity, newSpin);
        // Half the spacing along the head's own right: at the origin, unturned, the eyes land at x
        // = -0.032 and 0.032.
        var toRightEye = Vector3.Transform(new Vector3(EyeSpacing / 2, 0, 0), newRotation);
        leftEye.Write(newPosition - toRightEye);
        rightEye.Write(newPosition + toRightEye);
        gaze.Write(newRotation);
    }

    /// <summary>
    /// Under the base rule Worn would spring back, since it is a button.
    /// </summary>
    protected override bool SpringsBack(InputControl control) => false;
}
