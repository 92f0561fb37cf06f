/*
 * Highlights the barrels at the start of the step and completes as soon as the snap action
 * controller reports a closed chamber, at the first poll if it is closed already.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>The player lifts the barrels until they lock.</summary>
public sealed class BreakActionBarrelCloser : ReloadSequenceStep
{
    [Wired] internal SnapActionReloadController snapActionReloadController;
    internal HighlightElement? barrelHighlightElement;

    public SnapActionReloadController Barrels => snapActionReloadController;

    public override void OnStepStarted() => HighlightCurrentElement(barrelHighlightElement);

    public override bool IsStepCompleted() => snapActionReloadController.IsChamberClosed;
}
