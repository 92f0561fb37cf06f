/*
 * Opens the room list on a click if the internet was last seen reachable, and otherwise raises
 * NoInternetResponse. The tint follows the same state but does not disable the button, so an
 * offline click still gets its response.
 */
namespace Verdane.Game.Network;

/// <summary>Leads from the page it sits on to the room list, while the game is online.</summary>
public sealed class EnterMultiplayerButton : Component
{
    [Wired] internal SceneObject roomListView;
    [Wired] internal Button multiplayerButton;
    [Wired] internal UiVisual tintedVisual;
    [Wired] internal InternetReachableCallbacks internetCallbacks;
    internal Color connectedButtonColor = Color.White;
    internal Color disconnectedButtonColor = Color.Gray;

    public event Action? NoInternetResponse;

    protected override void OnCreate() => multiplayerButton.Clicked.Wire(OnClick);

    protected override void OnEnable()
    {
        internetCallbacks.connectionChanged += ShowReachability;
        // Changes are not heard while this is disabled, so the tint has to catch up here.
        ShowReachability(internetCallbacks.WasReachable);
    }

    protected override void OnDisable() => internetCallbacks.connectionChanged -= ShowReachability;

    private void ShowReachability(bool isReachable) => tintedVisual.Color = isReachable ? connectedButtonColor : disconnectedButtonColor;

    private void OnClick()
    {
        if (internetCallbacks.WasReachable)
            Object.SwitchTo(roomListView);
        else
            NoInternetResponse?.Invoke();
    }
}
