/*
 * Opens the chamber through the wired opener, at once or on a later button press, and completes
 * when the opening is over. The end of the step or a cancel unhooks the button.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>A cylinder or a pair of barrels opens: by itself, or at the press of a button.</summary>
public sealed class WeaponChamberOpener : ReloadSequenceStep
{
    [Wired] internal IWeaponChamberOpener chamberOpenerComponent;
    [Wired] internal PLMMagazineOnButtonChanger magazineButtonChanger;
    internal HighlightElement? chamberHighlightElement;
    internal List<EnumToData<WeaponReloadMode, bool>> autoBarrelOpen = [];

    private bool wasOpenAtStart;
    private bool awaitsButton;

    public override void OnStepStarted()
    {
        awaitsButton = false;
        wasOpenAtStart = !chamberOpenerComponent.IsChamberClosed;
        if (wasOpenAtStart)
            return;
        if (IsAutomatic(autoBarrelOpen) || Handler.WasReloadButtonPressed)
        {
            Open();
            return;
        }

        // Set before the highlight call, which consults IsStepCompleted: while this is false and
        // nothing moves, the step would already count as completed.
        awaitsButton = true;
        HighlightCurrentElement(chamberHighlightElement);
        magazineButtonChanger.OnReloadButtonPressed += Open;
    }

    public override void OnStepFinished() => magazineButtonChanger.OnReloadButtonPressed -= Open;

    public override void OnReloadCanceled() => magazineButtonChanger.OnReloadButtonPressed -= Open;

    /// <summary>
    /// Before the press awaitsButton holds the step; after it, IsOpeningChamber does until the
    /// movement ends.
    /// </summary>
    public override bool IsStepCompleted() => wasOpenAtStart || !(chamberOpenerComponent.IsOpeningChamber || awaitsButton);

    private void Open()
    {
        awaitsButton = false;
        chamberOpenerComponent.OpenChamber();
        Handler.ReloadHighlightController.DisableHighlight();
    }
}
