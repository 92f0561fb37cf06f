namespace Verdane.Game.Player;

/// <summary>Lets the others hear a player from afar over a walkie-talkie, which clicks off a moment after the last word.</summary>
public sealed class PlayerTalkController : TalkController
{
    [Wired] internal NetVoice voice;
    [Wired] internal PlayerVoice channel;
    internal IReadOnlyList<RadioBus> radios = [];
    internal float signalEndDelay = 1;

    private float signalEnd;

    public override bool IsTalking => Time.Now < signalEnd;

    protected override void OnFrame()
    {
        if (voice is { HasAuthority: false, IsSpeaking: true } && channel.IsGlobalVoiceEnabled)
        {
            signalEnd = Time.Now + signalEndDelay;
            if (!IsInLine)
            {
                // Should more speak at once than there are buses, the last ones share.
                walkieTalkieAudioMixer = radios.FirstOrDefault(radio => !radio.IsTaken) ?? radios[^1];
                walkieTalkieAudioMixer.IsTaken = true;
                Prepare(PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot, canUseWalkieTalkie: true);
                StartTalking();
            }
        }

        base.OnFrame();
    }

    protected override void OnDisable()
    {
        signalEnd = 0;
        if (IsInLine)
            FinishTalking();
    }

    protected override void FinishTalking()
    {
        base.FinishTalking();
        walkieTalkieAudioMixer!.IsTaken = false;
        talkSource.Bus = noWalkieTalkieAudioMixer;
        talkSource.Positional = 1;
    }
}
