namespace Verdane.Game.Items;

/// <summary>One thing that eating or drinking an item does.</summary>
public sealed class ItemEffectsData
{
    internal float valueToRestore;
    internal float restoreDurationTime;
    internal BuffType type;

    public float AffectValue => valueToRestore;

    public float RestoreDurationTime => restoreDurationTime;

    public BuffType Type => type;
}
