namespace Verdane.Game.UI;

/// <summary>Fills a ring, and puts a mark and a label where the filling ends.</summary>
public sealed class CircleSliderValueSetter : Component
{
    private const float MaxAngle = 360;

    [Wired] internal UiRect parent;
    [Wired] internal Gauge valueSlider;
    [Wired] internal UiRect thresholdLine;
    [Wired] internal Label label;
    internal Vector2 lineOffset;
    internal Vector2 labelOffset;

    /// <summary>Takes effect a frame later, when the ring has its size.</summary>
    public async void Setup(float value)
    {
        await Wait.Frame;
        if (!this.Exists())
            return;

        var angle = value * MaxAngle;
        valueSlider.Value = value;
        thresholdLine.Offset = OnRing(lineOffset, angle);
        thresholdLine.Transform.LocalEuler = new Vector3(0, 0, -angle);
        label.Rect.Offset = OnRing(labelOffset, angle);
    }

    private Vector2 OnRing(Vector2 offset, float angle) =>
        (new Vector2(0, (parent.Width - thresholdLine.Height) / 2) + offset).Rotated(-angle);
}
