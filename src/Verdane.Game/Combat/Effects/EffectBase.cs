namespace Verdane.Game.Combat;

/// <summary>An effect that wakes its object, runs what is wired for the quality level, and may put itself away again.</summary>
public class EffectBase : Component, IEffect
{
    public readonly WiredEvent ToRun = new();
    public readonly WiredEvent OnLowerQuality = new();

    internal EffectTag type;
    internal int minQualityLvl;

    /// <summary>Negative for an effect that stays.</summary>
    internal float timeToDisable = -1;

    private DelayedCall? ending;

    public virtual EffectTag Type => type;

    private bool IsQualityEnough => UserGameSettings.Settings.qualityLevel >= minQualityLvl;

    public virtual void RunEffect(Transform? target)
    {
        Object.SetActive(true);
        (IsQualityEnough ? ToRun : OnLowerQuality).Raise();
        ending?.Cancel();
        if (timeToDisable >= 0)
            ending = CallAfter(timeToDisable, () => Object.SetActive(false));
    }

    /// <summary>Runs the effect, but has no stand-in for a low quality level.</summary>
    public virtual void Effect(Transform? target)
    {
        if (IsQualityEnough)
            RunEffect(target);
    }
}
