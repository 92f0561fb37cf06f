namespace Verdane.Game.VrWeapons;

/// <summary>The old magazine falls out: by itself, or at the press of a button.</summary>
public sealed class MagazineEjector : ReloadSequenceStep
{
    [Wired] internal PLMMagazineSlotController magazineSlotController;
    [Wired] internal PLMMagazineOnButtonChanger magazineButtonChanger;
    internal List<EnumToData<WeaponReloadMode, bool>> automaticMagazineEject = [];

    /// <summary>Whether the next step waits until the magazine is out of the way.</summary>
    internal bool waitAfterEject;
    internal float ejectDelay = 0.25f;

    private float lastEjectTime;
    private bool wasSocketEmptyAtStart;

    public override void OnStepStarted()
    {
        wasSocketEmptyAtStart = magazineSlotController.MagazineController is null;
        if (wasSocketEmptyAtStart)
            return;
        if (IsAutomatic(automaticMagazineEject))
        {
            Eject();
            return;
        }

        magazineButtonChanger.OnReloadButtonPressed += Eject;
        HighlightCurrentElement(magazineSlotController.MagazineController!.HighlightElement);

        // The press that began the reload is the one that drops it.
        if (Handler.WasReloadButtonPressed)
            Eject();
    }

    public override void OnStepFinished() => magazineButtonChanger.OnReloadButtonPressed -= Eject;

    public override void OnReloadCanceled() => magazineButtonChanger.OnReloadButtonPressed -= Eject;

    public override bool IsStepCompleted() => wasSocketEmptyAtStart
        || (magazineSlotController.MagazineController is null && (!waitAfterEject || Time.Now - lastEjectTime > ejectDelay));

    private void Eject()
    {
        if (magazineSlotController.MagazineController is null)
            return;
        magazineSlotController.RemoveMagazine();
        Handler.ReloadHighlightController.DisableHighlight();
        lastEjectTime = Time.Now;
    }
}
