namespace Verdane.Game.Items;

/// <summary>Something whose figures the screens list.</summary>
public interface IItemStatDisplayable
{
    /// <summary>Each title is a text key.</summary>
    List<(string Title, float Value)> GetStatTitlesAndValues(int rank, int level, RarityType rarity);
}
