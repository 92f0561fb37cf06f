/*
 * Collects key presses into entry and compares them with code when Enter is pressed. Enter starts
 * a routine that unlocks on a match, applies the effect of the right or wrong state, blinks the
 * display and returns to Idle. Keys are ignored outside Idle and while isUnlocked is set, so one
 * attempt ends before the next begins.
 */
namespace Verdane.Game.World;

/// <summary>A lock that opens to a code.</summary>
public sealed class Keypad : Component
{
    internal string code = "";
    internal Label? displayTextField;
    [Wired] internal SceneObject display;
    [Wired] internal SoundSource audioSource;
    internal float blinksCount = 3;
    internal float blinkDuration = 0.2f;
    internal List<KeypadStateEffect> keypadEffects = [];

    private KeypadCodeState currentKeypadState;
    private string entry = "";
    private bool isUnlocked;

    public event Action? OnUnlocked;

    /// <summary>
    /// Disabling sets the same flag as a right code, but without raising OnUnlocked.
    /// </summary>
    public void EnableInteraction(bool enable) => isUnlocked = !enable;

    public void Unlock()
    {
        if (!isUnlocked)
            OnUnlocked?.Invoke();

        isUnlocked = true;
    }

    public void OnButtonDown(KeypadButtonType button, char key = default)
    {
        if (isUnlocked || currentKeypadState != KeypadCodeState.Idle)
            return;

        if (button == KeypadButtonType.Enter)
            StartRoutine(OnEnterButtonPressed());
        else if (button == KeypadButtonType.Backspace && entry.Length > 0)
            Show(entry[..^1]);
        else if (button == KeypadButtonType.Numeric && entry.Length < code.Length)
            Show(entry + key);
    }

    /// <summary>Presses the keys of a whole code, and then Enter.</summary>
    public void Type(string digits)
    {
        foreach (var digit in digits)
            OnButtonDown(KeypadButtonType.Numeric, digit);
        OnButtonDown(KeypadButtonType.Enter);
    }

    protected override void OnStart() => Show("");

    private IEnumerator<Wait> OnEnterButtonPressed()
    {
        // Compared first, because UpdateKeypadCodeState may overwrite entry.
        var isCorrect = entry == code;
        if (isCorrect)
            Unlock();

        UpdateKeypadCodeState(isCorrect ? KeypadCodeState.CorrectCode : KeypadCodeState.WrongCode);
        // A blink is two toggles: 3 blinks make 6 passes of 0.2 seconds, so keys are ignored for
        // about 1.2 seconds.
        for (var blink = 0; blink < 2 * blinksCount; blink++)
        {
            display.SetActive(!display.IsActive);
            yield return Wait.Seconds(blinkDuration);
        }

        display.SetActive(true);
        UpdateKeypadCodeState(KeypadCodeState.Idle);
    }

    private void UpdateKeypadCodeState(KeypadCodeState state)
    {
        currentKeypadState = state;
        if (keypadEffects.Find(effect => effect.KeypadCodeState == state) is not { } effect)
            return;

        // Show replaces entry too, so the text of an Idle effect is what the next attempt starts
        // from.
        Show(effect.DisplayText);
        displayTextField?.Color = effect.TextColor;
        audioSource.PlayOnce(effect.PressSound);
    }

    private void Show(string text)
    {
        entry = text;
        // With a four-digit code, an entry of 12 reads 12**.
        displayTextField?.Text = currentKeypadState == KeypadCodeState.Idle ? text.PadRight(code.Length, '*') : text;
    }
}
