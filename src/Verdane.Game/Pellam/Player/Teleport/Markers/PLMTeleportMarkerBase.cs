/*
 * Keeps whether a teleport marker is showing and whether its aim is valid, and calls the
 * subclass's hooks when either changes, so that a caller may repeat Activate, Deactivate and
 * UpdateState each frame.
 */
namespace Verdane.Game.Pellam;

/// <summary>Shows where a teleport would end.</summary>
public abstract class PLMTeleportMarkerBase : Component
{
    private bool forceChanged;

    public PLMTeleporter Teleporter { get; internal set; } = null!;

    public bool IsTeleportValid { get; private set; }

    public bool Activated { get; private set; }

    public void Activate()
    {
        if (Activated)
            return;

        // After this, the next UpdateState reports even an unchanged validity, so a marker that is
        // shown again takes up its state.
        Activated = forceChanged = true;
        OnActivated();
    }

    public void Deactivate()
    {
        if (!Activated)
            return;

        Activated = false;
        OnDeactivated();
    }

    public virtual void UpdateState(bool valid)
    {
        if (valid == IsTeleportValid && !forceChanged)
            return;

        (IsTeleportValid, forceChanged) = (valid, false);
        OnValidTeleportChanged(valid);
    }

    protected abstract void OnActivated();

    protected abstract void OnDeactivated();

    protected virtual void OnValidTeleportChanged(bool valid)
    {
    }
}
