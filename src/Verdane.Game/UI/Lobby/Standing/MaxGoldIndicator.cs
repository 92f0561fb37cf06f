/*
 * Turns the gold cap note on or off when enabled and whenever the save reports a change of basic
 * currency.
 */
namespace Verdane.Game.UI;

/// <summary>Shows a note while the character can carry no more gold.</summary>
public sealed class MaxGoldIndicator : Component
{
    [Wired] internal Label maxGoldText;

    private PlayerCharacterSave? save;

    /// <summary>
    /// The change amount is ignored; the parameter only fits the event. Without a save the
    /// comparison is false and the note stays hidden.
    /// </summary>
    public void CheckIfGoldCapReached(int change = 0) =>
        maxGoldText.Object.SetActive(save?.CurrencyBasic >= ProjectPredefinedValuesController.Instance.Data.goldCap);

    protected override void OnEnable()
    {
        save = PlayerSaveController.CurrentPlayerSave;
        save.OnCurrencyBasicChangedEvent += CheckIfGoldCapReached;
        CheckIfGoldCapReached();
    }

    protected override void OnDisable() => save?.OnCurrencyBasicChangedEvent -= CheckIfGoldCapReached;
}
