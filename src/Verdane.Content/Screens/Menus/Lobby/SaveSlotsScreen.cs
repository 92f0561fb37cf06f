/*
 * Builds one model stage for each starting save slot and one display for each stage, then hands
 * displays and stages to the lobby together. A display stacks two layers, one for a slot in use
 * and one that offers a new survivor, and both start hidden. Its controller receives the objects
 * of both layers, so it depends on them being assigned here.
 */
namespace Verdane.Content.Screens;

/// <summary>The survivors of the save slots, each on a stage of their own.</summary>
internal static class SaveSlotsScreen
{
    public static LobbySaveSlotSelectionView Build(SceneObject stages, CharacterSelectionWindow creation, CharacterEditController editor)
    {
        var models = stages.Add(new MultipleMenuModelsController
        {
            possibleSavedModels =
                [.. Enumerable.Range(0, UserSave.StartingSlotCount).Select(slot => MenuStages.AddSlotStage(stages, slot))],
        });
        // ConvertAll keeps the order, so the display at index 2 shows the stage of slot 2.
        return LobbyScreens.SaveSlots(models.possibleSavedModels.ConvertAll(Slot), creation, editor, models);
    }

    private static CharacterSaveSlotDisplay Slot(MenuCharacterModelController stage)
    {
        var display = new CharacterSaveSlotDisplay();
        // The layout's return value is not needed, because With attaches the display to it and the
        // caller places the display.
        Ui.Layers(
            Ui.Layers(
                display.selectButton = Ui.Choice(Ui.Column(
                    Ui.StagePicture(() => stage.CameraForModels).Grow(),
                    display.indexText = Ui.Formatted(Ui.Heading().Centered(), "Slots_Number"),
                    display.levelText = Ui.Formatted(Ui.Text().Muted().Centered(), "Menu_LevelNumber")).Gap(2).Grow())
                    .Named("Select").Across(Align.Fill).Pad(16)
                    .Holding(display.deleteButton = Ui.IconButton(Icons.Trash, ButtonStyle.Quiet).Named("Delete").Docked(Dock.TopRight, 8)))
                .Hidden().As(out var used),
            display.createNewButton = Ui.Choice(Ui.EmptyNote(Icons.AddPerson, "Slots_Create")).Named("Create").Hidden())
            .Named("Slot").With(display);
        (display.selectContent, display.createContent) = (used.Object, display.createNewButton.Object);
        return display;
    }
}
