namespace Verdane.Game.UI;

/// <summary>Switches off, inside a room, what is of use only in the main menu.</summary>
public sealed class InGameRoomDisabler : Component
{
    internal List<Button> buttonsToBeDisabled = [];
    internal List<SceneObject> gameObjectsToBeDeactivated = [];

    protected override void OnCreate()
    {
        var isInLobby = !SceneNamesConverter.IsPlayScene(Object.Scene!.Name);
        buttonsToBeDisabled.ForEach(button => button.Interactable = isInLobby);
        gameObjectsToBeDeactivated.ForEach(part => part.SetActive(isInLobby));
    }
}
