/*
 * Highlights the bolt if the chamber is empty at the start of the step, and completes once a round
 * is chambered.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The player works the pump or bolt for the next round.</summary>
public sealed class PumpActionBulletChamberer : ReloadSequenceStep
{
    [Wired] internal HighlightElement boltElement;
    [Wired] internal PLMGunBase gunBase;
    [Wired] internal ReloadHighlightController reloadHighlightController;

    public override void OnStepStarted()
    {
        if (!gunBase.IsBulletChambered)
            reloadHighlightController.HighlightElement(boltElement, isConditionSatisfied: false);
    }

    public override void OnReloadCanceled()
    {
        // Each step hears of a cancel, current or not, so this touches the highlight only while it
        // is on this bolt.
        if (reloadHighlightController.CurrentElement == boltElement && boltElement.IsHighlightEnabled)
            reloadHighlightController.DisableHighlight();
    }

    public override bool IsStepCompleted() => gunBase.IsBulletChambered;
}
