namespace Verdane.Game.Pellam;

/// <summary>How a blade stabs.</summary>
public sealed class PLMStabberSettings : DataAsset
{
    /// <summary>The least cosine between the blade and the way straight in.</summary>
    public float AngleThreshold { get; set; } = 0.5f;

    /// <summary>The share of friction that it is spared.</summary>
    public float Sharpness { get; set; } = 0.3f;

    /// <summary>How far out of the wound its tip must be to have left it.</summary>
    public float UnstabThreshold { get; set; } = 0.01f;

    /// <summary>How long a new stab lasts at least.</summary>
    public float UnstabDelay { get; set; } = 0.25f;

    public int AllowedStabs { get; set; } = 5;

    /// <summary>How far it can be levered sideways before it comes out.</summary>
    public float PerpendicularThreshold { get; set; } = 0.2f;
}
