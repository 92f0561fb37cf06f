using System.Text.RegularExpressions;

namespace Verdane.Game.Social;

/// <summary>
/// Turns a channel's lines into rich text. Of all that a player can write, only one colour around a whole message is a tag.
/// </summary>
public static partial class ChatMessagesManager
{
    [GeneratedRegex(@"\A<color=#([0-9A-F]{6})>(.*)</color>\z", RegexOptions.Singleline)]
    private static partial Regex ColourWrapper { get; }

    public static string SetNicknameColor(Color? color = null) => (color ?? Color.White).HexRgb;

    /// <summary>The wrapper in which the mini chat's messages travel.</summary>
    public static string Coloured(string text, Color color) => $"<color=#{color.HexRgb}>{text}</color>";

    public static string GetMessageToDisplayFromIndex(ChatChannel channel, int index, Color? nicknameColor = null) =>
        ToLine(channel.Lines[index].Sender, channel.Lines[index].Text, nicknameColor);

    public static string ToStringMessages(ChatChannel channel, Color? nicknameColor = null) =>
        string.Join('\n', channel.Lines.Select(line => ToLine(line.Sender, line.Text, nicknameColor)));

    public static string ToLine(string sender, string message, Color? nicknameColor) =>
        $"<color=#{SetNicknameColor(nicknameColor)}>{Neutralise(sender)}:</color> {ToSafeMessage(message)}";

    public static string ToSafeMessage(string message) => ColourWrapper.Match(message) is { Success: true } wrapped
        ? $"<color=#{wrapped.Groups[1].Value}>{Neutralise(wrapped.Groups[2].Value)}</color>"
        : Neutralise(message);

    /// <summary>No tags, and no line breaks either: a second line could pass for someone else's.</summary>
    public static string Neutralise(string text) => Markup.Escape(text.ReplaceLineEndings(" "));
}
