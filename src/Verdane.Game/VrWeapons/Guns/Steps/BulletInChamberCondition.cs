using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The player draws the slide or bolt back, so that a round goes into the chamber.</summary>
public sealed class BulletInChamberCondition : ReloadSequenceStep
{
    [Wired] internal PLMGunBase gun;
    internal HighlightElement? gateElement;

    public override void OnStepStarted() => HighlightCurrentElement(gateElement);

    public override bool IsStepCompleted() => gun.IsBulletChambered;
}
