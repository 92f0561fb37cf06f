/*
 * Holds the input settings and device state that the rest of the game asks for through one shared
 * instance. Settings are plain properties: loader names, switches, and an input map and a deadzone
 * for each family of controllers. Headset events belong to a private watch and are passed on here,
 * while recentering and controller connections have events of their own. Code that needs a hand's
 * controller goes through GetController, as PLMUIPointer does on each read of its Controller.
 */
namespace Verdane.Game.Pellam;

/// <summary>Knows which headset and controllers are attached, and gives each hand a controller that suits them.</summary>
public sealed class PLMInputManager : SceneSingleton<PLMInputManager>
{
    /// <summary>
    /// Owns the headset events that the properties below pass on, so a listener added through them
    /// is held by this object.
    /// </summary>
    private readonly HeadsetWatch headset = new();

    public string OpenVRLoader { get; set; } = "Open VR Loader";

    public string OculusLoader { get; set; } = "Oculus Loader";

    public string OpenXRLoader { get; set; } = "Open XR Loader";

    public string WMRLoader { get; set; } = "Windows MR Loader";

    public bool UseOVRInputs { get; set; }

    public bool OVRHaptics { get; set; }

    public bool ForceOVRInputUpdate { get; set; }

    public bool InitializeSteamVR { get; set; } = true;

    public bool InitializeSteamVRActions { get; set; } = true;

    /// <summary>Reads the controllers through the input actions, whatever the runtime.</summary>
    public bool UseNewInputSystem { get; set; }

    public XrOrigin TrackingSpace { get; set; } = XrOrigin.Floor;

    public PLMFingerSettings? FingerSettings { get; set; }

    public PLMInputSettings? WMRInputMap { get; set; }

    public PLMInputSettings? ReverbG2InputMap { get; set; }

    /// <summary>Also stands in for any of the others that is missing.</summary>
    [Wired] public PLMInputSettings OculusInputMap { get; set; }

    public PLMInputSettings? ViveInputMap { get; set; }

    public PLMInputSettings? KnucklesInputMap { get; set; }

    public PLMInputSettings? CosmosInputMap { get; set; }

    public Vector2 WMRDeadzone { get; set; } = new(0.15f);

    public Vector2 OculusDeadzone { get; set; } = new(0.15f);

    /// <summary>
    /// Starts at zero, as do the next two, whereas the two above start at 0.15 on both axes.
    /// </summary>
    public Vector2 ViveDeadzone { get; set; }

    public Vector2 KnucklesDeadzone { get; set; }

    public Vector2 CosmosDeadzone { get; set; }

    public Vector2 DeadzoneOverride { get; set; }

    public bool OverrideDeadzone { get; set; }

    public WiredEvent HMDFirstActivation => headset.FirstActivation;

    public WiredEvent HMDActivated => headset.Activated;

    public WiredEvent HMDDeactivated => headset.Deactivated;

    public WiredEvent HMDRecentered { get; } = new();

    public WiredEvent UserSensed => headset.UserSensed;

    public WiredEvent UserNotSensed => headset.UserNotSensed;

    public WiredEvent<PLMController> LeftControllerConnected { get; } = new();

    public WiredEvent<PLMController> RightControllerConnected { get; } = new();

    /// <summary>
    /// Stays None until a runtime is chosen, and can be set from inside this class alone.
    /// </summary>
    public InputSDK CurrentSDK { get; private set; } = InputSDK.None;

    public PLMController LeftController { get; private set; } = null!;

    public PLMController RightController { get; private set; } = null!;

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>
    /// Treats any side other than Left as the right hand, so an unexpected value gives
    /// RightController and no error.
    /// </summary>
    public PLMController GetController(PLMHandSide side) => side == PLMHandSide.Left ? LeftController : RightController;
}
