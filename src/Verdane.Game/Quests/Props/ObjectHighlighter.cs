/*
 * Writes a pulsing flash color to its renderers each frame while the highlight is enabled.
 */
namespace Verdane.Game.Quests;

/// <summary>Makes an object blink.</summary>
public sealed class ObjectHighlighter : Component
{
    internal List<Visual> renderers = [];
    internal Color highlightColor = Color.White;

    /// <summary>The seconds that half a blink takes.</summary>
    internal float blinkFrequency = 0.6f;

    /// <summary>
    /// Setting this to false merely stops the pulse at its present color; ResetElement also clears
    /// it.
    /// </summary>
    public bool IsHighlightEnabled { get; set; }

    public void EnableHighlight() => IsHighlightEnabled = true;

    public void ResetElement()
    {
        IsHighlightEnabled = false;
        renderers.RemoveAll(renderer => !renderer.Exists());
        SetFlash(default);
    }

    protected override void OnFrame()
    {
        // Dividing by blinkFrequency turns the bounce into a share of the alpha: at 0.6, a bounce
        // value of 0.3 gives half.
        if (IsHighlightEnabled)
            SetFlash(highlightColor with { A = highlightColor.A * Scalar.Bounce(Time.Now, blinkFrequency) / blinkFrequency });
    }

    private void SetFlash(Color color)
    {
        foreach (var renderer in renderers)
            renderer.Flash = color;
    }
}
