namespace Verdane.Game.Enemies;

/// <summary>Where the player makes a stand against the enemies of a quest step, and the areas around send nobody new meanwhile.</summary>
public sealed class StandGround : Component
{
    private const float Interval = 1;

    /// <summary>Lasts beyond the end of the stand, to loot and to leave.</summary>
    private const float PeaceSeconds = 20;

    /// <summary>The stand, and what leads up to it, so that whoever is there already can be dealt with first.</summary>
    internal List<StoryQuestStep> questSteps = [];
    internal List<RandomEnemySpawner> areas = [];

    protected override void OnStart() => CallEvery(Interval, KeepAreasQuiet);

    private void KeepAreasQuiet()
    {
        if (QuestsManager.Current is { } quests && questSteps.Exists(quests.IsQuestStepInProgress))
            areas.ForEach(area => area.wishes.LeaveInPeace(PeaceSeconds));
    }
}
