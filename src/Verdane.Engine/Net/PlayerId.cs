namespace Verdane.Engine.Net;

/// <summary>A player in a room. The default value is nobody.</summary>
public readonly record struct PlayerId(int Number)
{
    public static PlayerId None => default;

    public bool IsNone => Number == 0;

    public override string ToString() => IsNone ? "Nobody" : $"Player {Number}";
}
