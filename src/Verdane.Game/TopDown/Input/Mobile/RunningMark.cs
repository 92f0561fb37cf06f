namespace Verdane.Game.TopDown;

/// <summary>Lights the runner on the stick only while the player really sprints.</summary>
public sealed class RunningMark : Component
{
    private const float Faint = 0.3f;

    [Wired] internal Image icon;

    protected override void OnFrame() => icon.Alpha = PlayerIdentity.LocalPlayerInstance?.Sprint is { Sprinting: true } ? 1 : Faint;
}
