/*
 * Finds a popup tutorial by its id with a linear search, which gives null for an unlisted id.
 */
namespace Verdane.Game.Quests;

/// <summary>The catalogue of popup tutorials.</summary>
public sealed class TutorialsListContainer : DataAsset
{
    internal List<BaseTutorialData> allTutorials = [];

    public BaseTutorialData? GetTutorial(int id) => allTutorials.Find(tutorial => tutorial.Id == id);

    public IReadOnlyList<BaseTutorialData> GetAllTutorials() => allTutorials;
}
