namespace Verdane.Game.VrPlayer;

/// <summary>
/// Has hands do one kind of thing at a distance: fetch what they point at, work the menu while it is open, or, with the hand that reaches
/// for a weapon's second grip, take hold of that. A teleport is aimed besides.
/// </summary>
public sealed class PlayerInteractorManager : Component
{
    internal List<InteractorData> rightHandedInteractors = [];
    internal List<InteractorData> leftHandedInteractors = [];
    internal ItemDetector? leftHandItemDetector;
    internal ItemDetector? rightHandItemDetector;

    private List<InteractorData> dominantHandInteractors = [];
    private ItemDetector? offHandItemDetector;
    private bool isItemClose;

    public void SetDominantHandInteractors()
    {
        StopDetecting();
        var isRightHanded = UserGameSettings.Settings.isRightHandDominant;
        dominantHandInteractors = isRightHanded ? rightHandedInteractors : leftHandedInteractors;
        offHandItemDetector = isRightHanded ? leftHandItemDetector : rightHandItemDetector;
        offHandItemDetector?.OnItemCloseUp += OnItemCloseUp;
        offHandItemDetector?.Enabled = true;
        Update();
    }

    /// <summary>Switches all other kinds off.</summary>
    public void EnableInteractorExclusively(InteractorType type, bool enable)
    {
        if (Find(type) is null)
            return;

        // In this order, as one thing can serve several kinds.
        foreach (var data in dominantHandInteractors)
        {
            if (data.Type != type)
                data.Enable(false);
        }

        foreach (var data in dominantHandInteractors)
        {
            if (data.Type == type)
                data.Enable(enable);
        }
    }

    public void EnableInteractor(InteractorType type, bool enable) => Find(type)?.Enable(enable);

    public Component? GetInteractor(InteractorType type) => Find(type)?.Interactor;

    public void OnGuiToggle(bool isOpen) => Update();

    /// <summary>A hand that holds something goes on as before until it lets go.</summary>
    public void OnItemCloseUp(bool isClose)
    {
        if (offHandItemDetector is { IsHandFull: true })
            return;
        isItemClose = isClose;
        Update();
    }

    protected override void OnEnable()
    {
        UserGameSettings.OnUserSettingsSave += SetDominantHandInteractors;
        MainMenuManager.OnGUIShow += OnGuiToggle;
        SetDominantHandInteractors();
    }

    protected override void OnDisable()
    {
        UserGameSettings.OnUserSettingsSave -= SetDominantHandInteractors;
        MainMenuManager.OnGUIShow -= OnGuiToggle;
        StopDetecting();
    }

    private InteractorData? Find(InteractorType type)
    {
        var found = dominantHandInteractors.Find(data => data.Type == type);
        if (found is null)
            Log.Error($"Couldn't find XR interactor of type {type}.", this);
        return found;
    }

    private void StopDetecting()
    {
        if (offHandItemDetector is not { } detector)
            return;
        detector.Enabled = false;
        detector.OnItemCloseUp -= OnItemCloseUp;
        (offHandItemDetector, isItemClose) = (null, false);
    }

    private void Update()
    {
        // The dead reach for nothing either.
        var isBusy = MainMenuManager.Instance.IsMenuShown || PlayerIdentity.LocalPlayerInstance is { IsAlive: false };
        EnableInteractorExclusively(
            isBusy ? InteractorType.UIPointer : isItemClose ? InteractorType.Grabber : InteractorType.Default, true);
    }
}
