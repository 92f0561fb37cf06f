namespace Verdane.Game.Pellam;

/// <summary>A bolt with a spring of its own, which can run home by itself.</summary>
public class PLMBolt : PLMGunBolt
{
    private Routine? closing;

    /// <summary>Raised when the bolt has run home.</summary>
    public WiredEvent BoltForward { get; } = new();

    /// <summary>Metres a second; at 0 it stays where it is left.</summary>
    public float ForwardSpeed { get; set; }

    public override void PushBack()
    {
        closing?.Stop();
        base.PushBack();
    }

    public void Close()
    {
        if (closing is not { IsRunning: true })
            closing = StartRoutine(RunHome());
    }

    private IEnumerator<Wait> RunHome()
    {
        do
        {
            yield return Wait.Frame;
            Transform.LocalPosition = Vector3.Approach(Transform.LocalPosition, ForwardPosition, ForwardSpeed * Time.Delta);
        }
        while (Transform.LocalPosition != ForwardPosition);

        IsPushedBack = false;
        BoltForward.Raise();
    }
}
