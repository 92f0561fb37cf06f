namespace Verdane.Game.World;

/// <summary>The time of day at which a quest is told from one of its steps on, and where.</summary>
public readonly record struct StoryHour(int FirstStep, float From, float Until, Vector3 Scene);
