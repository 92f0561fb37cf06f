namespace Verdane.Content.Scenes;

/// <summary>Only shows the way: the step is counted by what the player does there.</summary>
public sealed record Signpost(QuestSite Place) : Staging(Place);
