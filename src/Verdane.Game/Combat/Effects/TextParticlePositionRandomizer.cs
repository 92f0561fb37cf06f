namespace Verdane.Game.Combat;

/// <summary>Shifts the point from which floating texts rise, so that they do not cover each other.</summary>
public sealed class TextParticlePositionRandomizer : Component
{
    internal MinMax<Vector3> offsetRange;

    /// <summary>The middle of the scatter, measured from the controller.</summary>
    public Vector3 DefaultPosition { get; init; }

    public Vector3 Offset { get; private set; }

    public void SetRandomizedPosition()
    {
        var (min, max) = offsetRange;
        Offset = DefaultPosition + new Vector3(Rng.Range(min.X, max.X), Rng.Range(min.Y, max.Y), Rng.Range(min.Z, max.Z));
    }

    public void ResetPosition() => Offset = DefaultPosition;
}
