/*
 * Sums positive changes in currentGain and shows them at full size. Each gain restarts the clock,
 * from which OnFrame works out the size and then the transparency, until Clear ends the run. A
 * currentGain of zero means that nothing is shown.
 */
namespace Verdane.Game.Hud;

/// <summary>A "+12" that sums the gains made while it is up, then shrinks and fades.</summary>
public sealed class NumberChangeAnimation : Component
{
    [Wired] internal Label numberText;
    [Wired] internal UiGroup numberCanvasGroup;
    internal float onGainMinFontSize = 25;
    internal float onGainMaxFontSize = 35;
    internal float fadeTime = 1.5f;
    internal float changeSizeTime = 1;

    private int currentGain;
    private float gainStartTime;

    public void AddChangeToValue(int value)
    {
        // Losses and zero differences neither show nor reduce the sum.
        if (value < 1)
            return;
        currentGain += value;
        gainStartTime = Time.Now;
        numberText.Size = onGainMaxFontSize;
        numberText.Text = $"+{currentGain}";
        numberCanvasGroup.Alpha = 1;
    }

    /// <summary>Takes it down at once, so that the next gain is counted by itself.</summary>
    public void Clear()
    {
        numberCanvasGroup.Alpha = 0;
        currentGain = 0;
    }

    protected override void OnCreate() => Clear();

    protected override void OnFrame()
    {
        if (currentGain == 0)
            return;
        var elapsed = Time.Now - gainStartTime;
        if (elapsed >= changeSizeTime + fadeTime)
        {
            Clear();
            return;
        }

        // With no time for shrinking, the text keeps its largest size while it fades, and a
        // division by zero is avoided.
        var shrunk = changeSizeTime > 0 ? Scalar.Clamp01(elapsed / changeSizeTime) : 0;
        // Negative while the text still shrinks, and clamped to 0, so fading begins only
        // afterwards. Squaring makes it start slowly: halfway through, alpha is still 0.75.
        var faded = Scalar.Clamp01((elapsed - changeSizeTime) / fadeTime);
        numberText.Size = Scalar.Mix(onGainMaxFontSize, onGainMinFontSize, shrunk);
        numberCanvasGroup.Alpha = 1 - faded * faded;
    }
}
