namespace Verdane.Game.Quests;

internal static class ItemOwnership
{
    /// <summary>Quests count an item that is nobody's, or this peer's player's.</summary>
    public static bool CountsForLocalPlayer(this ItemBehavior? item) => item?.OwnersPlayerController is not { HasAuthority: false };
}
