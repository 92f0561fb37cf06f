namespace Verdane.Game.Items;

/// <summary>Teaches the recipes that everybody knows in a PVP room.</summary>
public sealed class PvpCraftingRecipesUnlocker : Component, IPvpSetupable
{
    internal List<CraftingRecipe> recipesToUnlock = [];

    public void SetupForPvp() => recipesToUnlock.ForEach(PlayerCraftingRecipesManager.Instance.UnlockRecipe);
}
