namespace Verdane.Game.Combat;

/// <summary>A visual effect that is run on a target.</summary>
public interface IEffect
{
    EffectTag Type { get; }

    void RunEffect(Transform? target);
}
