namespace Verdane.Game.Quests;

/// <summary>A popup tutorial about one feature. The save remembers it by its id.</summary>
public abstract class BaseTutorialData : AutoIdAsset<BaseTutorialData>
{
    internal GuideData guideData = new();

    public GuideData Guide => guideData;

    public abstract TutorialWindowData? TutorialWindowData { get; }

    /// <summary>What the tutorials menu says about it.</summary>
    public sealed class GuideData
    {
        /// <summary>Text keys. Anything that is not a key is shown as it is.</summary>
        internal List<string> shortDescriptionList = [];

        public IReadOnlyList<string> ShortDescriptionList => shortDescriptionList;
    }
}
