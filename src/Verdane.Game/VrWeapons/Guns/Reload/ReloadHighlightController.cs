/*
 * Tracks one current element and whether it ought to blink, apart from whether the player's
 * settings allow blinking. The element lights up only when both hold. Keeping the two flags
 * separate lets a saved settings change start or stop the blinking in the middle of a reload.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>Has the part of a weapon blink that comes next in a reload, if the player wants that.</summary>
public sealed class ReloadHighlightController : Component
{
    internal Color highlightColor = Color.White;

    /// <summary>The seconds that it takes to light up, and again to fade.</summary>
    internal float highlightBlinkFrequency = 0.5f;

    private bool shouldHighlightBeEnabled;
    private bool isReloadHighlightEnabled;

    public HighlightElement? CurrentElement { get; private set; }

    /// <summary>
    /// A null element changes nothing. The former element is not reset here, so a caller that moves
    /// on calls ResetCurrentElement first, or the old part keeps blinking.
    /// </summary>
    public void HighlightElement(HighlightElement? element, bool isConditionSatisfied)
    {
        if (element is null)
            return;

        CurrentElement = element;
        // Noted even while the setting is off, so that UpdateHighlight can light the element
        // later.
        shouldHighlightBeEnabled = !isConditionSatisfied;
        if (shouldHighlightBeEnabled && isReloadHighlightEnabled)
            EnableCurrentElementHighlight();
    }

    public void EnableCurrentElementHighlight()
    {
        if (CurrentElement.OrNull() is not { } element)
            return;
        (element.BlinkFrequency, element.HighlightColor) = (highlightBlinkFrequency, highlightColor);
        element.IsHighlightEnabled = true;
    }

    public void ResetCurrentElement() => CurrentElement.OrNull()?.ResetElement();

    public void DisableHighlight()
    {
        // The element stays current, so without this the next settings change could light it
        // again.
        shouldHighlightBeEnabled = false;
        ResetCurrentElement();
    }

    public void UpdateHighlight()
    {
        isReloadHighlightEnabled = UserGameSettings.Settings.isReloadHighlightEnabled;
        // Nothing to do if the element already matches the setting, which also keeps a blinking
        // element from being started twice.
        if (CurrentElement.OrNull() is not { } element || element.IsHighlightEnabled == isReloadHighlightEnabled)
            return;
        if (!isReloadHighlightEnabled)
            ResetCurrentElement();
        else if (shouldHighlightBeEnabled)
            EnableCurrentElementHighlight();
    }

    protected override void OnEnable()
    {
        UserGameSettings.OnUserSettingsSave += UpdateHighlight;
        // Settings saved while this was disabled went unheard, so they are read again.
        UpdateHighlight();
    }

    protected override void OnDisable() => UserGameSettings.OnUserSettingsSave -= UpdateHighlight;
}
