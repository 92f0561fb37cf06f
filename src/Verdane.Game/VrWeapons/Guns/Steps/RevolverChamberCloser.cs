/*
 * Lets the chamber be grabbed and highlights it at the start of the step, then completes once the
 * controller reports it closed.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>The player swings the cylinder home.</summary>
public sealed class RevolverChamberCloser : ReloadSequenceStep
{
    [Wired] internal PLMRevolverChamberController chamberController;
    internal HighlightElement? chamberHighlight;

    public PLMRevolverChamberController Chamber => chamberController;

    public override void OnStepStarted()
    {
        chamberController.AllowChamberGrabing();
        HighlightCurrentElement(chamberHighlight);
    }

    public override bool IsStepCompleted() => chamberController.IsChamberClosed;
}
