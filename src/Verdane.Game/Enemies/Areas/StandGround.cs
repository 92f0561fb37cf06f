namespace Verdane.Game.Enemies;

/// <summary>Where the player makes a stand against the enemies of a quest step, and the areas around send nobody new meanwhile.</summary>
public sealed class StandGround : Component
{
    /// <summary>Lasts beyond the end of the stand, to loot and to leave.</summary>
    private const float PeaceSeconds = 20;

    /// <summary>The stand, and what leads up to it, so that whoever is there already can be dealt with first.</summary>
    internal List<StoryQuestStep> questSteps = [];
    internal List<RandomEnemySpawner> areas = [];

    /// <summary>In every frame, as the areas fill as soon as the map is ready for somebody who comes back to the stand.</summary>
    protected override void OnFrame()
    {
        if (QuestsManager.Current is not { } quests)
            return;

        foreach (var step in questSteps)
        {
            if (quests.IsQuestStepInProgress(step))
                areas.ForEach(static area => area.wishes.LeaveToStand(PeaceSeconds));
        }
    }
}
