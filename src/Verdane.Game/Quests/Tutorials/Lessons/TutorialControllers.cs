namespace Verdane.Game.Quests;

/// <summary>Marks the object that groups the lessons.</summary>
public sealed class TutorialControllers : Component;
