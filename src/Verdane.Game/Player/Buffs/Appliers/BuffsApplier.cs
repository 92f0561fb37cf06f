namespace Verdane.Game.Player;

/// <summary>The buffs that a hit leaves behind.</summary>
public sealed class BuffsApplier : DataAsset
{
    internal List<BuffData> buffs = [];

    public void ApplyBuffs(IBuffsReceiver reciever, DamageInfo damageInfo)
    {
        foreach (var buff in buffs)
            reciever.ApplyBuff(buff, damageInfo);
    }
}
