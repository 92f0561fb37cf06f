namespace Verdane.Game.UI;

/// <summary>A message with a button for each possible answer. Without buttons it stays until it is hidden.</summary>
public sealed class MessageWindowData(string? titleKey, string? messageKey, params PopupResult[] buttonType)
    : PopupWindowData(PopupType.Message)
{
    public string? TitleKey => titleKey;

    public string? MessageKey => messageKey;

    /// <summary>What the numbered places of the message stand for.</summary>
    public object?[] MessageValues { get; init; } = [];

    /// <summary>Whether the title and the message are finished texts, and not keys.</summary>
    public bool IsLocalized { get; init; }

    public IReadOnlyList<PopupResult> ButtonType => buttonType;
}
