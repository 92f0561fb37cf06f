using Verdane.Game.Development;

namespace Verdane.Content.Development;

/// <summary>What the character has and has earned.</summary>
internal static class AccountPage
{
    public static void Add(DevPanel panel)
    {
        var experience = panel.Root.Add(new CheatExp());
        var money = panel.Root.Add(new CheatMony());
        panel.Page("Character", Icons.Person, Ui.Tools("Gifts", Ui.Commands(
            Ui.Command($"+{experience.expToGive} experience", experience.GibbeExperience),
            Ui.Command($"+{money.MoneyToGive} gold", money.GibbMoney))));
    }
}
