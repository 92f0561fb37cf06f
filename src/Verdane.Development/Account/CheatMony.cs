namespace Verdane.Development;

/// <summary>Gives gold, up to what a character can hold.</summary>
public sealed class CheatMony : Component
{
    internal int MoneyToGive = 2500;

    public void GibbMoney()
    {
        var character = PlayerSaveController.CurrentPlayerSave;
        character.GiveCurrency(MoneyToGive, CurrencyType.Basic, false);
        DevReport.Say($"+{MoneyToGive} gold. The character has {character.CurrencyBasic}.");
    }
}
