using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Throws out cases that are only drawn.</summary>
public sealed class PLMGunParticleEmitter : PLMGunEmitterBase
{
    [Wired] internal ParticleEmitter particles;

    public override void Emit() => particles.Emit(1);

    public override void Launch(Body? body)
    {
    }
}
