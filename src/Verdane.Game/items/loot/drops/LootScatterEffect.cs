namespace Verdane.Game.Items;

/// <summary>Tosses dropped loot clear of the body, so that several pieces do not land in one heap.</summary>
public sealed class LootScatterEffect : Component, IEffect
{
    internal float outwardSpeed = 1.6f;
    internal float upwardSpeed = 3;

    public EffectTag Type => EffectTag.DropObject;

    public void RunEffect(Transform? target)
    {
        var outwards = Quaternion.FromYaw(Rng.Range(0f, 360f)) * Vector3.Forward;
        target?.Object.Require<ItemPhysicsController>()
            .SetThrowForce(outwards * outwardSpeed + Vector3.Up * upwardSpeed, Rng.InSphere() * 4);
    }
}
