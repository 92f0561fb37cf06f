/*
 * Watches the tutorial flags of the current save and stops listening once the wanted ones are set.
 */
namespace Verdane.Game.Quests;

/// <summary>Raises its event once, as soon as the given lessons are finished.</summary>
public sealed class TutorialPartEvent : Component
{
    public readonly WiredEvent activityToRun = new();

    internal TutorialProgressionState tutorialState;

    private PlayerCharacterSave? save;

    protected override void OnStart()
    {
        // Kept so that unsubscribing reaches this same save even if the current one changes.
        save = PlayerSaveController.CurrentPlayerSave;
        save.OnTutorialProgressed += TutorialStateChange;
        // Checks at once, since the lessons may have been finished earlier.
        TutorialStateChange(save.TutorialProgress);
    }

    protected override void OnDestroy() => StopListening();

    private void StopListening() => save?.OnTutorialProgressed -= TutorialStateChange;

    private void TutorialStateChange(TutorialProgressionState mask)
    {
        // Every flag in tutorialState must be set: 0b011 is not met by 0b001.
        if (!mask.HasFlag(tutorialState))
            return;

        // Done before raising, so progress made by a listener cannot raise the event again.
        StopListening();
        activityToRun.Raise();
    }
}
