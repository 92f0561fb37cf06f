namespace Verdane.Content.Screens;

/// <summary>Turns its object clockwise, also while the game is paused.</summary>
internal sealed class Spin : Component
{
    private const float DegreesPerSecond = 300;

    protected override void OnFrame() => Transform.Turn(new Vector3(0, 0, -DegreesPerSecond * Time.UnscaledDelta));
}
