using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Marks where a teleport would end, in a colour for what it would be: a walk, a sprint, or nothing yet.</summary>
public sealed class TeleportIndicator : PLMTeleportMarkerBase
{
    internal List<MeshVisual> indicatorRrenderers = [];
    internal Color invalidColor;
    internal Color cooldownColor;
    internal Color walkingColor;
    internal Color sprintigColor;

    public Color GetColor()
    {
        var teleporter = (PLMTeleporterWithCooldown)Teleporter;
        return teleporter.IsOnCooldown ? cooldownColor
            : !teleporter.IsTeleportValid ? invalidColor
            : teleporter.IsSprintingDistance ? sprintigColor
            : walkingColor;
    }

    public void UpdateIndicatorColor()
    {
        var color = GetColor();
        foreach (var part in indicatorRrenderers)
            part.Tint = color with { A = part.Tint.A };
        Teleporter.LineRenderer.Color = color;
        Teleporter.DownRenderer?.Color = color;
    }

    protected override void OnCreate() => Show(false);

    protected override void OnActivated()
    {
        Show(true);
        UpdateIndicatorColor();
    }

    protected override void OnDeactivated() => Show(false);

    protected override void OnValidTeleportChanged(bool valid) => UpdateIndicatorColor();

    private void Show(bool isShown)
    {
        foreach (var part in indicatorRrenderers)
            part.Enabled = isShown;
    }
}
