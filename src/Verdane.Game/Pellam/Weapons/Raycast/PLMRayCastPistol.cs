namespace Verdane.Game.Pellam;

public class PLMRayCastPistol : PLMRayCastGun
{
    /// <summary>The last round leaves the slide open, whether it was fired or not.</summary>
    public override void EjectBullet()
    {
        base.EjectBullet();
        if (OutOfAmmo)
            CockingHandle?.PushBack();
    }
}
