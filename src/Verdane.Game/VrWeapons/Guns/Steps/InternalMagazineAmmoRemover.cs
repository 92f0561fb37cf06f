/*
 * Sets the internal magazine's count to zero at the start of the step, then waits until the slot
 * controller has no magazine either.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Makes room in a gun for a whole clip.</summary>
public sealed class InternalMagazineAmmoRemover : ReloadSequenceStep
{
    [Wired] internal PLMAmmo internalMagazine;
    [Wired] internal PLMMagazineSlotController magazineSlotController;
    internal bool removeOnlyOnButtonPress;

    /// <summary>
    /// If only button reloads may empty the gun, a reload begun otherwise keeps its rounds and
    /// passes at once.
    /// </summary>
    private bool HasNothingToDo => removeOnlyOnButtonPress && !Handler.WasReloadButtonPressed;

    public override void OnStepStarted()
    {
        if (HasNothingToDo)
            return;
        internalMagazine.CurrentCount = 0;
        magazineSlotController.UpdateAmmoValue();
    }

    public override bool IsStepCompleted() =>
        HasNothingToDo || (internalMagazine.CurrentCount == 0 && magazineSlotController.MagazineController is null);
}
