namespace Verdane.Game.Quests;

/// <summary>One subtitle, with its place in the clip in seconds.</summary>
public sealed record PhraseTiming(float StartPosition, float EndPosition, string TextKey);
