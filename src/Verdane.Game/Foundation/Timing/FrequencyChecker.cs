namespace Verdane.Game.Foundation;

/// <summary>Lets work run on every n-th frame, at a random phase so that many users do not all pick the same frame.</summary>
public sealed class FrequencyChecker(int checkFrequency, int randomFrameOffsetMin = 0, int randomFrameOffsetMax = 10)
{
    private readonly int frameToCheckTransition = Rng.Range(randomFrameOffsetMin, randomFrameOffsetMax);

    public bool CanProcess => (Time.Frame + frameToCheckTransition) % checkFrequency == 0;
}
