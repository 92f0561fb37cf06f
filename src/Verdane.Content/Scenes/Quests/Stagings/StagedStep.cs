namespace Verdane.Content.Scenes;

internal sealed record StagedStep(SceneDraft Scene, StoryQuest Quest, int Level, StoryQuestStep Step);
