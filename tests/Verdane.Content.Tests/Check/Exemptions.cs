using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.Tests;

/// <summary>What the content check lets pass, and why.</summary>
internal static class Exemptions
{
    /// <summary>Clip events that a component can handle and that none of our clips has a use for.</summary>
    public static readonly HashSet<string> ClipEvents = [];

    public static readonly Dictionary<Type, string> UnusedTypes = new()
    {
        // For developers
        [typeof(DevScaleObjectToHeight)] = "Shrinks a body as its player ducks.",
        [typeof(TestLocalPlayer)] = "Stands in for the player where there is none.",

        // They only hold values or parts, and no rule of the game asks for them
        [typeof(AmmoCost)] = "Weapons have their own prices for ammunition.",
        [typeof(DailyReward)] = "The gifts of each day are items.",
        [typeof(GenericQuestSetupPanelController)] = "The parts of a panel that nothing opens.",
        [typeof(GenericQuestSetupPanelTextsSetter)] = "Belongs to that panel.",
        [typeof(KillByWeaponTypeAchievement)] = "A quest that nothing starts.",
        [typeof(ReachablePointsContainer)] = "What spawns looks for its own way to the players.",
        [typeof(RewardsList)] = "Kits and reward givers have lists of their own.",
        [typeof(WeaponStoreExhibit)] = "The number of a weapon.",

        // Of several that do the same, a scene uses one
        [typeof(DefaultGameSceneLoader)] = "For a game whose tutorial is a level of its own; ours takes place on the island.",
        [typeof(FirstNextQuestStrategy)] = "The island follows the quest of the lowest level.",

        // The game has nothing for them to work on
        [typeof(CanvasSortingFixer)] = "Canvases are sorted whenever one is shown.",
        [typeof(ChineseIconChanger)] = "Swaps in pictures for Chinese texts; there are only English and Spanish ones.",
        [typeof(LayoutSizeToContentAdjuster)] = "Rows and columns follow their children by themselves.",
        [typeof(PlayerAnimatorSync)] = "For other players who are seen over the shoulder; one is alone in the menu's camp.",
        [typeof(PlayerPositionSynchronizer)] = "For a player whose capsule is a child that walks away from the root; ours is on the root.",
        [typeof(PointerTargetSynchronizer)] = "Doors, chests, loot and hordes each share whether they can be used in their own state.",
        [typeof(VehicleButtonJoystick)] = "The pedals of a car. Cars drive themselves, and nothing seats a player in one.",
    };
}
