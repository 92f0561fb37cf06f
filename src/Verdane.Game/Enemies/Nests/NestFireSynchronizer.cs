namespace Verdane.Game.Enemies;

/// <summary>Lets the others see a nest burn that is whole in their own games, so that they know where its brood comes from.</summary>
public sealed partial class NestFireSynchronizer : NetComponent
{
    [Wired] internal EnemyNestController nest;

    /// <summary>Written by whoever lit it last, who has taken over its brood.</summary>
    [Synced] public partial bool IsBurning { get; set; }

    protected override void OnTick()
    {
        if (HasAuthority)
            IsBurning = nest.IsBurning;
        nest.ShowFriendsFire(IsBurning && !HasAuthority);
    }
}
