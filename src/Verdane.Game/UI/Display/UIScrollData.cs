namespace Verdane.Game.UI;

/// <summary>How far a drag must go before a list scrolls, and how softly it then follows.</summary>
public sealed class UIScrollData : DataAsset
{
    internal float deadzoneRadius = 50;
    internal float smoothingFactor = 0.4f;
}
