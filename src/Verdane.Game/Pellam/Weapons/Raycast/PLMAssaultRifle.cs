namespace Verdane.Game.Pellam;

/// <summary>A rifle whose bolt a shot throws back, while its charging handle stays where it is.</summary>
public class PLMAssaultRifle : PLMRayCastGun
{
    protected override void OnCreate()
    {
        base.OnCreate();
        (Bolt as PLMBolt)?.BoltForward.Add(OnBoltForward);
    }

    protected override void AfterFired()
    {
        base.AfterFired();
        if (OutOfAmmo || Bolt is not PLMBolt bolt)
            return;
        bolt.Move(1);
        bolt.Close();
    }

    /// <summary>A bolt that runs home takes a round along, unless one is there already.</summary>
    protected virtual void OnBoltForward()
    {
        if (IsBulletChambered)
            return;
        GunSounds?.PlaySlideForward();
        ChamberRound();
    }
}
