namespace Verdane.Game.TopDown;

/// <summary>Colours the handles that lie on one another while the player arranges the buttons, as a thumb could press only one of them.</summary>
public sealed class OverlapWarning : Component
{
    internal List<Image> handles = [];
    internal Color warning;

    private Color usual;

    protected override void OnCreate() => usual = handles[0].Color;

    protected override void OnFrame()
    {
        foreach (var handle in handles)
            handle.Color = IsOnAnother(handle) ? warning : usual;
    }

    private bool IsOnAnother(Image handle)
    {
        var area = handle.Rect.ScreenArea;
        foreach (var other in handles)
        {
            if (other != handle && other.Rect.ScreenArea.Overlaps(area))
                return true;
        }

        return false;
    }
}
