/*
 * Owns the main camera and hands the work of moving it to activeCamBehavior, which is updated
 * every late frame. OnCreate finds the camera, publishes the rig as Current and leaves just the
 * active behaviour enabled. Later switches go through ActiveCamBehavior, directly or by type
 * through ChangeBehaviors, and pass the camera and the stored Target on to the new behaviour.
 */
namespace Verdane.Game.Player;

/// <summary>The gameplay camera's rig. It drives one of its behaviours at a time.</summary>
[RunOrder(RunOrderAttribute.Early)]
public class CameraController : Component
{
    internal PlayerCameraAnimationController? playerCameraAnimationController;
    [Wired] internal CameraBehaviour activeCamBehavior;
    internal List<CameraBehaviour> cameraBehaviors = [];
    internal Camera? uiCamera;

    public static event Action? Disabled;

    /// <summary>Code that also runs where no game scene is loaded goes through <see cref="Current"/>.</summary>
    public static CameraController Instance => Current ?? throw new InvalidOperationException("There is no gameplay camera here.");

    public static CameraController? Current { get; private set; }

    /// <summary>
    /// Reads the aim and use input, not the animator's flag in PlayerCameraAnimationController, so
    /// the two can differ. It is false when there is no InputController.
    /// </summary>
    public static bool IsZooming => InputController.Current is { } input && (input.AimInputValue || input.UseInputValue);

    public Camera MainCamera { get; private set; } = null!;

    public Camera UiCamera => uiCamera ?? MainCamera;

    public PlayerCameraAnimationController? PlayerCameraAnimationController => playerCameraAnimationController;

    public Vector2 RotationCorrection { get; set; }

    public Transform? Target { get; private set; }

    public Vector3 Forward => activeCamBehavior.Forward;

    public CameraBehaviour ActiveCamBehavior
    {
        get => activeCamBehavior;
        set
        {
            if (activeCamBehavior == value)
                return;
            // The old behaviour may already have been destroyed, hence OrNull.
            activeCamBehavior.OrNull()?.Enabled = false;
            activeCamBehavior = value;
            // The camera and target are set before the behaviour is enabled, so that it does not
            // start running without them.
            value.SetCam(MainCamera, Target);
            value.Enabled = true;
        }
    }

    public void ChangeBehaviors(CamType newType)
    {
        // A type that is not in the list leaves the current behaviour in charge.
        if (cameraBehaviors.Find(behavior => behavior.Type == newType) is { } wanted)
            ActiveCamBehavior = wanted;
        else
            Log.Error($"Camera dont have refrence to {newType} behavior!", this);
    }

    public void SetCamToTarget(Transform? newTarget)
    {
        activeCamBehavior.ChangeTarget(newTarget);
        // Kept here as well as in the behaviour, because the next one to be activated gets its
        // target from this property.
        Target = newTarget;
    }

    public void AddEffectToCam(Vector3? positionEffect, Vector3? rotationEffect) =>
        activeCamBehavior.AddEffectToCamera(positionEffect, rotationEffect);

    public void RotateCamera(Vector3 angle) => activeCamBehavior.RotateCamera(angle);

    public void DisableGameplayCamera() => SwitchCamera(false);

    public void EnableGameplayCamera() => SwitchCamera(true);

    protected override void OnCreate()
    {
        if (Object.GetAllInChildren<Camera>().Find(camera => camera.Object.CompareTag(GameTags.MainCamera)) is not { } main)
        {
            Log.Error("Camera is not a child in this object", this);
            // Without a camera the rig does not become Current, and being disabled keeps
            // OnLateFrame from running.
            Enabled = false;
            return;
        }

        // Set before Current, so that whoever reaches the rig through Current finds its camera.
        MainCamera = main;
        Current = this;
        if (!activeCamBehavior.Exists())
        {
            // Falls back on the first in the list, which must then hold at least one behaviour.
            activeCamBehavior = cameraBehaviors[0];
            Log.Error("Set defaul cameraBehavior", this);
        }

        activeCamBehavior.SetCam(main, Target);
        foreach (var behavior in cameraBehaviors)
            behavior.Enabled = behavior == activeCamBehavior;
    }

    protected override void OnLateFrame() => activeCamBehavior.UpdateCam();

    protected override void OnDestroy()
    {
        // Another rig may have become Current in the meantime, and a rig that found no camera
        // never did; neither case may clear the reference or raise Disabled.
        if (Current == this)
        {
            Current = null;
            Disabled?.Invoke();
        }
    }

    private void SwitchCamera(bool on)
    {
        MainCamera.Enabled = on;
        // The listener goes with the picture, and is looked for on inactive objects too, so that
        // it can be found again when switching on.
        GetInChildren<SoundListener>(includeInactive: true)?.Enabled = on;
    }
}
