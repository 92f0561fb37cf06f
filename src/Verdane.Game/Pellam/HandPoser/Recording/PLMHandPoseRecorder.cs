using System.Globalization;

namespace Verdane.Game.Pellam;

/// <summary>For development builds: a key writes the pose of a hand to a file, as a <see cref="PLMHandPoseRecord"/>.</summary>
public sealed class PLMHandPoseRecorder : Component
{
    public Key LeftSaveKey { get; set; } = Key.L;

    public Key RightSaveKey { get; set; } = Key.R;

    [Wired] public PLMPosableHand LeftHand { get; set; }

    [Wired] public PLMPosableHand RightHand { get; set; }

    /// <summary>Named after the time at which the recording began.</summary>
    public string Folder { get; private set; } = "";

    public int Counter { get; private set; }

    public void SnapshotLeft() => Snapshot(LeftHand);

    public void SnapshotRight() => Snapshot(RightHand);

    public void Snapshot(PLMPosableHand hand)
    {
        var path = Path.Combine(App.DataFolder, "Hand poses", Folder, $"{++Counter} {hand.Side}.pose");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        AtomicFile.Write(path, hand.CreateHandPose().Serialize());
        Log.Info($"Wrote {path}.", this);
    }

    protected override void OnStart() => Folder = Time.LocalNow.ToString("yyyyMMdd_HH_mm", CultureInfo.InvariantCulture);

    protected override void OnFrame() => CheckSnapshot();

    private void CheckSnapshot()
    {
        if (Inputs.Keyboard.WentDown(LeftSaveKey))
            SnapshotLeft();
        if (Inputs.Keyboard.WentDown(RightSaveKey))
            SnapshotRight();
    }
}
