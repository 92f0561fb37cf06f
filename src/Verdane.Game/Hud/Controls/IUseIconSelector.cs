namespace Verdane.Game.Hud;

/// <summary>Recognises one kind of held item and gives the use button's icon for it.</summary>
public interface IUseIconSelector
{
    void OnSelectedItemChanged(ItemBehavior item);

    bool IsIconOfThisType();

    Sprite? GetIcon();
}
