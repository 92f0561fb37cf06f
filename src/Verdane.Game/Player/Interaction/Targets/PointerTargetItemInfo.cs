namespace Verdane.Game.Player;

/// <summary>What the panel above a target says, for a target that is no item.</summary>
public sealed class PointerTargetItemInfo : Component, IItemInfoDisplayable, IInGameItemDisplayable
{
    internal Sprite? icon;
    internal string nameKey = "";
    internal float offset;
    internal InteractionType interactionType;

    public InteractionType InteractionType => interactionType;

    public IInGameItemDisplayable GetInfo() => this;

    public string GetName() => LocalizationController.Text(nameKey);

    public Sprite? GetIcon() => icon;

    public float? GetOffset() => offset;
}
