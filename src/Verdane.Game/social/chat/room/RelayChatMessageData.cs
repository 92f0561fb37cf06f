namespace Verdane.Game.Social;

/// <summary>One line of the room chat.</summary>
public sealed record RelayChatMessageData(string Sender, string Message, Color SenderColor, Color MessageColor)
{
    /// <summary>As rich text, in which nothing that a player wrote counts as a tag.</summary>
    public string ToLine() =>
        $"<color=#{SenderColor.HexRgba}>{ChatMessagesManager.Neutralise(Sender)}: </color>"
        + $"<color=#{MessageColor.HexRgba}>{ChatMessagesManager.Neutralise(Message)}</color>";
}
