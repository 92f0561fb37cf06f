/*
 * Listens for OnFailedInitSequence, turns the ErrorType into text through ErrorMessages, which
 * falls back to its default key, and shows the panel.
 */
namespace Verdane.Game.Application;

/// <summary>The panel that says why start-up has stopped.</summary>
public sealed class InitErrorMessageController : Component
{
    [Wired] internal SceneObject errorMessageObject;
    [Wired] internal Label errorMessageText;
    [Wired] internal ErrorMessages errors;

    public void ShowErrorMessage(ErrorType type)
    {
        errorMessageText.Text = errors.GetErrorMessage(type);
        errorMessageObject.SetActive(true);
    }

    protected override void OnCreate() => InitSequenceController.Instance.OnFailedInitSequence += ShowErrorMessage;

    /// <summary>
    /// Current may be null here if the controller went first, and then there is nothing to
    /// unsubscribe from.
    /// </summary>
    protected override void OnDestroy() => InitSequenceController.Current?.OnFailedInitSequence -= ShowErrorMessage;
}
