namespace Verdane.Game.Enemies;

/// <summary>Picks one of the ways of talking whenever a conversation starts.</summary>
public sealed class RandomTalkingStateManager : StateWatcher
{
    internal int maxTalkingAnimations = 2;

    public override void OnGroupEnter(MotionPlayer player, MotionGroup group) =>
        player.Set(EnemyMotion.TalkingId, Rng.Range(0, maxTalkingAnimations));
}
