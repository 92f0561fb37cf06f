namespace Verdane.Game.UI;

/// <summary>Names one of the game's input actions, for content that is built before the input exists.</summary>
public sealed record ActionReference(string Map, string Name)
{
    public BoundAction? Action => InputController.Current?.ControllsActions.asset[Map][Name];

    public static ActionReference Global(string name) => new("Global", name);
}
