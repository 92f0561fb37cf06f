/*
 * Adds a timed notice to the base lesson: ShowCompleteInfo opens a mobile tutorial popup, and the
 * same routine hides it by popup type after delayToHideInfoInSeconds.
 */
namespace Verdane.Game.Quests;

/// <summary>The lesson in walking.</summary>
public sealed class MovementControlsTutorial : BaseControlsTutorial
{
    internal float delayToHideInfoInSeconds;
    internal string completitionInfoLocKey = "";

    public void ShowCompleteInfo() => StartRoutine(ShowInfo());

    private IEnumerator<Wait> ShowInfo()
    {
        PopupWindowsManager.Instance.ShowPopup(new TutorialMobileNotificationData(completitionInfoLocKey));
        yield return Wait.Seconds(delayToHideInfoInSeconds);
        PopupWindowsManager.Instance.HidePopup(PopupType.MobileTutorial);
    }
}
