namespace Verdane.Game.Quests;

/// <summary>Advances its step from an event that the scene wires to it.</summary>
public sealed class InteractableQuestController : QuestStepController;
