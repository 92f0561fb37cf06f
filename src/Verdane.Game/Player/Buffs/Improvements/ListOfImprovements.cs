namespace Verdane.Game.Player;

/// <summary>The improvement effects, one shared object of each kind.</summary>
public sealed class ListOfImprovements : DataAsset
{
    internal List<IImprovementBuffLogic> buffsLogic = [];

    public IImprovementBuffLogic? GetBuffLogic(BuffType type) => buffsLogic.Find(logic => logic.Type == type);
}
