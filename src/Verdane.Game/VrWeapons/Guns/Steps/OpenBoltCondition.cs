using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>The player opens the bolt of a gun that is loaded from above.</summary>
public sealed class OpenBoltCondition : ReloadSequenceStep
{
    [Wired] internal PLMGunBase gun;
    internal HighlightElement? gateElement;

    public override void OnStepStarted() => HighlightCurrentElement(gateElement);

    public override bool IsStepCompleted() => !gun.IsBulletChambered && gun.CockingHandle is { IsEjectReached: true };
}
