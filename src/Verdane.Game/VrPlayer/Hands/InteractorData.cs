using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>What serves one kind of act, or nothing where hands need no help for it.</summary>
public sealed record InteractorData(InteractorType Type, Component? Interactor = null)
{
    public void Enable(bool shouldEnable)
    {
        // Switched off altogether, a grabber would drop what is on its way.
        if (Interactor is PLMGrabberBase grabber)
            grabber.AllowHovering = shouldEnable;
        else
            Interactor?.Enabled = shouldEnable;
    }
}
