/*
 * Makes a set of visuals pulse by setting the alpha of their flash each frame while the highlight
 * is on. Stopping goes through ResetElement, because clearing the flag alone would leave the last
 * flash colour standing.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A part of a weapon that can blink.</summary>
public sealed class HighlightElement : Component
{
    /// <summary>What can be taken hold of once it blinks.</summary>
    internal PLMGrabbable? grabbableToEnable;
    internal List<Visual> renderers = [];

    public float BlinkFrequency { get; set; } = 0.5f;

    public Color HighlightColor { get; set; } = Color.White;

    public bool IsHighlightEnabled
    {
        get;
        set
        {
            field = value;
            // One way only: ending the highlight does not take the grab away again.
            if (value)
                grabbableToEnable?.CanBeGrabbed = true;
        }
    }

    public void ResetElement()
    {
        IsHighlightEnabled = false;
        renderers.RemoveAll(static renderer => !renderer.Exists());
        renderers.ForEach(static renderer => renderer.Flash = Color.Clear);
    }

    protected override void OnFrame()
    {
        if (!IsHighlightEnabled)
            return;

        // A triangle wave. At a BlinkFrequency of 0.5 the phase runs from 0 to 1 second, with
        // intensity 0 at the start, 1 at 0.5 and 0.5 at 0.75.
        var phase = Time.Now % (2 * BlinkFrequency);
        var intensity = Scalar.Clamp01((BlinkFrequency - MathF.Abs(phase - BlinkFrequency)) / BlinkFrequency);
        foreach (var renderer in renderers)
            renderer.Flash = HighlightColor.WithAlpha(HighlightColor.A * intensity);
    }
}
