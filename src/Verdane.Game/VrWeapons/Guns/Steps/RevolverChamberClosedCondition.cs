/*
 * Reports a condition as met while the wired revolver's chamber is closed.
 */
namespace Verdane.Game.VrWeapons;

public sealed class RevolverChamberClosedCondition : Component, IConditional
{
    [Wired] internal PLMRevolverChamberController revolverChamberController;

    public bool CheckCondition() => revolverChamberController.IsChamberClosed;
}
