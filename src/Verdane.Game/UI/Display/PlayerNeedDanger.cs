namespace Verdane.Game.UI;

/// <summary>From where on a need is shown as dangerous, and how.</summary>
public sealed class PlayerNeedDanger
{
    [Wired] internal FontMaterialId normalMaterial;
    [Wired] internal FontMaterialId dangerMaterial;
    internal PlayerStatType statType;
    internal float dangerValue;
    internal ValueChangeType changeType;
    internal Color normalColor;
    internal Color dangerColor;
}
