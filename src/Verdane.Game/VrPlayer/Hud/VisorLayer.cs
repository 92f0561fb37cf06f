namespace Verdane.Game.VrPlayer;

/// <summary>Hangs a layer of the HUD on the visor, and hides it while it would peek out from behind an open window.</summary>
public sealed class VisorLayer : Component
{
    [Wired] internal UiCanvas canvas;
    [Wired] internal UiGroup group;

    /// <summary>From this order on, a layer lies in front of the windows.</summary>
    internal int windowOrder;

    /// <summary>Pop-ups are no windows, but lie over everything just as well.</summary>
    private static bool IsBehindPopup => UiWindow.IsUIClosed() && UiBoard.Current is { IsShowing: true };

    protected override void OnLateFrame() =>
        group.Alpha = canvas.Order < windowOrder && (HUDManager.IsCovered || IsBehindPopup) ? 0 : 1;

    protected override void OnBeforeRender()
    {
        if (HudVisor.Current is { } visor && Camera.Main is { } eyes)
            Transform.Pose = visor.PlaceBefore(eyes);
    }
}
