/*
 * Connects the base's row of buttons to createRoomView: a click asks the view to toggle the
 * entry's mode, and the view's OnGameModeChanged drives the marks through the base's
 * UpdateSelectedButton.
 */
namespace Verdane.Game.UI;

/// <summary>The choice of game mode for a new room.</summary>
public sealed class GameModeSelectableHandler : SelectableController<GameModeType>
{
    [Wired] internal LobbyCreateRoomView createRoomView;

    protected override event Action<GameModeType>? OnSelectionChanged
    {
        add => createRoomView.OnGameModeChanged += value;
        remove => createRoomView.OnGameModeChanged -= value;
    }

    protected override void Select(IdToData<GameModeType, SelectableButton> typeToSelectable) =>
        createRoomView.ToggleSelectedGameMode(typeToSelectable.identificator);
}
