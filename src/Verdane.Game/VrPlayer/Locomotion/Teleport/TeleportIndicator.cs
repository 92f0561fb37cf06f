using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Marks where a teleport would end, in a colour for what it would be: a walk, a sprint, or nothing yet. The curve has it too.</summary>
public sealed class TeleportIndicator : PLMTeleportMarker
{
    internal Color cooldownColor;
    internal Color walkingColor;
    internal Color sprintigColor;

    protected override Color Color => GetColor();

    public Color GetColor()
    {
        var teleporter = (PLMTeleporterWithCooldown)Teleporter;
        return teleporter.IsOnCooldown ? cooldownColor
            : !teleporter.IsTeleportValid ? InvalidColor
            : teleporter.IsSprintingDistance ? sprintigColor
            : walkingColor;
    }

    public void UpdateIndicatorColor()
    {
        UpdateMaterials();
        Teleporter.LineRenderer.Color = Color;
        Teleporter.DownRenderer?.Color = Color;
    }

    protected override void OnCreate() => OnDeactivated();

    protected override void OnActivated()
    {
        base.OnActivated();
        UpdateIndicatorColor();
    }

    protected override void OnValidTeleportChanged(bool valid) => UpdateIndicatorColor();
}
