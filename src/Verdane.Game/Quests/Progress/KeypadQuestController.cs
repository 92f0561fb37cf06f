/*
 * Lets the keypad be used only during this quest step, and advances the step on unlocking. OnStart
 * sets the state for a step that is already running; later activations arrive through
 * QuestsManager.
 */
namespace Verdane.Game.Quests;

/// <summary>Advances its step when a keypad is unlocked.</summary>
public sealed class KeypadQuestController : QuestStepController
{
    [Wired] internal Keypad keypad;

    protected override void OnStart() => keypad.EnableInteraction(IsStepInProgress);

    protected override void OnEnable()
    {
        QuestsManager.Instance.OnQuestStepActivation += OnStepActivated;
        keypad.OnUnlocked += UpdateQuestStep;
    }

    protected override void OnDisable()
    {
        QuestsManager.Current?.OnQuestStepActivation -= OnStepActivated;
        keypad.OnUnlocked -= UpdateQuestStep;
    }

    /// <summary>
    /// Runs for the activation of any step, so another step's activation switches the keypad off.
    /// </summary>
    private void OnStepActivated(StoryQuestStep step) => keypad.EnableInteraction(step == questStep && IsStepInProgress);
}
