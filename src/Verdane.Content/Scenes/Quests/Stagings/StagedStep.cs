namespace Verdane.Content.Scenes;

/// <summary>The step that a staging is built for, and the scene it goes into.</summary>
internal sealed record StagedStep(SceneDraft Scene, StoryQuest Quest, int Level, StoryQuestStep Step);
