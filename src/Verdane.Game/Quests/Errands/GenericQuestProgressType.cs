namespace Verdane.Game.Quests;

public enum GenericQuestProgressType
{
    /// <summary>Counts whether or not the errand is the active quest.</summary>
    Inventory = 0,

    /// <summary>Counts only while the errand is the active quest.</summary>
    Action = 1,
}
