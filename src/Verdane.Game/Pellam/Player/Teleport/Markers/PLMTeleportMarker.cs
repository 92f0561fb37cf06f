namespace Verdane.Game.Pellam;

/// <summary>A ring on the ground with an arrow and a shaft of light, in a colour that tells whether one can go there.</summary>
public class PLMTeleportMarker : PLMTeleportMarkerBase
{
    [Wired] public MeshVisual Arrow { get; set; }

    [Wired] public MeshVisual Ring { get; set; }

    [Wired] public MeshVisual Cylinder { get; set; }

    /// <summary>Whether the marker has the colours of the teleporter's line rather than its own.</summary>
    public bool UseTeleporterColors { get; set; } = true;

    public Color ValidColor { get; set; }

    public Color InvalidColor { get; set; }

    protected virtual Color Color => (UseTeleporterColors, IsTeleportValid) switch
    {
        (true, true) => Teleporter.ValidColor,
        (true, false) => Teleporter.InvalidColor,
        (false, true) => ValidColor,
        (false, false) => InvalidColor,
    };

    protected override void OnActivated() => Show(true);

    protected override void OnDeactivated() => Show(false);

    protected override void OnValidTeleportChanged(bool valid) => UpdateMaterials();

    protected virtual void UpdateMaterials() => Ring.Tint = Arrow.Tint = Cylinder.Tint = Color;

    private void Show(bool shown)
    {
        Arrow.Object.SetActive(shown);
        Ring.Object.SetActive(shown);
        Cylinder.Object.SetActive(shown);
    }
}
