using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.Tests;

/// <summary>What the content check lets pass, and why.</summary>
internal static class Exemptions
{
    private const string OverTheShoulder = "For a body seen over its shoulder; each front-end moves, animates and films its own.";
    private const string NothingReadsIt = "Only holds values, which no code reads.";

    /// <summary>Clip events that a component can handle and that none of our clips has a use for.</summary>
    public static readonly HashSet<string> ClipEvents = [];

    public static readonly Dictionary<Type, string> UnusedTypes = new()
    {
        // Foundation, saves, the session and the social side
        [typeof(TestLocalPlayer)] = "For developers: stands in for the player where there is none.",
        [typeof(DevScaleObjectToHeight)] = "For developers: shrinks a body as its player ducks.",
        [typeof(DefaultGameSceneLoader)] = "Chooses between a tutorial level and the map, and the tutorial is played on the island.",
        [typeof(GameScenePassageBetween)] = "Unloads the scene behind the player, with all that was spawned in it and a full collection.",
        [typeof(LoadProperlySceneOnReconnect)] = "Swaps levels that replace each other, and the island is one.",
        [typeof(SyncPositionRotationRPC)] = "Moves an object at one stroke; whatever moves here shares its pose as it goes.",

        // The player and combat
        [typeof(PlayerPositionSynchronizer)] = "For a player whose capsule is a child of its own. Ours have it on themselves, and cannot lose it.",
        [typeof(SpecificIndicatorMaterialChanger)] = "For pins that are models; ours are pictures in every front-end.",
        [typeof(SurfaceByRayIndicatorPlacer)] = "Puts pins on the walls before them; ours are seen through walls.",
        [typeof(PlayerMovement)] = OverTheShoulder,
        [typeof(PlayerAnimatorController)] = OverTheShoulder,
        [typeof(PlayerAnimatorSync)] = OverTheShoulder,
        [typeof(FollowCameraBehavior)] = OverTheShoulder,
        [typeof(TPPCameraBehavior)] = OverTheShoulder,
        [typeof(AmmoCost)] = "A yardstick for pricing, which no code reads.",
        [typeof(HoldLocalPlayerPositionOnSceneLoad)] = "For a scene that brings its own ground; all of ours load onto the island's.",

        // Guns in a headset
        [typeof(RevolverChamberClosedCondition)] = "For a quest that waits for a loaded gun, of which there is none.",

        // Enemies
        [typeof(ReachablePointsContainer)] = "Nothing reads its points.",
        [typeof(VehicleSpawnPointChecker)] = "Of use only with vehicles that players can call.",

        // The top-down front-end
        [typeof(ShootButtonInvoker)] = "Fires from a stick that aims, but aiming is automatic and nothing reads such a stick.",
        [typeof(VehicleButtonJoystick)] = "The pedals of a car. Cars drive themselves, and nothing seats a player in one.",
        [typeof(InputActionEnabler)] = "The game has one action asset, which InputController enables itself.",
        [typeof(PointerTargetSynchronizer)] = "Doors, chests, loot and hordes each share whether they can be used in their own state.",

        // Menus
        [typeof(InteractionUIPositionSetter)] = "Carries a hint along with something that moves, and nothing that is used does.",
        [typeof(LayoutSizeToContentAdjuster)] = "No code holds one, and rows and columns follow their children by themselves.",
        [typeof(UiRaycastPassthrough)] = "An overlay lets the pointer through by itself, unless it asks for it.",
        [typeof(OpenCharacterSelectionOnNewAccount)] = "MainMenuManagerBase opens character creation, which this would cover.",
        [typeof(WeaponStoreExhibit)] = NothingReadsIt,

        // The HUD
        [typeof(ChineseIconChanger)] = "Swaps in pictures for Chinese texts, and the game has only English and Spanish ones.",
        [typeof(CanvasSortingFixer)] = "Canvases are sorted whenever one is shown, and need no nudge.",
        [typeof(DailyReward)] = NothingReadsIt,
        [typeof(GenericQuestSetupPanelController)] = NothingReadsIt,
        [typeof(GenericQuestSetupPanelTextsSetter)] = "Belongs to GenericQuestSetupPanelController.",

        // Physics hands
        [typeof(PLMDontDestroy)] = "What outlives a scene says so itself.",
        [typeof(PLMHandGrabOnStart)] = "Hands start with what the equipment slots hold.",
        [typeof(PLMParentOnStart)] = "Content is built in its place.",

        // Quests
        [typeof(FirstNextQuestStrategy)] = "The quest manager has one strategy, and follows the quest of the lowest level.",
        [typeof(KillByWeaponTypeAchievement)] = "Nothing arms achievement quests.",
        [typeof(RewardsList)] = NothingReadsIt,
    };
}
