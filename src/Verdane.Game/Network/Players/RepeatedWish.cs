namespace Verdane.Game.Network;

/// <summary>
/// What a player wants of a part of the world that another's game runs. Only their own game knows their quest, so it keeps asking, and the
/// wish lapses when it falls silent. Nobody has to take it back, and whoever runs that part next hears of it soon.
/// </summary>
public struct RepeatedWish
{
    public const float SecondsBetweenCalls = 1;

    /// <summary>How long a wish holds after it was last heard.</summary>
    public const float Memory = 3 * SecondsBetweenCalls;

    private float end;

    public PlayerId Player { get; private set; }

    public readonly bool IsHeld => Time.Now < end;

    public void Hear(PlayerId player) => (Player, end) = (player, Time.Now + Memory);
}
