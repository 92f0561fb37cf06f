/*
 * The first free point touched is claimed until this enemy is disabled, which lets it return there
 * after a fight. Only the authority writes poiAction and isBusy; other peers show the pose when
 * isBusy changes. The first encounter clears isBusy, and the end of the path back to the spawn
 * sets it again.
 */
namespace Verdane.Game.Enemies;

/// <summary>An enemy that takes the first free point of interest it steps on, and goes back to it after a fight.</summary>
public partial class HumanoidEnemy : Enemy
{
    internal int deathSitting = 2;

    private PointOfInterestController? poi;
    private bool isQuestEnemy;

    [Synced] public partial POIActions poiAction { get; set; }

    [Synced(OnChange = nameof(ShowAction), ProxiesOnly = true)] public partial bool isBusy { get; set; }

    public void MakeAQuestEnemy(bool state)
    {
        isQuestEnemy = state;
        // With the action cleared, ShowAction returns early. Passing false later does not bring
        // the action back.
        if (state && HasAuthority)
            poiAction = POIActions.None;
    }

    public override void Die(int deathType)
    {
        // An enemy that got up to fight still has Sitting as its poiAction, so isBusy is needed to
        // tell whether it really sits.
        var isSitting = isBusy && poiAction == POIActions.Sitting;
        enemyDeathController.ShouldCallDieOnAnimator |= isSitting;
        base.Die(isSitting ? deathSitting : NPCAnimator.AnyDeath);
    }

    protected override void SetupDataFromInstantation()
    {
        base.SetupDataFromInstantation();
        MakeAQuestEnemy(Require<EnemyInstantationData>().QuestId >= 0);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        agentController.OnPathToSpawnEnded += StayInPOI;
        aggroController.OnFirstEnemyEncounter += GetUp;
    }

    protected override void OnDisable()
    {
        poi?.IsOccupied = false;
        poi = null;
        agentController.OnPathToSpawnEnded -= StayInPOI;
        aggroController.OnFirstEnemyEncounter -= GetUp;
        base.OnDisable();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsLive || !IsSpawned || poi is not null || isQuestEnemy)
            return;

        if (other.Get<PointOfInterestController>() is { IsOccupied: false } point)
        {
            // The action has to be assigned first, as the change of isBusy is what makes other
            // peers read it.
            AssignAction(point);
            BeginPerformingAction();
        }
    }

    private void AssignAction(PointOfInterestController point)
    {
        poi = point;
        point.IsOccupied = true;
        if (HasAuthority)
            poiAction = (POIActions)point.Action.GetAction();
    }

    private void StayInPOI() => BeginPerformingAction();

    private void BeginPerformingAction()
    {
        // An enemy already in a fight keeps its claim on the point but starts only when StayInPOI
        // is called.
        if (IsAggroed)
            return;

        if (HasAuthority)
            isBusy = true;

        ShowAction();
    }

    private void GetUp()
    {
        // One shot dead where it sits has to fall from its seat.
        if (HasAuthority && enemyStats.IsAlive)
            isBusy = false;
    }

    private void ShowAction()
    {
        if (!isBusy || poiAction == POIActions.None)
            return;

        if (poi is { isOnlyWanderPoint: false })
            Transform.Rotation = Quaternion.FromYaw((poi.DirectionWhilePerformingAction.Position - poi.Transform.Position).Yaw);

        animator.SetPOIAction(poiAction);
    }
}
