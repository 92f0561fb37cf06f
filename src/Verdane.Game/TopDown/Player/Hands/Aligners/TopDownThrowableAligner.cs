namespace Verdane.Game.TopDown;

/// <summary>Holds a throwable, which keeps its place in the palm while it is aimed.</summary>
public sealed class TopDownThrowableAligner : InHandAligner
{
    public override bool IsActive => WeaponType == WeaponTypes.Throwable;

    protected override bool IsAimingOrUsing => false;
}
