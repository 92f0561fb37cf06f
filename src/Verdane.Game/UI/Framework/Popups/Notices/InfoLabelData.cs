namespace Verdane.Game.UI;

/// <summary>A line of text that waits its turn and then shows for a while.</summary>
public sealed class InfoLabelData : PopupWindowData
{
    public InfoLabelData(string messageKey, bool autohide = true, bool isLocalized = false) : base(PopupType.InfoLabel)
    {
        Message = isLocalized ? messageKey : LocalizationController.Text(messageKey);
        ShowTime = autohide ? -1 : float.MaxValue;
    }

    public InfoLabelData(string messageKey, float showTime) : this(messageKey) => ShowTime = showTime;

    public string Message { get; }

    /// <summary>In seconds; negative for the label's own time.</summary>
    public float ShowTime { get; }
}
