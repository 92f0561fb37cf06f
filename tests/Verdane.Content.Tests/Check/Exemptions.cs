using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.Tests;

/// <summary>What the content check lets pass, and why.</summary>
internal static class Exemptions
{
    private const string NothingReadsIt = "Only holds values, which nothing reads.";

    /// <summary>Clip events that a component can handle and that none of our clips has a use for.</summary>
    public static readonly HashSet<string> ClipEvents = [];

    public static readonly Dictionary<Type, string> UnusedTypes = new()
    {
        // For developers
        [typeof(TestLocalPlayer)] = "Stands in for the player where there is none.",
        [typeof(DevScaleObjectToHeight)] = "Shrinks a body as its player ducks.",

        // Nothing reads or starts them
        [typeof(AmmoCost)] = NothingReadsIt,
        [typeof(DailyReward)] = NothingReadsIt,
        [typeof(GenericQuestSetupPanelController)] = NothingReadsIt,
        [typeof(GenericQuestSetupPanelTextsSetter)] = "Belongs to GenericQuestSetupPanelController.",
        [typeof(KillByWeaponTypeAchievement)] = "Nothing arms achievement quests.",
        [typeof(ReachablePointsContainer)] = NothingReadsIt,
        [typeof(RewardsList)] = NothingReadsIt,
        [typeof(WeaponStoreExhibit)] = NothingReadsIt,

        // For what the game does not have
        [typeof(ChineseIconChanger)] = "Swaps in pictures for Chinese texts; there are only English and Spanish ones.",
        [typeof(DefaultGameSceneLoader)] = "For a game whose tutorial is a level of its own; ours takes place on the island.",
        [typeof(PlayerAnimatorSync)] = "For other players who are seen over the shoulder; one is alone in the menu's camp.",
        [typeof(PlayerPositionSynchronizer)] = "For a player whose capsule is a child that walks away from the root; ours is on the root.",
        [typeof(SpecificIndicatorMaterialChanger)] = "For pins that are models. Ours are seen through walls, where a model would lose its shape.",
        [typeof(VehicleButtonJoystick)] = "The pedals of a car. Cars drive themselves, and nothing seats a player in one.",
        [typeof(VehicleSpawnPointChecker)] = "For vehicles that players can call.",

        // One of several ways, where the game goes another
        [typeof(CanvasSortingFixer)] = "Canvases are sorted whenever one is shown.",
        [typeof(FirstNextQuestStrategy)] = "The quest manager follows the quest of the lowest level.",
        [typeof(LayoutSizeToContentAdjuster)] = "Rows and columns follow their children by themselves.",
        [typeof(PointerTargetSynchronizer)] = "Doors, chests, loot and hordes each share whether they can be used in their own state.",
        [typeof(SurfaceByRayIndicatorPlacer)] = "Changes how deep in the view a pin stands, which only a headset's two pictures would show.",
        [typeof(SyncPositionRotationRPC)] = "Moves an object at one stroke; whatever moves here shares its pose as it goes.",
        [typeof(UiRaycastPassthrough)] = "An overlay lets the pointer through unless it asks for it.",
    };
}
