namespace Verdane.Game.VrPlayer;

/// <summary>How strongly a beating heart shows: gone for a moment at the start of each beat.</summary>
internal struct HeartBeat
{
    private const float heartTransitionDuration = 0.1f;
    private const float heartFadeInTimeValue = 0.2f;

    private float currentTime;

    public float Advance(float seconds, float period)
    {
        currentTime = currentTime + seconds >= period ? 0 : currentTime + seconds;
        var sinceTurn = currentTime < heartFadeInTimeValue ? currentTime : currentTime - heartFadeInTimeValue;
        var share = Scalar.Clamp01(sinceTurn / heartTransitionDuration);
        return currentTime < heartFadeInTimeValue ? 1 - share : share;
    }
}
