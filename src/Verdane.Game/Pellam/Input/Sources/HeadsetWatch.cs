/*
 * Turns two polled headset states into events that are raised only on a change. Update compares
 * them with those of the call before, which start as false, so a first call with both false raises
 * nothing.
 */
namespace Verdane.Game.Pellam;

/// <summary>Tells when the headset comes and goes, and when somebody puts it on or takes it off.</summary>
internal sealed class HeadsetWatch
{
    private bool wasActive;
    private bool wasWorn;
    private bool wasEverActive;

    public WiredEvent FirstActivation { get; } = new();

    public WiredEvent Activated { get; } = new();

    public WiredEvent Deactivated { get; } = new();

    public WiredEvent UserSensed { get; } = new();

    public WiredEvent UserNotSensed { get; } = new();

    public void Update(bool active, bool worn)
    {
        if (active && !wasActive)
        {
            // Raised once in the life of this object, and before Activated.
            if (!wasEverActive)
                FirstActivation.Raise();
            wasEverActive = true;
            Activated.Raise();
        }
        else if (!active && wasActive)
        {
            Deactivated.Raise();
        }

        if (worn != wasWorn)
            (worn ? UserSensed : UserNotSensed).Raise();
        (wasActive, wasWorn) = (active, worn);
    }
}
