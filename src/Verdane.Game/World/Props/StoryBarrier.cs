namespace Verdane.Game.World;

/// <summary>
/// A way that stays barred until a step of the story opens it. That opens it for the whole room, as friends who are not as far may follow,
/// and so may the enemies, which only one game moves.
/// </summary>
public abstract partial class StoryBarrier : NetComponent
{
    [Wired] internal StoryQuestStep openingStep;

    /// <summary>Lies across the way, and keeps enemies from walking through what bars it.</summary>
    [Wired] internal WalkObstacle obstacle;

    [Synced(OnChange = nameof(GiveWay))] public partial bool IsOpen { get; private set; }

    private bool IsOpenForLocalPlayer =>
        RoomSettingsController.Instance.IsRoomPVP || QuestsManager.Current?.IsQuestStepCompleted(openingStep) == true;

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Open() => IsOpen = true;

    /// <summary>Whether it keeps the local player from walking that way.</summary>
    public bool Bars(Route way)
    {
        if (IsOpenForLocalPlayer || (IsSpawned && IsOpen))
            return false;

        for (var corner = 1; corner < way.CornerCount; corner++)
        {
            if (LiesBetween(way[corner - 1], way[corner]))
                return true;
        }

        return false;
    }

    protected override void OnStart()
    {
        openingStep.OnCompleted += OnStepCompleted;
        OpenIfDue();
    }

    protected override void OnDestroy() => openingStep.OnCompleted -= OnStepCompleted;

    /// <summary>Whoever ran it may have left without hearing that it is to open.</summary>
    protected override void OnAuthorityChanged() => OpenIfDue();

    protected virtual void OnStepCompleted() => Open();

    protected abstract void GiveWay();

    private bool LiesBetween(Vector3 from, Vector3 to)
    {
        (from, to) = (obstacle.Transform.ToLocalPoint(from), obstacle.Transform.ToLocalPoint(to));
        return from.Z * to.Z < 0 && MathF.Abs(Scalar.Mix(from.X, to.X, from.Z / (from.Z - to.Z))) < obstacle.Radius;
    }

    private void OpenIfDue()
    {
        if (IsOpenForLocalPlayer)
            Open();
    }

    /// <summary>The room may have ended while its map was still loading.</summary>
    private void Open()
    {
        if (IsSpawned && !IsOpen)
            RPC_Open();
    }
}
