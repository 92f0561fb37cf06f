namespace Verdane.Game.Hud;

/// <summary>Describes its object with a description chosen in content.</summary>
public sealed class ItemInfo : Component, IItemInfoDisplayable
{
    [Wired] internal IInGameItemDisplayable itemDisplayable;

    public IInGameItemDisplayable GetInfo() => itemDisplayable;
}
