/*
 * Keeps a controller component for each hand that suits the attached device and the running
 * runtime. OnCreate runs Initialize, which calls UpdateDevices and then asks for the tracking
 * origin on the next update; later, a connection change of a tracked device runs UpdateDevices
 * again. For each hand, UpdateController chooses the SDK, turns off the controllers of that side,
 * and sets up and enables the one to use, with the settings of the family that ControllerFamilies
 * finds. OnFrame feeds the headset's state to HeadsetWatch, whose events are exposed here.
 */
namespace Verdane.Game.Pellam;

/// <summary>Knows which headset and controllers are attached, and gives each hand a controller that suits them.</summary>
public sealed class PLMInputManager : SceneSingleton<PLMInputManager>
{
    private readonly HeadsetWatch headset = new();

    /// <summary>
    /// The loader names are compared with the name of the running runtime, ignoring case, to tell
    /// which runtime it is.
    /// </summary>
    public string OpenVRLoader { get; set; } = "Open VR Loader";

    public string OculusLoader { get; set; } = "Oculus Loader";

    public string OpenXRLoader { get; set; } = "Open XR Loader";

    /// <summary>Prefers the maker's own inputs where its runtime runs. They are not part of this game, which then says so.</summary>
    public bool UseOVRInputs { get; set; }

    /// <summary>Reads the controllers through the input actions, whatever the runtime.</summary>
    public bool UseNewInputSystem { get; set; }

    public XrOrigin TrackingSpace { get; set; } = XrOrigin.Floor;

    public PLMFingerSettings? FingerSettings { get; set; }

    /// <summary>The settings of Touch controllers, and of any others that have none.</summary>
    [Wired] public PLMInputSettings OculusInputMap { get; set; }

    public PLMInputSettings? WMRInputMap { get; set; }

    public PLMInputSettings? ReverbG2InputMap { get; set; }

    public PLMInputSettings? ViveInputMap { get; set; }

    public PLMInputSettings? KnucklesInputMap { get; set; }

    public PLMInputSettings? CosmosInputMap { get; set; }

    public Vector2 OculusDeadzone { get; set; } = new(0.15f);

    public Vector2 WMRDeadzone { get; set; } = new(0.15f);

    public Vector2 ViveDeadzone { get; set; }

    public Vector2 KnucklesDeadzone { get; set; }

    public Vector2 CosmosDeadzone { get; set; }

    /// <summary>With <see cref="OverrideDeadzone"/>, the dead zone of every family.</summary>
    public Vector2 DeadzoneOverride { get; set; }

    public bool OverrideDeadzone { get; set; }

    /// <summary>How hands lie in each kind of controller.</summary>
    public PLMControllerOffsets? ControllerOffsets { get; set; }

    public WiredEvent HMDFirstActivation => headset.FirstActivation;

    public WiredEvent HMDActivated => headset.Activated;

    public WiredEvent HMDDeactivated => headset.Deactivated;

    public WiredEvent HMDRecentered { get; } = new();

    public WiredEvent UserSensed => headset.UserSensed;

    public WiredEvent UserNotSensed => headset.UserNotSensed;

    public PLMControllerEvent LeftControllerConnected { get; } = new();

    public PLMControllerEvent RightControllerConnected { get; } = new();

    /// <summary>
    /// None until ChooseSDK runs with a runtime active. After that the choice is kept, and falls
    /// back to None when ChooseSDK finds no runtime.
    /// </summary>
    public InputSDK CurrentSDK { get; private set; } = InputSDK.None;

    /// <summary>The name of the running runtime, or empty.</summary>
    public string XRPluginLoader => XrSession.Runtime?.Name ?? "";

    public bool XRPluginActive => XrSession.Runtime is not null;

    public bool IsVRInitialized => XRPluginActive;

    public bool IsOpenXR => IsLoader(OpenXRLoader);

    public bool IsSteamVR => IsLoader(OpenVRLoader);

    public XrHead HMDDevice => XrSession.Head;

    public XrHand LeftDevice => XrSession.LeftHand;

    public XrHand RightDevice => XrSession.RightHand;

    public string HMDName => HMDDevice.Name;

    public string HMDManufacturer => HMDDevice.Manufacturer;

    public string LeftControllerName => LeftDevice.Name;

    public string LeftManufacturer => LeftDevice.Manufacturer;

    public string RightControllerName => RightDevice.Name;

    public string RightManufacturer => RightDevice.Manufacturer;

    public bool HMDActive => HMDDevice.IsConnected;

    /// <summary>
    /// A connected headset that has no userPresence feature counts as worn; a disconnected one does
    /// not.
    /// </summary>
    public bool UserPresent => HMDActive && (!HMDDevice.TryRead("userPresence", out var worn) || worn.IsOn);

