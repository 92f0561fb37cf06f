/*
 * Polls one button and passes its press on to the firearm on the same object. CheckInput gets the
 * controller, ReleaseButton picks the button by controller type, and only the moment of pressing
 * counts, not holding. Without a firearm a press does nothing.
 */
namespace Verdane.Game.Pellam;

/// <summary>The button that drops the magazine of the gun beside it.</summary>
public class PLMAmmoReleaseAction : PLMInputAction
{
    public PLMFirearm? Gun { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Gun = Get<PLMFirearm>();
    }

    protected override void CheckInput(PLMController controller)
    {
        if (ReleaseButton(controller).JustActivated)
            Gun?.ReleaseAmmo();
    }

    /// <summary>
    /// WMR trackpads are mirrored: the right hand uses the left part, the left hand the right part.
    /// </summary>
    private static PLMButtonState ReleaseButton(PLMController controller) => controller.ControllerType switch
    {
        PLMControllerType.Vive => PLMInputManager.Instance.RightController.TrackPadDown,
        PLMControllerType.WMR when controller.Side == PLMHandSide.Right => controller.TrackPadLeft,
        PLMControllerType.WMR => controller.TrackPadRight,
        _ => controller.PrimaryButtonState,
    };
}
