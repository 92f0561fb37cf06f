/*
 * Builds the tool group that shifts all enemies' level by five either way through a DevSceneTools
 * on the panel's root, and runs the EnemyTables logs.
 */
namespace Verdane.Development;

internal static class EnemyLevel
{
    private const int Step = 5;

    public static StackLayout Tools(DevPanel panel)
    {
        var tools = panel.Root.Add(new DevSceneTools());
        return Ui.Tools("Level of all enemies", Ui.Commands(
            Ui.Command($"-{Step}", () => tools.IncreaseEnemyLevel(-Step)),
            Ui.Command($"+{Step}", () => tools.IncreaseEnemyLevel(Step)),
            Ui.Command("Log their gold", EnemyTables.LogGold),
            Ui.Command("Log their damage", EnemyTables.LogDamage),
            Ui.Command("Log their health", EnemyTables.LogHealth)));
    }
}
