/*
 * Shows the current character's unspent skill points and keeps the label right as points are
 * gained or spent. When the played character changes, it moves its subscriptions to the new
 * character's skills.
 */
namespace Verdane.Game.UI;

/// <summary>Counts the unspent skill points of whichever character is being played.</summary>
public sealed class SkillPointDisplay : Component
{
    [Wired] internal Label amountText;

    private PlayerSkills? skills;

    /// <summary>
    /// Shows 0 while no character is loaded.
    /// </summary>
    public void SetAmount() => amountText.ShowNumber(skills?.AvailablePoints ?? 0);

    public void ResubscribeAndSetAmount()
    {
        // Must run before the field is replaced, or the handlers would stay on the former
        // character's skills.
        Unsubscribe();
        skills = PlayerSaveController.HasPlayerCharacterLoaded ? PlayerSaveController.CurrentPlayerSave.Skills : null;
        skills?.OnSkillPointsGain += OnPointsGained;
        skills?.OnSkillPointSpend += SetAmount;
        SetAmount();
    }

    protected override void OnEnable()
    {
        PlayerSaveController.PlayerCharacterChanged += ResubscribeAndSetAmount;
        ResubscribeAndSetAmount();
    }

    protected override void OnDisable()
    {
        PlayerSaveController.PlayerCharacterChanged -= ResubscribeAndSetAmount;
        Unsubscribe();
    }

    /// <summary>
    /// Adapts the event's signature; the total is read afresh, not added up from the quantity.
    /// </summary>
    private void OnPointsGained(int quantity) => SetAmount();

    private void Unsubscribe()
    {
        skills?.OnSkillPointsGain -= OnPointsGained;
        skills?.OnSkillPointSpend -= SetAmount;
    }
}