    /// <summary>
    /// Null until UpdateDevices has run, which OnCreate sees to through Initialize.
    /// </summary>
    public PLMController LeftController { get; private set; } = null!;

    public PLMController RightController { get; private set; } = null!;

    protected override bool DontDestroySingletonOnLoad => true;

    public PLMController GetController(PLMHandSide side) => side == PLMHandSide.Left ? LeftController : RightController;

    public XrHand GetDevice(PLMHandSide side) => side == PLMHandSide.Left ? LeftDevice : RightDevice;

    /// <summary>
    /// Unlike the overload that takes a side, this gives the family and not the component. The
    /// headset's name is passed along because some controllers can be told apart only by it.
    /// </summary>
    public PLMControllerType GetController(string manufacturer, string controllerName) =>
        ControllerFamilies.Of(manufacturer, controllerName, HMDDevice.Name);

    /// <summary>Gives both hands controllers that suit the devices attached now.</summary>
    public void UpdateDevices()
    {
        // The hand gets a controller even with no device attached, so the property is set either
        // way; only the event waits for a connected device. A change on either hand runs this
        // whole method, so listeners can be given a controller they already know.
        LeftController = UpdateController(GetController(LeftManufacturer, LeftControllerName), PLMHandSide.Left);
        if (LeftDevice.IsConnected)
            LeftControllerConnected.Raise(LeftController);

        RightController = UpdateController(GetController(RightManufacturer, RightControllerName), PLMHandSide.Right);
        if (RightDevice.IsConnected)
            RightControllerConnected.Raise(RightController);
    }

    public PLMController UpdateController(PLMControllerType type, PLMHandSide side)
    {
        // Must come first, as the kind of controller added below depends on CurrentSDK.
        ChooseSDK();
        // Turns off both kinds of controller for this side, so that a change of SDK does not leave
        // the former one reading input beside the new one. The chosen one is turned on again at
        // the end, once its settings are in place.
        foreach (var existing in Object.GetAll<PLMController>())
        {
            if (existing.Side == side)
                existing.Enabled = false;
        }

        PLMController controller = CurrentSDK == InputSDK.InputSystem
            ? GetOrAdd<PLMInputSystemController>(side)
            : GetOrAdd<PLMXRInputController>(side);
        var (map, deadZone) = SettingsOf(type);
        // OverrideDeadzone replaces the dead zone of each family, even with a DeadzoneOverride of
        // zero.
        controller.ThumbstickDeadZone = OverrideDeadzone ? DeadzoneOverride : deadZone;
        // A family without a map borrows the Oculus one but keeps its own dead zone: Vive without
        // ViveInputMap still uses ViveDeadzone.
        controller.InputMap = map ?? OculusInputMap;
        controller.ControllerType = type;
        controller.FingerSettings = FingerSettings;
        controller.Enabled = true;
        return controller;
    }

    /// <summary>What would read the controllers now.</summary>
    public InputSDK GetSDK()
    {
        if (!IsVRInitialized)
            return InputSDK.None;
        // The first choice stays while a runtime is active, so changing UseNewInputSystem or
        // UseOVRInputs then has no effect here.
        if (CurrentSDK != InputSDK.None)
            return CurrentSDK;
        // The OpenXR loader leads to the input actions even when UseNewInputSystem is off.
        if (UseNewInputSystem || IsLoader(OpenXRLoader))
            return InputSDK.InputSystem;
        if (IsLoader(OculusLoader) && UseOVRInputs)
            return InputSDK.Oculus;
        if (!IsLoader(OpenVRLoader))
            return InputSDK.XRInput;

        // ChooseSDK turns this answer into XRInput and stores that, so its later calls return
        // early above and do not repeat the warning.
        Log.Warning($"PLM: {XRPluginLoader} active without SteamVR installed or PLM_STEAMVR define set.", this);
        return InputSDK.SteamVR;
    }

    public void Recenter()
    {
        // Comparing with true makes a missing runtime count as a failure too, since the call then
        // gives null.
        if (XrSession.Runtime?.Recenter() != true)
            Log.Warning("Failed to recenter.", this);
        this.ExecuteNextUpdate(HMDRecentered.Raise);
    }

    public void StartXR()
    {
        Log.Info("Attempting to start XR Plugin", this);
        // On failure this returns before Initialize, so the controllers and the tracking origin
        // stay as they were.
        if (!XrSession.Start())
        {
            Log.Warning("Failed to start the xr plugin manually", this);
            return;
        }

        Log.Info($"{XRPluginLoader} loader started. Starting subsystems", this);
        Initialize();
    }

    public void StopXR()
    {
        Log.Info("stopping xr plugin", this);
        XrSession.Stop();
        // If no runtime is left after the stop, this resets CurrentSDK to None, so that the next
        // start chooses afresh.
        UpdateDevices();
    }

