/*
 * Holds a table from types to the reason why each may go without a use. The entries fall into
 * three groups: aids for developers, things that nothing in the game calls on, and things whose
 * work is done elsewhere or isn't wanted. The reason is for readers, and the type is the key.
 */
using Verdane.Development;

namespace Verdane.Content.Tests;

/// <summary>What the content check lets pass, and why.</summary>
internal static class Exemptions
{
    /// <summary>
    /// The keys are real types and not names, so renaming a class carries over to its entry, and
    /// deleting one stops the build until its entry goes too. Entries are set by index, so a second
    /// one for the same type would replace the first reason without an error.
    /// </summary>
    public static readonly Dictionary<Type, string> UnusedTypes = new()
    {
        // For developers
        [typeof(DevScaleObjectToHeight)] = "Shrinks a body as its player ducks.",
        [typeof(TestLocalPlayer)] = "Stands in for the player where there is none.",

        // Nothing in the game reads, opens, starts or carries them
        [typeof(AmmoCost)] = "Numbers for the price of ammunition. Each weapon has its own.",
        [typeof(DailyReward)] = "Describes a gift of the calendar, which gives items.",
        [typeof(GenericQuestSetupPanelController)] = "A panel for the size of an errand, which nothing opens.",
        [typeof(GenericQuestSetupPanelTextsSetter)] = "The texts of that panel.",
        [typeof(KillByWeaponTypeAchievement)] = "A quest that nothing starts.",
        [typeof(LootboxKeysGiver)] = "Pays in keys, and there is nothing to open with them.",
        [typeof(LootboxKeysReward)] = "Pays in keys for each new level, and there is nothing to open with them.",
        [typeof(ReachablePointsContainer)] = "Points that nothing asks for.",
        [typeof(RewardsList)] = "Rewards that nothing draws from.",
        [typeof(VehicleButtonJoystick)] = "The pedals of a car. Nobody can get into one.",
        [typeof(WeaponStoreExhibit)] = "The number of a weapon, which nothing reads.",

        // The engine or the island does without them
        [typeof(CanvasSortingFixer)] = "Has a canvas sorted anew as it is shown. The engine puts the one shown last in front.",
        [typeof(ChineseIconChanger)] = "Swaps the pictures in a text for those who read Chinese. The game speaks English and Spanish.",
        [typeof(FirstNextQuestStrategy)] = "One of two ways to choose the next quest. The island goes by the lowest level.",
        [typeof(LayoutSizeToContentAdjuster)] = "Makes a row or a column as long as its children. The engine does that for each of them.",
    };
}
