namespace Verdane.Game.VrPlayer;

/// <summary>
/// Solves the bodies of all players in turn, so that a full room costs little more than a few of them. Between its turns a body keeps
/// its last pose, and only its arms follow the hands.
/// </summary>
[RunOrder(RunOrderAttribute.Late + 20)]
public sealed class PlayerIKUpdater : Component, IPlayerComponentSetupable
{
    private static readonly List<PlayerIKUpdater> ActivePlayerIKUpdaters = [];

    [Wired] internal TrackedBody vRIK;
    internal int culledIKLOD = TrackedBody.Unseen;
    internal int maxDelayInFrames = 4;

    private readonly FrequencyChecker frequencyChecker = new(checkFrequency: 15);
    private Pose[] solved = [];
    private int expensiveIKsCount = -1;
    private int thisIndex = -1;
    private bool isMine;

    public bool IsIKCulled => vRIK.DetailLevel >= culledIKLOD;

    /// <summary>The player's own sleeves come from the elbows of this body, which no camera has to show.</summary>
    public void AutorityChange(bool hasAutority) => isMine = vRIK.SolvesUnseen = hasAutority;

    protected override void OnEnable()
    {
        ActivePlayerIKUpdaters.Add(this);
        CalculateUpdateFrequency();
        vRIK.Enabled = false;
    }

    protected override void OnDisable() => ActivePlayerIKUpdaters.Remove(this);

    protected override void OnLateFrame()
    {
        if (frequencyChecker.CanProcess)
            CalculateUpdateFrequency();
        if (isMine || IsIKCulled || expensiveIKsCount <= 0 || Time.Frame % expensiveIKsCount == thisIndex || solved.Length == 0)
            Solve();
        else
            Repeat();
    }

    private void CalculateUpdateFrequency()
    {
        (thisIndex, expensiveIKsCount) = (0, 0);
        foreach (var other in ActivePlayerIKUpdaters)
        {
            if (other == this)
                thisIndex = expensiveIKsCount;
            if (!other.IsIKCulled)
                expensiveIKsCount++;
        }

        expensiveIKsCount = Math.Min(expensiveIKsCount, maxDelayInFrames);
        if (maxDelayInFrames > 0)
            thisIndex %= maxDelayInFrames;
    }

    private void Solve()
    {
        vRIK.Solve();
        var bones = vRIK.SolvedBones;
        if (solved.Length != bones.Count)
            solved = new Pose[bones.Count];
        for (var bone = 0; bone < solved.Length; bone++)
            solved[bone] = new Pose(bones[bone].LocalPosition, bones[bone].LocalRotation);
    }

    /// <summary>All but the root, which goes on moving.</summary>
    private void Repeat()
    {
        var bones = vRIK.SolvedBones;
        for (var bone = 1; bone < solved.Length; bone++)
            bones[bone].SetLocal(solved[bone].Position, solved[bone].Rotation);
        vRIK.ReachHands();
    }
}
