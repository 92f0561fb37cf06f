namespace Verdane.Game.UI;

/// <summary>Counts one, two and three dots after a text.</summary>
public class LoadingDotsInLabel : Component
{
    private const int MostDots = 3;

    /// <summary>The label on this object if left empty.</summary>
    internal Label? textHolder;

    internal float oneDotTime = 0.5f;

    private float timeLastDotChange;
    private string baseText = "";
    private string? shownText;
    private int dotsNumber;

    protected override void OnEnable() => (dotsNumber, timeLastDotChange) = (0, 0);

    protected override void OnFrame()
    {
        timeLastDotChange += Time.Delta;
        if (timeLastDotChange <= oneDotTime)
            return;

        timeLastDotChange -= oneDotTime;
        dotsNumber = dotsNumber % MostDots + 1;

        // Another text, or another language, may have been put in the label meanwhile.
        textHolder ??= Require<Label>();
        if (textHolder.Text != shownText)
            baseText = textHolder.Text;
        textHolder.Text = shownText = $"{baseText} {new string('.', dotsNumber)}";
    }
}
