namespace Verdane.Game.Appearance;

/// <summary>Another finish for a weapon, and its price.</summary>
public sealed class WeaponSkin
{
    public Material? MaterialHighQuality { get; init; }

    public Material? MaterialLowQuality { get; init; }

    public CurrencyType PurchaseType { get; init; }

    public int Price { get; init; }

    public Sprite? SkinImage { get; init; }
}
