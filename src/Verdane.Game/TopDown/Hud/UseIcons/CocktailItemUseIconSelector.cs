namespace Verdane.Game.TopDown;

/// <summary>Gives an antidote the icon of the first listed effect that it has.</summary>
public sealed class CocktailItemUseIconSelector : UseIconSelector
{
    internal List<IconToBuffEffect> iconsWithType = [];

    protected override bool Suits(ItemBehavior item)
    {
        if (!item.ItemData.Attributes.HasFlag(ItemAttribute.IsAnAntidote))
            return false;
        icon = iconsWithType.Find(entry => item.ItemData.ItemEffects.Any(effect => effect.type == entry.BuffType))?.Icon;
        return icon is not null;
    }

    public sealed record IconToBuffEffect(Sprite Icon, BuffType BuffType);
}
