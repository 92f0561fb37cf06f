namespace Verdane.Game.Application;

/// <summary>Hands the quest data to what needs it before any map is loaded.</summary>
public sealed class MainMenuReferencesContainer : SceneSingleton<MainMenuReferencesContainer>
{
    public required QuestListContainer QuestsList { get; set; }

    public required QuestLocationList GenericQuestList { get; set; }
}
