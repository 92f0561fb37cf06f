namespace Verdane.Game.UI;

/// <summary>Gives a plain thing in the world a name and an icon for the item panel.</summary>
public sealed class CustomItemDisplayableData : Component, IInGameItemDisplayable
{
    internal Sprite? icon;
    internal string nameLocalizationKey = "";
    internal InteractionType interactionType;

    public InteractionType InteractionType => interactionType;

    public string GetName() => LocalizationController.Text(nameLocalizationKey);

    public Sprite? GetIcon() => icon;

    public float? GetOffset() => null;
}
