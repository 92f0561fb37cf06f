/*
 * Keeps the options by id and shows the text of the selected one. Each step goes through SetValue,
 * then sets the buttons for the new place, then raises the event. A language change selects the
 * same id again, just to look its text up anew.
 */
namespace Verdane.Game.UI;

/// <summary>A row that steps through options, whose ids count up from 0.</summary>
public sealed class MultiOptionsSwitch : Component
{
    [Wired] internal Label currentOptionText;
    [Wired] internal Button previousOptionButton;
    [Wired] internal Button nextOptionButton;
    internal bool localizeValues = true;

    private readonly Dictionary<int, string> options = [];

    /// <summary>Raised after every step by the player, with the selected id.</summary>
    public event Action<int>? onClickEvent;

    public int SelectedOptionIndex { get; private set; }

    public void SetOptionsLocalized(IEnumerable<string> optionKeys, int startingOption)
    {
        ClearOptions();
        foreach (var (id, key) in optionKeys.Index())
            AddOption(id, key);
        SetValue(startingOption);
        SetButtonsInteractable();
    }

    /// <summary>
    /// The selected id and the shown text stay as they are until the next SetValue.
    /// </summary>
    public void ClearOptions() => options.Clear();

    /// <summary>
    /// An id that is already there throws, so clear the options before filling them again.
    /// </summary>
    public void AddOption(int id, string key) => options.Add(id, key);

    public string GetOption(int index) => options[Math.Clamp(index, 0, options.Count - 1)];

    /// <summary>Raises no event.</summary>
    public void SetValue(int id)
    {
        // A step past either end, or a language change before there are options, changes nothing
        // here; Step still raises its event, with the old id.
        if (!options.ContainsKey(id))
            return;

        ChangeText(id);
        SelectedOptionIndex = id;
    }

    public void ChangeText(int optionIndex) =>
        currentOptionText.Text = localizeValues ? LocalizationController.Text(options[optionIndex]) : options[optionIndex];

    public void NextOption() => Step(1);

    public void PreviousOption() => Step(-1);

    public void SetButtonsInteractable()
    {
        // Of three options, id 0 turns off the previous button and id 2 the next one.
        nextOptionButton.Interactable = SelectedOptionIndex < options.Count - 1;
        previousOptionButton.Interactable = SelectedOptionIndex > 0;
    }

    public void DisableButtonsInteractions() => nextOptionButton.Interactable = previousOptionButton.Interactable = false;

    protected override void OnStart()
    {
        LocalizationController.Instance.onLanguageChange += OnLanguageChange;

        // The language may have changed while this was still hidden.
        OnLanguageChange();
    }

    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= OnLanguageChange;

    private void OnLanguageChange() => SetValue(SelectedOptionIndex);

    private void Step(int step)
    {
        SetValue(SelectedOptionIndex + step);
        SetButtonsInteractable();
        onClickEvent?.Invoke(SelectedOptionIndex);
    }
}
