namespace Verdane.Game.Quests;

internal static class ItemOwnership
{
    /// <summary>Whether quests count what is done with an item: it has to be nobody's, or this peer's player's.</summary>
    public static bool CountsForLocalPlayer(this ItemBehavior? item) => item?.OwnersPlayerController is not { HasAuthority: false };
}
