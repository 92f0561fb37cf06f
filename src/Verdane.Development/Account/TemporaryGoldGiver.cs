namespace Verdane.Development;

/// <summary>Sees to it that a new character is not penniless.</summary>
public sealed class TemporaryGoldGiver : Component
{
    private const int Gold = 100;

    protected override void OnStart()
    {
        if (PlayerSaveController.HasPlayerCharacterLoaded
            && PlayerSaveController.CurrentPlayerSave is { Level: 1, CurrencyBasic: 0 } character)
        {
            character.GiveCurrency(Gold, CurrencyType.Basic);
        }
    }
}
