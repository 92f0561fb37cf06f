namespace Verdane.Game.Application;

/// <summary>The actions that work in menus as well as in play.</summary>
public sealed class GlobalActions(ActionMap map)
{
    public BoundAction UseChat { get; } = map["UseChat"];

    public BoundAction Exit { get; } = map["Exit"];

    public BoundAction ScrollGui { get; } = map["ScrollGui"];

    public BoundAction ShowPathHelp { get; } = map["ShowPathHelp"];
}
