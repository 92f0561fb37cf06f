using System.Globalization;

namespace Verdane.Protocol;

/// <summary>The value of a room property: an integer or a text.</summary>
public readonly record struct RoomValue(int Number, string? Text)
{
    public bool IsText => Text is not null;

    public static implicit operator RoomValue(int number) => new(number, null);

    public static implicit operator RoomValue(string text) => new(0, text);

    public override string ToString() => Text ?? Number.ToString(CultureInfo.InvariantCulture);
}
