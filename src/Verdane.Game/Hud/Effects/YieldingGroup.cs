namespace Verdane.Game.Hud;

/// <summary>Hides a part of the interface while something else needs its place.</summary>
public sealed class YieldingGroup : Component
{
    [Wired] internal UiGroup group;
    [Wired] internal Func<bool> isPlaceTaken;

    protected override void OnLateFrame() => group.Show(!isPlaceTaken());
}
