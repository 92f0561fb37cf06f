namespace Verdane.Game.UI;

/// <summary>The menu that opens and closes character creation.</summary>
public interface ICharacterCustomization
{
    event Action? OnWindowVisibilityChanged;

    event Action? OnCustomizationFinished;

    bool CanCustomizeCharacter { get; }

    void CustomizeCharacter();
}
