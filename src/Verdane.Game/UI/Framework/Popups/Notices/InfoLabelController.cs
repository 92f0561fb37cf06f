namespace Verdane.Game.UI;

/// <summary>Shows short texts one after another.</summary>
public sealed class InfoLabelController : PopupWindow<InfoLabelData>
{
    /// <summary>How far the text is from the bottom of the screen in play, where it stands clear of the subtitles.</summary>
    public const float MarginInPlay = 150;

    /// <summary>Over a window the text stands in the bottom line of the page, between the way back and the other buttons.</summary>
    private static readonly Vector2 PlaceOverWindows = new(-210, 8);

    internal float defaultShowTime = 3;
    [Wired] internal Label text;
    [Wired] internal UiRect plate;

    private readonly Queue<InfoLabelData> infoToDisplay = [];
    private Routine? display;

    public override PopupType PopupType => PopupType.InfoLabel;

    /// <summary>Ends the current text; the next in line follows at once.</summary>
    public override void HidePopupWindow()
    {
        if (!IsLive)
            return;

        StopRoutines();
        display = StartRoutine(DisplayAll());
    }

    protected override void Show(InfoLabelData data)
    {
        infoToDisplay.Enqueue(data);
        if (display is not { IsRunning: true })
            display = StartRoutine(DisplayAll());
    }

    protected override void OnBeforeRender()
    {
        var isInPlay = HUDManager.Current is not null && !HUDManager.IsCovered;
        plate.Offset = isInPlay ? new Vector2(0, MarginInPlay) : PlaceOverWindows;
    }

    private IEnumerator<Wait> DisplayAll()
    {
        while (infoToDisplay.TryDequeue(out var info))
        {
            text.Text = info.Message;
            yield return Wait.Seconds(info.ShowTime >= 0 ? info.ShowTime : defaultShowTime);
        }

        Object.SetActive(false);
    }
}
