namespace Verdane.Game.Pellam;

/// <summary>Throws out rounds that were not fired. They are few, so each is made anew.</summary>
public class PLMBulletEmitter : PLMGunEmitterBase
{
    /// <summary>How long empty cases lie on the ground, where they would pile up if they never went.</summary>
    private const float SecondsOnGround = 10;

    public override void Emit()
    {
        var round = Prefab.Instantiate(Transform.Position, Transform.Rotation);
        round.GetOrAdd<PLMDestroyTimer>().StartTimer(SecondsOnGround);
        Launch(round.Get<Body>());
    }
}
