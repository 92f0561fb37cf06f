namespace Verdane.Game.Player;

/// <summary>The numbers of a timed buff.</summary>
public class BuffData : DataAsset
{
    internal BuffType type;
    internal float affectTime = -1;
    internal float affectValue;

    /// <summary>Applying it again while it runs moves its end.</summary>
    internal bool isCumulative = true;

    internal float updateInterval = 0.5f;

    public virtual BuffType Type => type;

    public virtual float AffectValue => affectValue;

    public float AffectTime => affectTime;
}
