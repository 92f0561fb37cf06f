namespace Verdane.Game.Hud;

/// <summary>One row of the quest log.</summary>
/// <param name="quest">Null for the row that heads the finished side activities.</param>
public class QuestCell(Quest? quest)
{
    public Quest? Quest { get; } = quest;

    /// <summary>The list's cell that shows the row now.</summary>
    public SimpleButtonSelectableCell? ButtonCell { get; set; }
}
