namespace Verdane.Game.Pellam;

/// <summary>The loading gate of a tube magazine. It swallows shells one by one until the tube is full.</summary>
public class PLMShotgunAmmoSocket : PLMSocket
{
    [Wired] public PLMAmmo ShotgunMagazine { get; set; }

    public override bool CanGrab(PLMGrabbable grabbable) => ShotgunMagazine.CanAddBullet() && base.CanGrab(grabbable);

    public override bool CanHover(PLMGrabbable grabbable) => ShotgunMagazine.CanAddBullet() && base.CanHover(grabbable);

    protected override void OnGrabbed(PLMGrabArgs args)
    {
        base.OnGrabbed(args);
        var isLoaded = ShotgunMagazine.TryAddBullet();
        this.ExecuteNextUpdate(() =>
        {
            // The socket lets go of a shell that is gone, without the sound of one that is taken out.
            if (isLoaded)
                args.Grabbable.Object.Destroy();
            else
                ForceRelease();
        });
    }
}
