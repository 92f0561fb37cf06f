namespace Verdane.Content.Scenes;

/// <summary>Compass headings in degrees. The game's camera looks north, so what faces south faces the player.</summary>
internal static class Facing
{
    public const float North = 0;
    public const float East = 90;
    public const float South = 180;
    public const float West = 270;
}
