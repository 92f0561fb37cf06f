namespace Verdane.Game.Pellam;

/// <summary>Shows that a thing can be taken. The grabber that hovers it places it and switches it.</summary>
public abstract class PLMGrabbableHoverBase : Component
{
    public PLMHoverPosition HoverPosition { get; set; }

    public bool LookAtCamera { get; set; } = true;

    public abstract void Hover();

    public abstract void Unhover();

    public abstract void Enable();

    public abstract void Disable();
}
