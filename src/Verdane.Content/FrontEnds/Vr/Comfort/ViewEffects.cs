using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What covers parts of the view: wounds, the tunnel that steadies a moving player, and the dark between two places.</summary>
internal static class ViewEffects
{
    /// <summary>How far before the eyes the tunnel stands, and how far its corners then are from the middle.</summary>
    private const float TunnelDistance = 0.1f;
    private const float TunnelRadius = 0.125f;

    private static readonly Sprite Hit = ScreenEffects.Edges("HitEdges", ScreenEffects.Blood.WithAlpha(0.65f), reach: 0.38f);
    private static readonly Sprite Dying = ScreenEffects.Edges("DyingEdges", ScreenEffects.Blood.WithAlpha(0.55f), reach: 0.24f);
    private static readonly Sprite Burning = ScreenEffects.Edges("BurningEdges", Color.Hex(0xE0701A).WithAlpha(0.5f), reach: 0.4f);

    /// <summary>It stays for as long as the poison does, and so leaves more of the view clear.</summary>
    private static readonly Sprite Poisoned = ScreenEffects.Edges("PoisonedEdges", Palette.Toxic.WithAlpha(0.4f), reach: 0.2f);

    public static List<ScreenEffectBase> Add(SceneObject root) =>
    [
        AddWounds(root.Child("HitEdges")),
        AddTunnel(root.Child("Tunnel")),
        ScreenEffects.AddJourneyFade(root.Child("TeleportFade"), new TeleportFadeOut()),
    ];

    private static PlayerDamageIndicator AddWounds(SceneObject root)
    {
        var indicator = new PlayerDamageIndicator();
        root.Veil(
            HudOrders.Effects,
            ScreenEffects.Edging("LowHealth", Dying).As(out var dying).Group(out indicator.lowHPVignette),
            ScreenEffects.Edging("Hit", Hit).As(out var hit).Group(out indicator.defaultDamageTypeVignette),
            ScreenEffects.Edging("Burning", Burning).Group(out var burning),
            ScreenEffects.Edging("Poisoned", Poisoned).Group(out var poisoned));
        ScreenEffects.AddRegional(root, dying, hit);
        indicator.specialDamageTypeVignettes =
        [
            new(DamageType.Ignite, burning), new(DamageType.AcidBurn, poisoned), new(DamageType.Poisoning, poisoned),
        ];
        return root.Add(indicator);
    }

    private static MovementTunnelingVision AddTunnel(SceneObject root)
    {
        var ring = root.Child("Ring").OnLayer(LayerType.AlwaysOnTopUI);
        return root.Add(new MovementTunnelingVision
        {
            vigniette = ring.Add(new VignetteRing { FullRadius = TunnelRadius }),
            cameraOffset = Vector3.UnitZ * TunnelDistance,
            intensityLevels = [1, 0.75f, 0.55f, 0.4f],
            featheringCorrelation = Curve.Linear((0, 0.15f), (1, 0.4f)),
            rotationTypesVignette = [new(RotationType.Smooth, true), new(RotationType.Snap, false), new(RotationType.None, false)],
        });
    }
}
