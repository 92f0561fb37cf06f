/*
 * Picks a colour from the wired palette by testing for the local player first, then for a friend,
 * and otherwise taking MapOther. The PlayerId overload compares ids first, then finds the nickname
 * and reuses the name overload.
 */
namespace Verdane.Game.Foundation;

/// <summary>The colour of a player's marker: oneself, a friend or anybody else.</summary>
public sealed class ColorPaletteController : Component
{
    [Wired] internal ColorPalette colorPalette;

    public ColorPalette ColorPalette => colorPalette;

    /// <summary>
    /// Without a FriendsController nobody counts as a friend.
    /// </summary>
    public Color GetPlayerColor(string playerNickname) =>
        playerNickname == CloudDatabase.Instance.UserName ? colorPalette.MapLocal
        : FriendsController.Instance?.IsFriend(playerNickname) == true ? colorPalette.MapFriend
        : colorPalette.MapOther;

    public Color GetPlayerColor(PlayerId player) => player == RelayNetworkConnection.Runner?.LocalPlayer
        ? colorPalette.MapLocal
        : GetPlayerColor(PlayerCustomPropertiesController.GetProperties(player)?.Nickname ?? "");
}
