/*
 * Polls the button states in PLMGlobalInputs each frame and raises an event for each press or
 * release found. Listeners pick an event by hand and button. The events are made together with the
 * object, so one can subscribe before the first poll.
 */
namespace Verdane.Game.Pellam;

/// <summary>Events for the buttons of both hands, whatever they hold.</summary>
public sealed class PLMControllerEvents : SceneSingleton<PLMControllerEvents>
{
    /// <summary>
    /// A button left out here is not polled, and asking for its events throws KeyNotFoundException.
    /// </summary>
    private static readonly PLMButtons[] Buttons =
    [
        PLMButtons.Grip, PLMButtons.Trigger, PLMButtons.Primary, PLMButtons.Secondary, PLMButtons.Menu, PLMButtons.PrimaryTouch,
        PLMButtons.SecondaryTouch, PLMButtons.JoystickButton, PLMButtons.TrackPadButton, PLMButtons.JoystickTouch,
        PLMButtons.TrackPadTouch, PLMButtons.TriggerTouch, PLMButtons.ThumbTouch, PLMButtons.TrackPadUp, PLMButtons.TrackPadLeft,
        PLMButtons.TrackPadRight, PLMButtons.TrackPadDown,
    ];

    /// <summary>
    /// 17 buttons on 2 sides give 34 keys. A button listed twice would make ToDictionary throw.
    /// </summary>
    private readonly Dictionary<(PLMHandSide Side, PLMButtons Button), (WiredEvent Activated, WiredEvent Deactivated)> events = (
        from side in Enum.GetValues<PLMHandSide>()
        from button in Buttons
        select (side, button)).ToDictionary(key => key, _ => (new WiredEvent(), new WiredEvent()));

    /// <summary>
    /// Looked up once, in OnStart; while it is null, Report raises nothing.
    /// </summary>
    private PLMGlobalInputs? inputs;

    protected override bool DontDestroySingletonOnLoad => true;

    public WiredEvent Activated(PLMHandSide side, PLMButtons button) => events[(side, button)].Activated;

    public WiredEvent Deactivated(PLMHandSide side, PLMButtons button) => events[(side, button)].Deactivated;

    protected override void OnStart() => inputs = PLMGlobalInputs.Current;

    protected override void OnFrame()
    {
        foreach (var button in Buttons)
        {
            Report(PLMHandSide.Left, button);
            Report(PLMHandSide.Right, button);
        }
    }

    private void Report(PLMHandSide side, PLMButtons button)
    {
        if (inputs?.GetButtonState(side, button) is { JustActivated: true })
            Activated(side, button).Raise();
        else if (inputs?.GetButtonState(side, button) is { JustDeactivated: true })
            Deactivated(side, button).Raise();
    }
}
