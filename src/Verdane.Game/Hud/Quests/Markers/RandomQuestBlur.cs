namespace Verdane.Game.Hud;

/// <summary>Picks one of several backdrops for a quest's panel.</summary>
public sealed class RandomQuestBlur : Component
{
    [Wired] internal Image image;
    internal List<Sprite> blur = [];

    protected override void OnCreate() => image.Sprite = Rng.Pick(blur);
}
