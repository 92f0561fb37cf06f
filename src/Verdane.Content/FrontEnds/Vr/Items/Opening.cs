namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What a hand does with a part of an item to prepare it.</summary>
internal enum Opening
{
    Turned,
    Pulled,
    Lifted,

    /// <summary>Torn up from one side.</summary>
    Peeled,

    /// <summary>By a button, with the hand that holds the item.</summary>
    Popped,
}
