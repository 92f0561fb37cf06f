namespace Verdane.Game.Foundation;

/// <summary>An effect that stays out of the pool until its user lets it go.</summary>
public sealed class ManuallyControlledParticlePoolController : StandardParticlePoolController
{
    /// <summary>The user clears it after taking a copy, and sets it when the effect may end.</summary>
    public bool ShouldBeDestroyed
    {
        get;
        set
        {
            field = value;

            // An endless effect would otherwise never finish.
            if (value)
                particleSystem.Stop();
        }
    }

    protected override bool MayReturn => ShouldBeDestroyed;
}
