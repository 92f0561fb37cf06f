namespace Verdane.Game.UI;

/// <summary>Keeps content that is shorter than its scroll view in the middle of it.</summary>
public sealed class ScrollRectContentCentering : Component
{
    [Wired] internal ScrollView scrollRect;

    private Layout ContentLayout => field ??= scrollRect.Content.Require<Layout>();

    protected override void OnLateFrame()
    {
        var padding = ContentLayout.Padding;
        var free = scrollRect.Rect.Height - (ContentLayout.MeasureHeight(scrollRect.Content.Width) - padding.Top);
        ContentLayout.Padding = padding with { Top = Math.Max(0, (int)free / 2) };
    }
}
