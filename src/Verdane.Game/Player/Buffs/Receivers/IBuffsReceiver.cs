namespace Verdane.Game.Player;

/// <summary>Something that timed buffs can be put on.</summary>
public interface IBuffsReceiver
{
    Health? Health { get; }

    /// <param name="aditionalData">For damage over time, the <see cref="DamageInfo"/> of the hit that starts it.</param>
    void ApplyBuff(BuffData buffEffect, object? aditionalData = null);

    void RemoveBuff(BuffData buffEffect);
}
