/*
 * Hands a subclass the controller of one hand: at start if one is there already, then whenever the
 * manager raises that hand's event, until this is destroyed.
 */
namespace Verdane.Game.Pellam;

/// <summary>Something that depends on which controller the player holds in one hand.</summary>
public abstract class PLMControllerConnector : Component
{
    public PLMHandSide HandSide { get; set; }

    protected override void OnStart()
    {
        var manager = PLMInputManager.Instance;
        // The event tells nothing of a controller that was there before.
        if (manager.GetController(HandSide) is { } controller)
            ControllerConnected(controller);
        ConnectedEvent(manager).Add(ControllerConnected);
    }

    protected override void OnDestroy()
    {
        // The manager outlives every scene.
        if (PLMInputManager.Current is { } manager)
            ConnectedEvent(manager).Remove(ControllerConnected);
    }

    protected abstract void ControllerConnected(PLMController controller);

    /// <summary>
    /// HandSide is read again on removal, so it must not change between OnStart and OnDestroy.
    /// </summary>
    private PLMControllerEvent ConnectedEvent(PLMInputManager manager) =>
        HandSide == PLMHandSide.Left ? manager.LeftControllerConnected : manager.RightControllerConnected;
}
