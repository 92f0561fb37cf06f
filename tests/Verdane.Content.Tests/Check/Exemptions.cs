using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.Tests;

/// <summary>What the content check lets pass, and why.</summary>
internal static class Exemptions
{
    private const string OverTheShoulder = "For a player who is seen over the shoulder, as in neither front-end.";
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
        [typeof(FollowCameraBehavior)] = OverTheShoulder,
        [typeof(InteractionUIPositionSetter)] = "Carries a hint along with something that moves, and nothing that is used does.",
        [typeof(PlayerAnimatorController)] = OverTheShoulder,
        [typeof(PlayerAnimatorSync)] = OverTheShoulder,
        [typeof(PlayerMovement)] = OverTheShoulder,
        [typeof(PlayerPositionSynchronizer)] = "For a player whose capsule walks apart from its root.",
        [typeof(RevolverChamberClosedCondition)] = "For a quest that waits until a revolver is shut.",
        [typeof(SpecificIndicatorMaterialChanger)] = "For pins that are models; ours are pictures.",
        [typeof(TPPCameraBehavior)] = OverTheShoulder,
        [typeof(VehicleButtonJoystick)] = "The pedals of a car. Cars drive themselves, and nothing seats a player in one.",
        [typeof(VehicleSpawnPointChecker)] = "For vehicles that players can call.",

        // One of several ways, where the game goes another
        [typeof(CanvasSortingFixer)] = "Canvases are sorted whenever one is shown.",
        [typeof(FirstNextQuestStrategy)] = "The quest manager follows the quest of the lowest level.",
        [typeof(InputActionEnabler)] = "InputController enables the game's one action asset itself.",
        [typeof(LayoutSizeToContentAdjuster)] = "Rows and columns follow their children by themselves.",
        [typeof(OpenCharacterSelectionOnNewAccount)] = "MainMenuManagerBase opens character creation.",
        [typeof(PLMDontDestroy)] = "What outlives a scene says so itself.",
        [typeof(PLMHandGrabOnStart)] = "Hands start with what the equipment slots hold.",
        [typeof(PLMParentOnStart)] = "Content is built in its place.",
        [typeof(PointerTargetSynchronizer)] = "Doors, chests, loot and hordes each share whether they can be used in their own state.",
        [typeof(ShootButtonInvoker)] = "Fires from a stick that aims; a phone has a button, and aims by itself.",
        [typeof(SurfaceByRayIndicatorPlacer)] = "Puts pins on the walls before them; ours are seen through walls.",
        [typeof(SyncPositionRotationRPC)] = "Moves an object at one stroke; whatever moves here shares its pose as it goes.",
        [typeof(UiRaycastPassthrough)] = "An overlay lets the pointer through unless it asks for it.",
    };
}
