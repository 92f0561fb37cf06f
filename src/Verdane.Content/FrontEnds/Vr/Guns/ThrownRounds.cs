using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What guns throw out: spent cases, and the rounds that are lost by drawing the slide once too often. They ring on the ground.</summary>
internal static class ThrownRounds
{
    private const float LeastThickness = 0.03f;

    private static readonly Dictionary<Model, Template> Litter = [];

    public static void Add(PLMGunBase gun, SceneObject port)
    {
        // What is thrown leaves an emitter to its right.
        var side = port.Child("Side").Turned(-90);
        var (live, spent) = Cartridges.Of(gun.itemBehavior!.AdditionalType);
        gun.BulletEmitter = Throw(new PLMBulletEmitter { Prefab = LitterOf(live) });

        // There would be too many of them to fall one by one.
        gun.CasingEmitter = gun is PLMAutomaticGun
            ? side.Add(new PLMGunParticleEmitter { Prefab = LitterOf(spent), particles = ShotEffects.Casing(port) })
            : Throw(new PLMPooledEmitter { Prefab = LitterOf(spent), MaxObjects = 20 });

        PLMGunEmitterBase Throw(PLMGunEmitterBase emitter)
        {
            (emitter.MinVelocity, emitter.MaxVelocity) = (1.8f, 2.6f);
            (emitter.MinAngularVelocity, emitter.MaxAngularVelocity) = (new(-8, 10, -4), new(8, 25, 4));
            return side.Add(emitter);
        }
    }

    /// <summary>One that lies there after it has fallen.</summary>
    public static Template LitterOf(Model round) => Litter.GetOrMake(round, () => new(round.Name, root =>
    {
        // Like arrows, it passes through hands and what they hold.
        root.OnLayer(LayerType.Arrow).Add(round);

        // Anything as thin as it really is would slip through the ground.
        root.Add(new BoxCollider { Size = Vector3.Max(round.Bounds.Size, new Vector3(LeastThickness)), Center = round.Bounds.Center });
        root.Add(new Body { Mass = 0.05f, AngularDrag = 0.8f, IsContinuous = true, PassesThrough = CollisionLayers.Creatures });
        root.Add(new BulletDropSoundPlayer
        {
            dropSounds = round == Cartridges.Shell || round == Cartridges.ShellCase ? FirearmSounds.ShellCasing : FirearmSounds.Casing,
            minVelocityToPlay = 2.5f,
        });
    }));
}
