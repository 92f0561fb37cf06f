/*
 * MainMenuManager finds a view by these values, and MenuViewShortcut opens one by them. A field
 * left unset means PlayerOverview, which is zero.
 */
namespace Verdane.Game.UI;

/// <summary>The pages of the menu.</summary>
public enum MenuViewType
{
    PlayerOverview = 0,
    Inventory = 1,
    Settings = 2,
    Skills = 3,
    Quests = 4,
    Iap = 5,
    Crafting = 6,
    Map = 7,
    Scoreboard = 8,
    Ranking = 9,
    WeaponOverview = 10,
    CharacterSelection = 11,
    Shop = 12,
    OutfitsOverview = 13,
    Leave = 14,
    SaveSlotSelection = 15,
    Guide = 16,
}
