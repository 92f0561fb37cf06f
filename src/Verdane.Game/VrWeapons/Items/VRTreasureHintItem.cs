using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A hint that is stored in the save as soon as a hand takes it up.</summary>
public sealed class VRTreasureHintItem : TreasureHintItem
{
    [Wired] internal PLMGrabbable plmGrabbable;

    protected override void OnCollected() => plmGrabbable.ForceRelease();

    protected override void OnEnable()
    {
        base.OnEnable();
        if (!IsOwned)
            plmGrabbable.HandGrabbed.Add(OnHandGrabbed);
    }

    protected override void OnDisable()
    {
        plmGrabbable.HandGrabbed.Remove(OnHandGrabbed);
        base.OnDisable();
    }

    private void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable hint) => AddHintToSave();
}
