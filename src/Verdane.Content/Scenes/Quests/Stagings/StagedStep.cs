namespace Verdane.Content.Scenes;

internal sealed record StagedStep(SceneDraft Scene, StoryQuest Quest, StoryQuestStep Step);
