namespace Verdane.Game.Application;

/// <summary>Turns the input actions into plain events. Held inputs are sent anew in every frame.</summary>
public sealed class InputController : SceneSingleton<InputController>
{
    internal List<ExtraBinding> extraBindings = [];

    private float useLastsUntil;
    private float moveTakenUntil;

    public event Action? OnEscButton;
    public event Action? OnShowPathHelp;
    public event Action? OnEnterButton;
    public event Action<float>? OnScroll;
    public event Action? onReloadInput;
    public event Action? onCampfireInput;
    public event Action? onVehicleSummonInput;
    public event Action? onSecondaryUseInput;
    public event Action? onSkillUseInput;
    public event Action? onShootStartedInput;
    public event Action? onUseInputStarted;
    public event Action? onFishingInputStarted;
    public event Action? onInputRead;
    public event Action<bool>? onUseInput;
    public event Action<bool>? onAimInput;
    public event Action<bool>? onSprintInputChanged;
    public event Action<bool>? onInteractInputChanged;
    public event Action<Vector2>? onMoveInput;
    public event Action<Vector2>? onCamInput;

    public TopDownGameControls ControllsActions => field ??= new TopDownGameControls();

    public bool IsCameraInputHorizontalEnabled { get; set; } = true;

    /// <summary>Set while something on the screen takes what would otherwise move the player.</summary>
    public bool IsMoveTaken { get; set; }

    public bool UseInputValue { get; set; }

    public bool AimInputValue { get; set; }

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>Has the present press of use count as held for this long at least, however soon the button comes up.</summary>
    public void ProlongUse(float seconds) => useLastsUntil = Time.Now + seconds;

    /// <summary>Has nothing move the player for so long, for a stick that has just done something else and is yet to be let go.</summary>
    public void TakeMove(float seconds) => moveTakenUntil = Time.SteadyNow + seconds;

    /// <summary>Acts as the escape key does, for a button on the screen.</summary>
    public void RaiseEscButton() => OnEscButton?.Invoke();

    /// <summary>No key asks for a rest; a button on the screen may.</summary>
    public void RaiseCampfireInput() => onCampfireInput?.Invoke();

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var extra in extraBindings)
        {
            ControllsActions.asset[extra.Map][extra.Action].Bind(
                new BindingDescription(extra.Path) { Interactions = extra.Interactions, Groups = extra.Groups });
        }

        BindPlayer(ControllsActions.Player);
        BindGlobal(ControllsActions.Global);
    }

    protected override void OnEnable() => ControllsActions.Enable();

    protected override void OnFrame() => InputRead();

    protected override void OnDisable() => ControllsActions.Disable();

    protected override void OnDestroy()
    {
        ControllsActions.Dispose();
        base.OnDestroy();
    }

    private void InputRead()
    {
        if (UseInputValue && !ControllsActions.Player.Use.IsHeld)
            EndUse();

        onInputRead?.Invoke();
        var isTaken = IsMoveTaken || Time.SteadyNow < moveTakenUntil;
        onMoveInput?.Invoke(isTaken ? Vector2.Zero : ControllsActions.Player.Movement.Value.Vector2);
        onUseInput?.Invoke(UseInputValue);
        onAimInput?.Invoke(AimInputValue);
    }

    private void BindPlayer(PlayerActions actions)
    {
        actions.Look.Performed += action => Look(action.Value.Vector2);
        actions.Reload.Performed += _ => onReloadInput?.Invoke();
        actions.Interact.Started += _ => onInteractInputChanged?.Invoke(true);
        actions.Interact.Cancelled += _ => onInteractInputChanged?.Invoke(false);
        actions.Zoom.Started += _ => AimInputValue = true;
        actions.Zoom.Cancelled += _ => AimInputValue = false;
        actions.Use.Started += _ => StartUse();
        actions.Use.Cancelled += _ => EndUse();
        actions.SecondaryUse.Cancelled += _ => onSecondaryUseInput?.Invoke();
        actions.VehicleSummon.Started += _ => onFishingInputStarted?.Invoke();
        actions.VehicleSummon.Performed += _ => onVehicleSummonInput?.Invoke();
        actions.UseSkill.Cancelled += _ => onSkillUseInput?.Invoke();
        actions.Sprint.Started += _ => onSprintInputChanged?.Invoke(true);
        actions.Sprint.Cancelled += _ => onSprintInputChanged?.Invoke(false);
    }

    private void BindGlobal(GlobalActions actions)
    {
        actions.Exit.Performed += _ => Escape();
        actions.ScrollGui.Performed += action => OnScroll?.Invoke(action.Value.Vector2.Y);
        actions.ShowPathHelp.Performed += _ => OnShowPathHelp?.Invoke();
        actions.UseChat.Performed += _ => OnEnterButton?.Invoke();
    }

    private void StartUse()
    {
        UseInputValue = true;
        onShootStartedInput?.Invoke();
        onUseInputStarted?.Invoke();
    }

    /// <summary>A tap that came and went between two frames is held for one of them, or nothing would notice it.</summary>
    private void EndUse() => UseInputValue = ControllsActions.Player.Use.WentDown || Time.Now < useLastsUntil;

    private void Escape()
    {
        if (!LoadingScreenController.IsLoadingScreenEnabled && GameManager.Current is { IsGameReady: true })
            OnEscButton?.Invoke();
    }

    private void Look(Vector2 stick)
    {
        var settings = UserGameSettings.Settings;
        var turn = new Vector2(stick.X * settings.camSensitivityX, -stick.Y * settings.camSensitivityY);
        if (UseInputValue)
            turn *= settings.camSensitivityReduction;

        var horizontal = !IsCameraInputHorizontalEnabled ? 0 : settings.camInvertedX ? -turn.X : turn.X;
        onCamInput?.Invoke(new Vector2(horizontal, settings.camInvertedY ? -turn.Y : turn.Y));
    }
}
