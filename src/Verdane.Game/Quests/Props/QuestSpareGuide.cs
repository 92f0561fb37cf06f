namespace Verdane.Game.Quests;

/// <summary>
/// Leads a player who has nothing left to light a nest with to the spare, and has someone tell of it. After that, the way leads to the nest
/// again.
/// </summary>
public sealed class QuestSpareGuide : Component
{
    private const float CheckSeconds = 0.5f;

    /// <summary>How long nobody is led to the spare after the last one has left the hand, as it may still be in the air.</summary>
    private const float FlightSeconds = 4;

    [Wired] internal EnemyNestController nest;
    [Wired] internal QuestItemSupply spare;
    [Wired] internal MapAgent mark;

    /// <summary>Stands where the mark does, and shows what would be a few dots from above.</summary>
    [Wired] internal SceneObject glow;
    [Wired] internal VoiceLineDialogues hint;

    private Vector3 goal;
    private float lastProvided;
    private bool isLeading;

    protected override void OnCreate() => goal = mark.Transform.Position;

    protected override void OnEnable() => StartRoutine(Lead());

    private IEnumerator<Wait> Lead()
    {
        while (true)
        {
            yield return Wait.Seconds(CheckSeconds);
            var wasLeading = isLeading;
            isLeading = IsSpareNeeded();
            mark.Transform.Position = isLeading ? spare.Nearest!.Value : goal;
            glow.SetActive(isLeading);
            if (isLeading && !wasLeading)
                NPCList.Instance.GetNpcData(hint.NPCName)?.Talker.PlayToLocalPlayer(hint);
        }
    }

    private bool IsSpareNeeded()
    {
        var isProvided = !mark.Enabled || nest.Hp < nest.MaxHp || BackpackController.Current?.HasItem(spare.item.Id) != false;
        if (isProvided)
            lastProvided = Time.Now;
        return Time.Now > lastProvided + FlightSeconds && spare.Nearest is not null;
    }
}
