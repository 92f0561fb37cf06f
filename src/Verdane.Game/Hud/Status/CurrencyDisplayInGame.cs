/*
 * Binds a label to one of the two balances in the current character's save and hands each change
 * to an optional gain animation. FollowCharacter runs on creation and again on
 * PlayerCharacterChanged, moving the subscription from the old save to the new one. Later updates
 * arrive through the save's change event, and lastCurrencyValue turns each new balance into a
 * difference.
 */
namespace Verdane.Game.Hud;

/// <summary>The character's balance of one currency.</summary>
public sealed class CurrencyDisplayInGame : Component
{
    [Wired] internal Label currencyBalance;
    internal CurrencyType currencyType;
    internal NumberChangeAnimation? numberChangerAnimation;

    private PlayerCharacterSave? save;
    private int lastCurrencyValue;

    public void UpdateCurrencyText(int currencyValue)
    {
        currencyBalance.Text = currencyValue.ToString();
        numberChangerAnimation?.AddChangeToValue(currencyValue - lastCurrencyValue);
        lastCurrencyValue = currencyValue;
    }

    protected override void OnCreate()
    {
        PlayerSaveController.PlayerCharacterChanged += FollowCharacter;
        FollowCharacter();
    }

    protected override void OnDestroy()
    {
        PlayerSaveController.PlayerCharacterChanged -= FollowCharacter;
        Unbind();
    }

    private void FollowCharacter()
    {
        Unbind();
        if (!PlayerSaveController.HasPlayerCharacterLoaded)
            return;

        save = PlayerSaveController.CurrentPlayerSave;
        if (currencyType == CurrencyType.Basic)
            save.OnCurrencyBasicChangedEvent += UpdateCurrencyText;
        else
            save.OnCurrencyPremiumChangedEvent += UpdateCurrencyText;
        // Storing the balance first makes the difference zero, so loading a character with 500
        // shows 500 and no gain.
        lastCurrencyValue = currencyType == CurrencyType.Basic ? save.CurrencyBasic : save.CurrencyPremium;
        UpdateCurrencyText(lastCurrencyValue);
    }

    private void Unbind()
    {
        // Both events are cleared whatever the currency, as removing an absent handler does
        // nothing.
        save?.OnCurrencyBasicChangedEvent -= UpdateCurrencyText;
        save?.OnCurrencyPremiumChangedEvent -= UpdateCurrencyText;
    }
}
