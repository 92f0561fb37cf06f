/*
 * Writes the player's ranking position and, when it differs from the one shown before, an arrow
 * and a signed difference. It follows the character save's rank event and the language while
 * enabled. The last shown position lives in this component only, so the first update after its
 * creation has nothing to compare with and shows no change.
 */
namespace Verdane.Game.UI;

/// <summary>Shows the player's rank, and how it has changed since it was last shown.</summary>
public sealed class RankInfoUpdater : Component
{
    [Wired] internal Label positionInRanking;
    [Wired] internal Label positionChangeInRanking;
    [Wired] internal Label rankTitle;
    internal Image? arrow;
    internal string rankLocalizationKey = "";
    internal Color positiveRankChangeColor;
    internal Color negativeRankChangeColor;
    internal Vector3 arrowUpRotation;
    internal Vector3 arrowDownRotation = new(0, 0, 180);

    private PlayerCharacterSave? save;
    private int lastPositionInRanking;

    /// <summary>
    /// No save and no recorded position both become -1, which GetPositionChange treats as no change
    /// and the label shows as "-".
    /// </summary>
    private int Rank => (int)(save?.LastRankPosition ?? -1);

    /// <summary>Positive if the player has moved up.</summary>
    public int GetPositionChange() => Rank == -1 || lastPositionInRanking < 1 ? 0 : lastPositionInRanking - Rank;

    public void UpdateRankInfo()
    {
        // Smaller positions are better: going from 12 to 9 gives 3, shown as "(+3)" with the
        // raised arrow, and going back gives "(-3)". With no change the arrow and text are left as
        // they were.
        if (GetPositionChange() is var change and not 0)
        {
            UpdateArrow(change > 0);
            positionChangeInRanking.Object.SetActive(true);
            positionChangeInRanking.Text = $"({change:+0;-0})";
            positionChangeInRanking.Color = ColorOf(change > 0);
        }

        positionInRanking.Text = Rank < 1 ? "-" : $"{Rank}";
        // Must come after the comparison above, which would otherwise always find zero.
        lastPositionInRanking = Rank;
    }

    public void UpdateArrow(bool isRankRaised)
    {
        arrow?.Object.SetActive(true);
        arrow?.Color = ColorOf(isRankRaised);
        arrow?.Transform.LocalEuler = isRankRaised ? arrowUpRotation : arrowDownRotation;
    }

    public void SetLocalizedRankText() => rankTitle.ShowKey(rankLocalizationKey);

    protected override void OnEnable()
    {
        // The save is kept in a field so that OnDisable unsubscribes from this same object even if
        // the current character has changed by then.
        save = PlayerSaveController.CurrentPlayerSave;
        save.OnLastRankPosition += UpdateRankInfo;
        LocalizationController.Instance.onLanguageChange += SetLocalizedRankText;
        SetLocalizedRankText();
        UpdateRankInfo();
    }

    protected override void OnDisable()
    {
        save?.OnLastRankPosition -= UpdateRankInfo;
        LocalizationController.Instance.onLanguageChange -= SetLocalizedRankText;
    }

    private Color ColorOf(bool isRankRaised) => isRankRaised ? positiveRankChangeColor : negativeRankChangeColor;
}