    public void StartLegacyVR() => Log.Warning("XR Plugin Management is in use. Cannot load Legacy VR", this);

    public void Initialize()
    {
        UpdateDevices();
        ApplyTrackingOrigin();
    }

    /// <summary>
    /// Waits for the next update before asking, and does nothing without a runtime.
    /// </summary>
    public void ApplyTrackingOrigin()
    {
        if (IsVRInitialized)
            this.ExecuteNextUpdate(RequestTrackingOrigin);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // A duplicate must not subscribe or set up controllers. OnDestroy checks the same flag, so
        // a duplicate that goes away does not dispose the input actions that the remaining
        // manager's controllers share.
        if (IsDuplicate)
            return;

        // Has to happen before Initialize, because UpdateController hands these settings to each
        // controller.
        if (FingerSettings is null)
        {
            Log.Warning("PLMInputManager.FingerSettings not assigned, creating defaults.", this);
            FingerSettings = new PLMFingerSettings();
            FingerSettings.Reset();
        }

        Inputs.ConnectionChanged += FollowDevice;
        if (IsOpenXR)
            Log.Info($"OpenXR Runtime: {HMDName}", this);
        Initialize();
    }

    protected override void OnFrame() => headset.Update(HMDActive, UserPresent);

    protected override void OnDestroy()
    {
        if (!IsDuplicate)
        {
            // Undoes the subscription made in OnCreate, so that the event no longer calls or holds
            // on to this manager.
            Inputs.ConnectionChanged -= FollowDevice;
            PLMInputSystemController.Cleanup();
        }

        base.OnDestroy();
    }

    /// <summary>
    /// Reuses the first controller of this kind and side that is found, and adds one only when
    /// there is none, so repeated calls do not pile up components.
    /// </summary>
    private T GetOrAdd<T>(PLMHandSide side) where T : PLMController, new() =>
        Object.GetAll<T>().Find(existing => existing.Side == side) ?? Object.Add(new T { Side = side });

    private bool IsLoader(string name) => XRPluginLoader.Equals(name, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// ReverbG2 has its own map but shares the dead zone of WMR. Oculus and None both end in the
    /// last arm.
    /// </summary>
    private (PLMInputSettings? Map, Vector2 DeadZone) SettingsOf(PLMControllerType type) => type switch
    {
        PLMControllerType.WMR => (WMRInputMap, WMRDeadzone),
        PLMControllerType.ReverbG2 => (ReverbG2InputMap, WMRDeadzone),
        PLMControllerType.Vive => (ViveInputMap, ViveDeadzone),
        PLMControllerType.Knuckles => (KnucklesInputMap, KnucklesDeadzone),
        PLMControllerType.Cosmos => (CosmosInputMap, CosmosDeadzone),
        _ => (OculusInputMap, OculusDeadzone),
    };

    private void ChooseSDK()
    {
        // Kept to log the choice only when it leaves None; UpdateDevices comes through here once
        // for each hand, and the second pass stays silent.
        var previous = CurrentSDK;
        CurrentSDK = GetSDK();
        // Must be tested before the replacement below, after which Oculus can no longer be seen.
        if (CurrentSDK == InputSDK.Oculus)
        {
            Log.Warning("OVRInputs cannot be used because PLM_OCULUS define symbol is missing. Oculus Asset and the Pellam Oculus "
                + "Integration is required to use OVRInputs.Falling back to XRInputs.", this);
        }

        // Neither maker's own inputs are part of this game, and every device can be read by its features.
        if (CurrentSDK is InputSDK.Oculus or InputSDK.SteamVR)
            CurrentSDK = InputSDK.XRInput;
        if (previous == InputSDK.None && CurrentSDK != InputSDK.None)
            Log.Info($"InputSDK : {CurrentSDK}", this);
    }

    private void RequestTrackingOrigin()
    {
        // Read again here because this runs an update later, when the runtime may have stopped;
        // null then ends in the warning.
        var runtime = XrSession.Runtime;
        Log.Info($"Found {(runtime is null ? 0 : 1)} input subsystems.", this);
        if (runtime?.SetOrigin(TrackingSpace) == true)
            Log.Info($"Set the tracking origin to {TrackingSpace}.", this);
        else
            Log.Warning($"Failed to set the tracking origin to {TrackingSpace}.", this);
    }

    private void FollowDevice(InputDevice device)
    {
        // Devices that are not tracked ones, such as a keyboard, do not affect the hands.
        if (device is not XrDevice known)
            return;

        Log.Info($"{(known.IsConnected ? "connected" : "disconnected")} {known.Name},{known.Manufacturer}", this);
        // While the game quits the change is only logged, so no controllers are added to a scene
        // that is going away.
        if (!App.IsQuitting)
            UpdateDevices();
    }
}
