/*
 * Sets the height of the floor under the tracked space, and its scale, from a measured headset
 * height and the sitting or standing mode. Calibrating works out the sitting offset and the scale,
 * and each frame adds that offset to the fixed and crouching ones to place the floor. From the
 * result it derives the eye height, which the player controller uses for its capsule and
 * crouching.
 */
namespace Verdane.Game.Pellam;

/// <summary>Places the tracked space so that the headset ends at the right height.</summary>
[RunOrder(RunOrderAttribute.Early + 40)]
public class PLMCameraRig : Component
{
    public const string HeightKey = "SavePLMHeight";

    /// <summary>
    /// Keeps a headset that reports no height from causing a division by zero or a huge scale.
    /// </summary>
    private const float LeastHeight = 0.01f;
    private const float KeyStep = 0.25f;

    private float scale = 1;

    public event Action? OnCalibrateHeight;

    [Wired] public Transform Camera { get; set; }

    [Wired] public Transform FloorOffset { get; set; }

    public Transform? CameraScale { get; set; }

    /// <summary>Where the gameplay camera sits on the headset.</summary>
    public Vector3 CameraObjectOffset { get; set; }

    public float CameraYOffset { get; set; }

    public float EyeHeight { get; set; } = 1.66f;

    public PLMSitStand SitStanding { get; set; } = PLMSitStand.PlayerHeight;

    public bool DebugKeyboardRecalibrate { get; set; }

    public Key HeightCalibrateKey { get; set; } = Key.R;

    public bool SaveCalibrationHeight { get; set; }

    /// <summary>What crouching adds to the height of the floor.</summary>
    public float PlayerControllerYOffset { get; set; }

    /// <summary>How high the eyes are above the rig's root.</summary>
    public float AdjustedCameraHeight { get; set; }

    /// <summary>What sitting adds to the height of the floor.</summary>
    public float SittingOffset { get; set; }

    /// <summary>False on another player's rig.</summary>
    public bool IsMine { get; set; } = true;

    public void SetSitStandMode(PLMSitStand mode)
    {
        if (mode == PLMSitStand.Standing && CameraScale is null)
        {
            Log.Warning("Standing mode cannot be set without the CameraScale transform assigned and setup properly.", this);
            mode = PLMSitStand.PlayerHeight;
        }

        SitStanding = mode;
        // The offset and scale depend on the mode, so they are worked out anew at once.
        Calibrate();
    }

    public void Calibrate()
    {
        // Takes the headset's height at this moment, so the player should be in their usual
        // posture.
        CalibrateHeight(Camera.LocalPosition.Y + CameraYOffset);
        if (!SaveCalibrationHeight)
            return;

        Preferences.SetFloat(HeightKey, Camera.LocalPosition.Y);
        Preferences.Flush();
    }

    public virtual void CalibrateFromSaved()
    {
        if (Preferences.Has(HeightKey))
            CalibrateHeight(Preferences.GetFloat(HeightKey));
        else
            Calibrate();
    }

    public void CalibrateHeight(float height)
    {
        // Eyes measured at 1.2 while sitting raise the floor by 0.46 to reach 1.66.
        SittingOffset = SitStanding == PLMSitStand.Sitting ? EyeHeight - height : 0;
        // Eyes measured at 1.5 while standing give a scale of about 1.11. The other modes go back
        // to 1.
        scale = SitStanding == PLMSitStand.Standing && height >= LeastHeight ? EyeHeight / height : 1;
        if (CameraScale is not null)
            CameraScale.LocalScale = new Vector3(scale);

        OnCalibrateHeight?.Invoke();
    }

    protected override void OnStart() => SetFloor(CameraYOffset);

    protected override void OnFrame()
    {
        SetFloor(SittingOffset + CameraYOffset + PlayerControllerYOffset);
        // Uses the floor just set. The camera's local height does not include the scale above it,
        // so it is multiplied in here.
        AdjustedCameraHeight = FloorOffset.LocalPosition.Y + Camera.LocalPosition.Y * scale;
        if (IsMine && App.IsDevelopmentBuild)
            ReadDebugKeys();
    }

    private void SetFloor(float height) => FloorOffset.LocalPosition = FloorOffset.LocalPosition with { Y = height };

    private void ReadDebugKeys()
    {
        if (Inputs.Keyboard.WentDown(Key.Up))
            CameraYOffset += KeyStep;
        else if (Inputs.Keyboard.WentDown(Key.Down))
            CameraYOffset -= KeyStep;

        if (DebugKeyboardRecalibrate && Inputs.Keyboard.WentDown(HeightCalibrateKey))
            Calibrate();
    }
}
