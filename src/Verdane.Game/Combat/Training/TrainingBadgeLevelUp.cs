namespace Verdane.Game.Combat;

/// <summary>Celebrates a new badge: it starts on the old one, and its clip calls for the new.</summary>
public sealed class TrainingBadgeLevelUp : Component, IClipEventListener
{
    [Wired] internal BadgeSelector badge;

    private int badgeLvl;

    public void ListenTo(ClipEventTable events) => events.On(nameof(SetNextBadge), _ => SetNextBadge());

    public void StartEffect(int newBadgeLvl)
    {
        Object.SetActive(true);
        badge.SetRank(newBadgeLvl - 1);
        badgeLvl = newBadgeLvl;
    }

    public void SetNextBadge() => badge.SetRank(badgeLvl);

    public void Close() => Object.SetActive(false);

    protected override void OnDisable() => Close();
}
