/*
 * Connects the keyboard window to a quest step. The keypad can be used only while the step is
 * active; opening its window makes ListenTo subscribe to the keyboard, whose confirm runs
 * CheckPassword. A wrong code clears the input for another try, and the right one advances the
 * quest and closes the window.
 */
namespace Verdane.Game.TopDown;

/// <summary>A keypad that opens the on-screen keyboard and counts the right code.</summary>
public sealed class TopDownKeyPadQuestController : QuestStepController
{
    private const string WrongCodeKey = "RoomPassword_Wrong";

    [Wired] internal TopDownOpenUIWindowInteractable interactionController;
    internal string password = "";

    private TopDownKeyboardUIWindow? keyboardWindow;

    public event Action<string>? OnCodeEntered;

    public void CheckPassword(string code)
    {
        if (keyboardWindow is not { } window)
            return;

        // Raised for wrong codes too, before the comparison.
        OnCodeEntered?.Invoke(code);
        // The comparison is of text, so "007" and "7" are different codes.
        if (code != password)
        {
            window.Keyboard.SetResponseMessageText(WrongCodeKey);
            window.Keyboard.ClearInput();
            return;
        }

        // Letting go first keeps a second confirm from counting the step twice. The local variable
        // still holds the window to close.
        ListenTo(null);
        UpdateQuestStep();
        window.CloseWindow();
    }

    protected override void OnCreate() => questStep.OnActivationStepChange += OnStepStateChange;

    /// <summary>
    /// The event tells only of later changes, so the present state is applied once here.
    /// </summary>
    protected override void OnStart() => OnStepStateChange(IsStepInProgress);

    protected override void OnDestroy() => questStep.OnActivationStepChange -= OnStepStateChange;

    protected override void OnEnable() => interactionController.OnActiveWindowChanged += OnWindowChanged;

    protected override void OnDisable()
    {
        interactionController.OnActiveWindowChanged -= OnWindowChanged;
        ListenTo(null);
    }

    /// <summary>Has the keypad work only during the step: the door would stay shut to a code that came too early.</summary>
    private void OnStepStateChange(bool isActive) => interactionController.Enabled = isActive;

    private void OnWindowChanged(ComponentLifecycleEvents? previous, ComponentLifecycleEvents? opened) =>
        ListenTo(opened?.Get<TopDownKeyboardUIWindow>());

    private void ListenTo(TopDownKeyboardUIWindow? window)
    {
        // Detaching before attaching leaves one subscription, even if the same window is passed
        // again.
        keyboardWindow?.Keyboard.OnConfirm -= CheckPassword;
        keyboardWindow = window;
        keyboardWindow?.Keyboard.OnConfirm += CheckPassword;
    }
}
