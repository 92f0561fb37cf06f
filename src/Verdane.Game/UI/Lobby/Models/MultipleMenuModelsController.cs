/*
 * Updates and hides the stages as a group; a stage's place in the list is the save slot it shows.
 */
namespace Verdane.Game.UI;

/// <summary>A character stage for each save slot.</summary>
public sealed class MultipleMenuModelsController : SceneSingleton<MultipleMenuModelsController>
{
    internal List<MenuCharacterModelController> possibleSavedModels = [];

    public event Action? OnModelsUpdated;

    public void UpdateModels()
    {
        foreach (var (slot, stage) in possibleSavedModels.Index())
            stage.UpdateCharacter(slot);
        // Raised after the loop, so listeners run once the stages have been told to update.
        OnModelsUpdated?.Invoke();
    }

    public void SetModelsVisibility(bool isVisible) => possibleSavedModels.ForEach(stage => stage.EnableCharacterModel(isVisible));

    protected override void OnDisable() => SetModelsVisibility(false);
}
