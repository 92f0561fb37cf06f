namespace Verdane.Game.Player;

/// <summary>Buffs that need no hit, such as the sickness after a respawn.</summary>
public sealed class MultipleBuffAplicator : Component
{
    internal List<BuffData> buffs = [];

    public float AffectTime => buffs[0].affectTime;

    public void ApplyBuffs(IBuffsReceiver target)
    {
        foreach (var buff in buffs)
            target.ApplyBuff(buff);
    }
}
