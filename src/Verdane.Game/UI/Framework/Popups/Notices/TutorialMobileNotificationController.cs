/*
 * Puts the hint's text, already looked up when its data was built, into one label; data of another
 * type is logged and leaves the popup as it was.
 */
namespace Verdane.Game.UI;

/// <summary>Shows the tutorial's current hint.</summary>
public sealed class TutorialMobileNotificationController : PopupWindow<TutorialMobileNotificationData>
{
    [Wired] internal Label infoText;

    public override PopupType PopupType => PopupType.MobileTutorial;

    protected override void Show(TutorialMobileNotificationData data) => infoText.Text = data.Message;

    protected override void Refuse(PopupWindowData data) => Log.Error($"Type {data.GetType().Name} is not supported.");
}
