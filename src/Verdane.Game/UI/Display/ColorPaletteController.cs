/*
 * Picks a marker colour by testing for the local player first and for friendship second, with one
 * entry point by nickname and one by player object.
 */
namespace Verdane.Game.UI;

/// <summary>The colour of a player's marker: oneself, a friend or anybody else.</summary>
public sealed class ColorPaletteController : Component
{
    [Wired] internal ColorPalette colorPalette;

    public ColorPalette ColorPalette => colorPalette;

    public Color GetPlayerColor(string playerNickname) =>
        playerNickname == CloudDatabase.Instance.UserName ? colorPalette.MapLocal : ColorOfOther(playerNickname);

    public Color GetPlayerColor(PlayerController player) =>
        player == PlayerIdentity.LocalPlayerInstance ? colorPalette.MapLocal : ColorOfOther(player.PlayerName);

    /// <summary>
    /// Without a friends controller the comparison is false, so the player counts as a stranger.
    /// </summary>
    private Color ColorOfOther(string nickname) =>
        FriendsController.Current?.IsFriend(nickname) == true ? colorPalette.MapFriend : colorPalette.MapOther;
}
