namespace Verdane.Game.VrPlayer;

/// <summary>The look that one kind of damage has.</summary>
public sealed record DamageTypeVignette(DamageType damageType, UiGroup vignette);
