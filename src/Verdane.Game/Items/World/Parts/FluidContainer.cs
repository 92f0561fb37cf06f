namespace Verdane.Game.Items;

/// <summary>A can that pours into whatever can be filled within its reach, while its opening is tipped below its bottom.</summary>
public sealed class FluidContainer : Component
{
    [Wired] internal Transform containerHole;
    [Wired] internal Transform containerBottom;
    [Wired] internal ParticleEmitter pouringParticle;
    internal float fillingHeightThreshold;

    private IFillable? currentFillable;

    public Transform Hole => containerHole;

    private bool IsTipped => containerHole.Position.Y - containerBottom.Position.Y < -fillingHeightThreshold;

    protected override void OnTriggerEnter(Collider other) => currentFillable = other.Get<IFillable>() ?? currentFillable;

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Get<IFillable>() is not null)
            Forget();
    }

    protected override void OnDisable() => Forget();

    protected override void OnFrame()
    {
        if (currentFillable is { IsFull: false } && IsTipped)
            Pour(currentFillable);
        else if (pouringParticle.IsEmitting)
            StopPouring();
    }

    private void Pour(IFillable fillable)
    {
        fillable.Fill(true);
        if (!pouringParticle.IsEmitting)
            pouringParticle.Play();
    }

    private void StopPouring()
    {
        currentFillable.OrNull()?.Fill(false);
        pouringParticle.Stop();
    }

    private void Forget()
    {
        StopPouring();
        currentFillable = null;
    }
}
