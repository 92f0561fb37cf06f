namespace Verdane.Engine.UI;

/// <summary>Where something sits in spare room. Start is the left or the top.</summary>
public enum Align
{
    Start,
    Center,
    End,

    /// <summary>Takes up the room: across a stack by stretching, along it by widening the gaps.</summary>
    Fill,
}
