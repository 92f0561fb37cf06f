/*
 * Copies the values of the input actions into one hand's state each time UpdateInput runs. Both
 * hands share a single PLMInputActions, which Init creates and enables on first use and Cleanup
 * disposes. Any use of Actions after Cleanup creates a new set.
 */
namespace Verdane.Game.Pellam;

/// <summary>Reads a controller through the input actions.</summary>
public sealed class PLMInputSystemController : PLMController
{
    private static PLMInputActions? shared;

    /// <summary>The actions that all of these share.</summary>
    public static PLMInputActions Actions
    {
        get
        {
            // Init leaves the field set, which is why the null-forgiving return below holds.
            Init();
            return shared!;
        }
    }

    public static void Init()
    {
        // Lets both hands call this in any order without creating a second set.
        if (shared is not null)
            return;

        shared = new PLMInputActions();
        shared.Enable();
    }

    public static void Cleanup()
    {
        shared?.Dispose();
        // Without this, Init would take the disposed set for a live one and keep it.
        shared = null;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Init();
    }

    protected override void UpdateInput()
    {
        // Goes through Actions and not the field, so the set exists even if Cleanup ran since
        // OnStart. Any side but Right reads the left hand.
        var actions = Side == PLMHandSide.Right ? Actions.RightHand : Actions.LeftHand;
        JoystickAxis = actions.Primary2DAxis.Value.Vector2;
        JoystickClicked = actions.Primary2DAxisClick.Value.IsOn;
        JoystickTouch = actions.Primary2DAxisTouch.Value.IsOn;
        TrackpadAxis = actions.Secondary2DAxis.Value.Vector2;
        TrackPadClicked = actions.Secondary2DAxisClick.Value.IsOn;
        TrackPadTouch = actions.Secondary2DAxisTouch.Value.IsOn;
        Grip = actions.Grip.Value.Number;
        GripForce = actions.GripForce.Value.Number;
        GripButton = actions.GripPress.Value.IsOn;
        Trigger = actions.Trigger.Value.Number;
        TriggerTouch = actions.TriggerTouch.Value.IsOn;
        TriggerButton = actions.TriggerPress.Value.IsOn;
        PrimaryButton = actions.PrimaryButton.Value.IsOn;
        PrimaryTouch = actions.PrimaryTouch.Value.IsOn;
        SecondaryButton = actions.SecondaryButton.Value.IsOn;
        SecondaryTouch = actions.SecondaryTouch.Value.IsOn;
        MenuButton = actions.Menu.Value.IsOn;
    }
}
