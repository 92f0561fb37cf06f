using Verdane.Protocol;

namespace Verdane.Game.Application;

/// <summary>Fades the main menu's song out on the way into a game, and in again if that fails.</summary>
public sealed class MenuMusic : Component
{
    [Wired] internal MusicFader song;

    protected override void OnEnable()
    {
        LobbyManager.Instance.OnStartSession += FadeOut;
        LobbyManager.Instance.OnJoinFailed += FadeIn;
    }

    protected override void OnDisable()
    {
        LobbyManager.Current?.OnStartSession -= FadeOut;
        LobbyManager.Current?.OnJoinFailed -= FadeIn;
    }

    private void FadeOut() => song.StartFadeOut();

    private void FadeIn(CloseReason? reason) => song.StartFadeIn();
}
