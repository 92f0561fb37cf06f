// Peers know the remote call by its full name, so the namespace stays.
namespace Verdane.Game.Foundation;

/// <summary>What an enemy has heard lately, and from whom. It keeps to the first shooter for as long as shots keep coming.</summary>
public partial class AudioEffectReciever : NetComponent, IReciever
{
    internal float timeToForgetSound = 5;
    internal float timeToChangeSender = 4;

    private float timer;
    private bool shouldUpdateSender = true;

    public event Action? onAudioRecieve;

    public bool IsAudioDetected { get; set; }

    public int RecievedAudioCounter { get; set; }

    public AggroTarget? Sender { get; set; }

    public virtual void Recieve(AggroTarget sender)
    {
        if (IsSpawned)
            RPC_Recieve(sender);
    }

    public void ResetReciever()
    {
        IsAudioDetected = false;
        RecievedAudioCounter = 0;
    }

    protected override void OnFrame()
    {
        if (!IsAudioDetected)
            return;
        timer += Time.Delta;
        IsAudioDetected = timer < timeToForgetSound;
        shouldUpdateSender |= timer >= timeToChangeSender;
    }

    protected override void OnDespawned()
    {
        ResetReciever();
        Sender = null;
    }

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    private void RPC_Recieve(AggroTarget? sender)
    {
        RecievedAudioCounter++;
        IsAudioDetected = true;
        timer = 0;
        if (shouldUpdateSender || !Sender.Exists())
        {
            Sender = sender;
            shouldUpdateSender = false;
        }

        onAudioRecieve?.Invoke();
    }
}
