using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Has a thing come off what it hangs from as soon as it is taken.</summary>
public sealed class OnGrabDeconnector : Component
{
    [Wired] internal PLMGrabbable grabbable;
    [Wired] internal Joint joint;

    /// <summary>Hangs it up again where it is, unless somebody has it.</summary>
    public void Reconnect() => joint.Enabled = !grabbable.IsBeingHeld;

    protected override void OnEnable() => grabbable.Grabbed.Add(Deconnect);

    protected override void OnDisable() => grabbable.Grabbed.Remove(Deconnect);

    private void Deconnect(PLMGrabberBase grabber, PLMGrabbable thing) => joint.Enabled = false;
}
