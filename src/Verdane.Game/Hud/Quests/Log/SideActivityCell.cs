/*
 * Fills one recycled row in one of two shapes: SetData and SetupCellColors write the milestone,
 * SetAboveText turns the row into a heading. Since SetData leaves the shape alone, ResetCell has
 * to be called for a row that last served as a heading. Hovering is passed on with the cell
 * itself, so one handler can serve many rows.
 */
namespace Verdane.Game.Hud;

/// <summary>A row of the side activities: a milestone with its progress and rewards, or a heading.</summary>
public sealed class SideActivityCell : Component, IListCell
{
    [Wired] internal Image icon;
    [Wired] internal Label titleText;
    [Wired] internal Label descriptionText;
    [Wired] internal Label rewardDescriptionText;
    [Wired] internal Label aboveText;
    [Wired] internal Gauge slider;
    [Wired] internal ColorPalette colorPalette;
    [Wired] internal NotificationNode notificationNode;
    [Wired] internal SceneObject activityInfo;
    [Wired] internal RestingPlace place;
    internal Label? progressText;
    internal List<RewardView> rewardViews = [];

    /// <summary>By a pointer, or by the focus.</summary>
    public event Action<SideActivityCell>? OnHover;

    public int Index { get; set; }
    public NotificationNode NotificationNode => notificationNode;

    public void SetData(SideActivityQuest milestone, string rewardDescription, int value)
    {
        icon.Sprite = milestone.Icon;
        titleText.Text = milestone.Title;
        descriptionText.Text = milestone.Description;
        rewardDescriptionText.Text = rewardDescription;
        slider.Max = milestone.targetCount;
        slider.Value = value;
        // The written count is optional; with a progressText, 3 of 10 reads 3/10, and without one
        // the gauge alone shows it.
        progressText?.Text = $"{value}/{milestone.targetCount}";
        RewardView.ShowAll(rewardViews, milestone.rewardGivers, giver => giver.Icon);
    }

    public void SetAboveText(string text)
    {
        aboveText.Text = text;
        ShowHeading(true);
    }

    public void ResetCell() => ShowHeading(false);

    public void SetupCellColors(bool canCollectReward)
    {
        titleText.Color = colorPalette.White;
        descriptionText.Color = colorPalette.GrayLighter;
        // Both cases set a colour, so a reused cell does not keep the look of its last milestone.
        rewardDescriptionText.Color = canCollectReward ? colorPalette.White : colorPalette.GrayLighter;
    }

    protected override void OnCreate() => place.Seen += () => OnHover?.Invoke(this);

    /// <summary>
    /// The two objects are switched together, so just one of them is active after a call.
    /// </summary>
    private void ShowHeading(bool isHeading)
    {
        aboveText.Object.SetActive(isHeading);
        activityInfo.SetActive(!isHeading);
    }
}
