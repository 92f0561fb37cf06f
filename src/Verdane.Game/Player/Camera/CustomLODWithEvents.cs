namespace Verdane.Game.Player;

/// <summary>Raises an event for each level of detail that another peer's object reaches by its distance from the camera.</summary>
public sealed class CustomLODWithEvents : Component, IPlayerComponentSetupable
{
    private const int PlayerPVPMaxLOD = 1;
    private const int FramesToCheck = 5;

    [Wired] internal NetObject networkObject;
    internal float thresholdToLowerLOD = 1;

    /// <summary>From near to far.</summary>
    internal List<LODGroup> lODGroups = [];

    private FrequencyChecker frequencyChecker = null!;

    public int CurrentLOD
    {
        get;
        set
        {
            if (field != value)
                lODGroups[value].Reached.Raise();
            field = value;
        }
    }

    public bool IsFarAway => CurrentLOD >= lODGroups.Count - 1;

    public void AutorityChange(bool hasAutority) => CurrentLOD = 0;

    protected override void OnCreate() => frequencyChecker = new FrequencyChecker(FramesToCheck);

    protected override void OnFrame()
    {
        if (networkObject.HasAuthority)
            CurrentLOD = 0;
        else if (frequencyChecker.CanProcess && CameraController.Current?.MainCamera is { } camera)
            CurrentLOD = LevelAt(Vector3.Distance(Transform.Position, camera.Transform.Position));
    }

    private int LevelAt(float distance)
    {
        var last = RoomSettingsController.Instance.IsRoomPVP ? Math.Min(PlayerPVPMaxLOD, lODGroups.Count - 1) : lODGroups.Count - 1;
        var level = 0;
        for (var index = 0; index <= last && distance > StartOf(index); index++)
            level = index;
        return level;
    }

    /// <summary>A level that has been reached holds on a little nearer, so that it does not flicker at its border.</summary>
    private float StartOf(int level) => lODGroups[level].Distance - (level <= CurrentLOD ? thresholdToLowerLOD : 0);

    public sealed record LODGroup(int Distance)
    {
        public WiredEvent Reached { get; } = new();
    }
}
