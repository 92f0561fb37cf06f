/*
 * Marks the tutorial as completed in the current save if the settings ask for it. With a character
 * already loaded this happens on creation, otherwise at the next change of the local player.
 */
namespace Verdane.Development;

/// <summary>Marks the tutorial as done, in a build whose settings ask for it.</summary>
public sealed class DebugSkipTutorial : Component
{
    protected override void OnCreate()
    {
        if (!GlobalSettings.applicationSettings.SkipMobileTutorial)
            return;

        if (PlayerSaveController.HasPlayerCharacterLoaded)
            SkipTutorial();
        else
            PlayerIdentity.OnLocalPlayerInstanceChange += SkipTutorial;
    }

    protected override void OnDestroy() => PlayerIdentity.OnLocalPlayerInstanceChange -= SkipTutorial;

    private void SkipTutorial()
    {
        // Later changes of the player must not write again. Removing a handler that was never
        // added does nothing, so OnCreate can call this directly.
        PlayerIdentity.OnLocalPlayerInstanceChange -= SkipTutorial;
        PlayerSaveController.CurrentPlayerSave.TutorialProgress = TutorialProgressionState.EverythingCompleted;
    }
}
