namespace Verdane.Game.Hud;

/// <summary>What an info panel in the world says about a thing.</summary>
public interface IInGameItemDisplayable
{
    InteractionType InteractionType { get; }

    string GetName();

    Sprite? GetIcon();

    /// <summary>The panel's height above the thing, or null for the usual one.</summary>
    float? GetOffset();
}
