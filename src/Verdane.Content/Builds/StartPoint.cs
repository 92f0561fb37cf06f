namespace Verdane.Content.Builds;

/// <summary>Where the program takes the player first. Only a development build knows more than the menu.</summary>
public enum StartPoint
{
    Menu,

    /// <summary>Through start-up as usual, and then onto the test map.</summary>
    Test,

    /// <summary>Onto the test map at once, as somebody made up for the occasion.</summary>
    Map,
}
