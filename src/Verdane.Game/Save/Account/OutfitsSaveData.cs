namespace Verdane.Game.Save;

/// <summary>The outfits bought and worn on one body.</summary>
public sealed class OutfitsSaveData
{
    [Stored("purchased")] public BoolByIdCollection Purchased { get; set; } = new();
    [Stored("equipped")] public BoolByIdCollection Equipped { get; set; } = new();
    [Stored("playerModelType")] public PlayerModelType PlayerModelType { get; set; }
}
