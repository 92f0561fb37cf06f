namespace Verdane.Game.Quests;

/// <summary>Moves a person's mouth for as long as their voice is heard.</summary>
public sealed class SpeakingFace : Component, IMotionDriver
{
    public static readonly BoolParameter IsSpeaking = new("isSpeaking");

    [Wired] internal MotionPlayer animator;
    [Wired] internal TalkController voice;

    public IEnumerable<MotionParameter> DrivenParameters => [IsSpeaking];

    protected override void OnFrame() => animator.Set(IsSpeaking, voice.IsTalking);
}
