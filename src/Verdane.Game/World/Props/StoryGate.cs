namespace Verdane.Game.World;

/// <summary>A gate that slides aside.</summary>
public sealed partial class StoryGate : StoryBarrier
{
    private const float SecondsToOpen = 4;

    [Wired] internal Transform leaf;
    [Wired] internal SoundSource motor;
    internal Vector3 slide;

    [Synced(OnChange = nameof(MoveAside))] public partial bool IsOpen { get; private set; }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_Open() => IsOpen = true;

    /// <summary>The room may have ended while its map was still loading.</summary>
    protected override void Bar() => obstacle.Enabled = !IsSpawned || !IsOpen;

    protected override void OpenUp(bool isInView) => RPC_Open();

    /// <summary>Whoever ran the gate may have left without hearing that it is to open.</summary>
    protected override void OnAuthorityChanged()
    {
        if (QuestsManager.Current?.IsQuestStepCompleted(openingStep) == true)
            RPC_Open();
    }

    private void MoveAside()
    {
        if (GameManager.Instance.IsGameReady)
        {
            StartRoutine(SlideOpen());
            return;
        }

        leaf.LocalPosition += slide;
        obstacle.Enabled = false;
    }

    private IEnumerator<Wait> SlideOpen()
    {
        motor.Play();
        var shut = leaf.LocalPosition;
        for (float elapsed = 0; elapsed < SecondsToOpen; elapsed += Time.Delta)
        {
            leaf.LocalPosition = shut + slide * Scalar.Smooth(0, SecondsToOpen, elapsed);
            yield return Wait.Frame;
        }

        leaf.LocalPosition = shut + slide;
        obstacle.Enabled = false;
        motor.Stop();
    }
}
