namespace Verdane.Game.Pellam;

/// <summary>Decides when an analogue grip or trigger counts as pressed.</summary>
internal struct PressRule
{
    private bool fellBelowPress;
    private bool roseAboveRelease;

    /// <param name="value">How far it is squeezed.</param>
    /// <param name="active">Whether it counted as pressed until now.</param>
    /// <param name="press">Where a press begins.</param>
    /// <param name="release">
    /// Above the press point: a held button lasts down to it. At or below: a hand that squeezed past it and eases off lets go.
    /// </param>
    /// <param name="requireReset">Whether a new press must first fall below the press point.</param>
    public bool Evaluate(float value, bool active, float press, float? release, bool requireReset)
    {
        if (release is not { } releasePoint)
            return value >= press;

        if (press > releasePoint)
            return value >= (active ? releasePoint : press);

        fellBelowPress |= value < press;
        return active ? StaysPressed(value, press, releasePoint) : BecomesPressed(value, press, releasePoint, requireReset);
    }

    private bool StaysPressed(float value, float press, float release)
    {
        roseAboveRelease |= value > release;
        if (value >= release || !roseAboveRelease)
            return value >= press;

        roseAboveRelease = false;
        return false;
    }

    private bool BecomesPressed(float value, float press, float release, bool requireReset)
    {
        if (value > release && !roseAboveRelease && !requireReset)
            return true;

        if (value <= press || !fellBelowPress)
            return false;

        fellBelowPress = false;
        return true;
    }
}
