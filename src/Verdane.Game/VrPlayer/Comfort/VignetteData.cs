namespace Verdane.Game.VrPlayer;

/// <summary>A look over the whole view that comes and goes.</summary>
internal sealed class VignetteData(UiGroup vignette)
{
    private float shownUntil;

    public bool IsShown => vignette.Alpha > 0;

    public void ShowFor(float seconds) => shownUntil = Time.Now + seconds;

    public void Stay(bool isShown) => shownUntil = isShown ? float.PositiveInfinity : 0;

    public void Clear() => (vignette.Alpha, shownUntil) = (0, 0);

    /// <summary>Goes on from however strong it is, so that one that turns round half-way does not flicker.</summary>
    public void Fade(float fadeInSeconds, float fadeOutSeconds) => vignette.Alpha = Time.Now < shownUntil
        ? Scalar.Approach(vignette.Alpha, 1, Time.Delta / fadeInSeconds)
        : Scalar.Approach(vignette.Alpha, 0, Time.Delta / fadeOutSeconds);
}
