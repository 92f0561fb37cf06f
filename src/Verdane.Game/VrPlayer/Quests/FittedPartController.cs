using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Shows a machine's missing part to whoever has it, and uses the machine once a hand has put it into its socket.</summary>
public sealed class FittedPartController : Component
{
    [Wired] internal TopDownInteractQuestStepController fitting;
    [Wired] internal PLMGrabbable part;
    [Wired] internal PLMSocket socket;

    protected override void OnCreate()
    {
        part.Object.SetActive(false);
        socket.Grabbed.Add(OnFitted);
        fitting.target.OnInteractEvent += OnUsed;
    }

    protected override void OnFrame()
    {
        if (part.IsSocketed)
            return;

        // A friend may have fitted theirs.
        var isWanted = fitting.IsStepActive() && fitting.AreConditionsMet();
        if (!isWanted && part.IsHandGrabbed)
            part.ForceRelease();
        part.Object.SetActive(isWanted);
    }

    private void OnFitted(PLMGrabberBase grabber, PLMGrabbable thing)
    {
        part.CanBeGrabbed = false;
        if (fitting.IsStepActive())
            fitting.target.OnInteract(true);
    }

    /// <summary>However the machine was used, it is seen to have its part.</summary>
    private void OnUsed(bool isPressed)
    {
        // Fitting it uses the machine, before the part knows that it is in its socket.
        if (!isPressed || !part.Object.IsActive || socket.IsGrabbing)
            return;
        part.ForceRelease();
        socket.TryGrab(part, force: true);
    }
}
