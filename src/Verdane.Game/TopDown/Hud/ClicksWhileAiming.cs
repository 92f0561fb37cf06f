namespace Verdane.Game.TopDown;

/// <summary>Lets every click go through a part of the HUD while the player aims: whoever does that means to shoot.</summary>
public sealed class ClicksWhileAiming : Component
{
    [Wired] internal UiGroup group;

    protected override void OnFrame() => group.BlocksPointer = !CameraController.IsZooming;
}
