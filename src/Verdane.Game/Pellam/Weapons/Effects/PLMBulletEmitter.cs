namespace Verdane.Game.Pellam;

/// <summary>Throws out a round that can be picked up again.</summary>
public class PLMBulletEmitter : PLMGunEmitterBase
{
    public override void Emit() => Launch(Prefab.Instantiate(Transform.Position, Transform.Rotation).Get<Body>());
}
