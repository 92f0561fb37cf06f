using Verdane.Game.VrWeapons;

namespace Verdane.Content.Tests;

/// <summary>What the content check lets pass, and why.</summary>
internal static class Exemptions
{
    private const string OverTheShoulder = "For a body seen over its shoulder; each front-end moves, animates and films its own.";
    private const string PinsInTheWorld = "For pins that stand in a headset's world; from above they are drawn on the screen.";
    private const string VrOnly = "Of use only with a headset and hands.";
    private const string OpenedAsTargets = "Whatever opens a window is a pointer target, and PointedTarget has hands point at those.";
    private const string DevelopmentOnly = "Of use only in development scenes.";
    private const string NothingReadsIt = "Only holds values, which no code reads.";

    /// <summary>Clip events that a component can handle and that none of our clips has a use for.</summary>
    public static readonly HashSet<string> ClipEvents = [];

    /// <summary>Namespaces whose content is still to come.</summary>
    public static readonly HashSet<string> UnfinishedAreas = ["Verdane.Game.Pellam"];

    public static readonly Dictionary<Type, string> UnusedTypes = new()
    {
        // Foundation, saves, the session and the social side
        [typeof(TestLocalPlayer)] = DevelopmentOnly,
        [typeof(DevScaleObjectToHeight)] = DevelopmentOnly,
        [typeof(CustomAxes)] = VrOnly,
        [typeof(DefaultGameSceneLoader)] = VrOnly,
        [typeof(GameScenePassageBetween)] = "Unloads the scene behind the player, with all that was spawned in it and a full collection.",
        [typeof(LoadProperlySceneOnReconnect)] = "Swaps levels that replace each other, and the island is one.",
        [typeof(SyncPositionRotationRPC)] = "Moves an object at one stroke; whatever moves here shares its pose as it goes.",

        // The player and combat
        [typeof(OpenUIWindowInteractable)] = OpenedAsTargets,
        [typeof(StorageItemsProxy)] = OpenedAsTargets,
        [typeof(DominantHandIKRigEnabler)] = VrOnly,
        [typeof(HandFingersIKHolder)] = VrOnly,
        [typeof(HandRecoilController)] = VrOnly,
        [typeof(ItemHoldingHandsIKController)] = VrOnly,
        [typeof(MovingOffHandPositionAdjuster)] = VrOnly,
        [typeof(WeaponOffHandInteractable)] = VrOnly,
        [typeof(PlayerTalkController)] = VrOnly,
        [typeof(MapViewController)] = "Floats a map before a headset; on a screen the mini-map is part of the HUD.",
        [typeof(PlayerPositionSynchronizer)] = "Only a headset's capsule wanders away from the player's root.",
        [typeof(UICameraReceiver)] = "Only a headset has a camera of its own for the interface.",
        [typeof(SpecificIndicatorMaterialChanger)] = PinsInTheWorld,
        [typeof(SurfaceByRayIndicatorPlacer)] = PinsInTheWorld,
        [typeof(PlayerMovement)] = OverTheShoulder,
        [typeof(PlayerAnimatorController)] = OverTheShoulder,
        [typeof(PlayerAnimatorSync)] = OverTheShoulder,
        [typeof(FollowCameraBehavior)] = OverTheShoulder,
        [typeof(TPPCameraBehavior)] = OverTheShoulder,
        [typeof(ReceiveDamageEvents)] = DevelopmentOnly,
        [typeof(AmmoCost)] = "A yardstick for pricing, which no code reads.",
        [typeof(HoldLocalPlayerPositionOnSceneLoad)] = "For a scene that brings its own ground; all of ours load onto the island's.",

        // Guns in a headset
        [typeof(GrabbableSocketedCondition)] = "For a quest that waits for a loaded gun, of which there is none.",
        [typeof(RevolverChamberClosedCondition)] = "For a quest that waits for a loaded gun, of which there is none.",
        [typeof(RotationMovement)] = "For magazines that are rocked into place; ours go straight in.",

        // Enemies
        [typeof(ReachablePointsContainer)] = "Nothing reads its points.",
        [typeof(VehicleSpawnPointChecker)] = "Of use only with vehicles that players can call.",

        // The top-down front-end
        [typeof(ShootButtonInvoker)] = "Fires from a stick that aims, but aiming is automatic and nothing reads such a stick.",
        [typeof(VehicleButtonJoystick)] = "The pedals of a car. Cars drive themselves, and nothing seats a player in one.",
        [typeof(InputActionEnabler)] = "The game has one action asset, which InputController enables itself.",
        [typeof(PointerTargetSynchronizer)] = "Doors, chests, loot and hordes each share whether they can be used in their own state.",

        // Menus
        [typeof(FollowLocalPlayerSpaceGUIPositionController)] = VrOnly,
        [typeof(FollowPlayerGUI)] = VrOnly,
        [typeof(InteractionsUIController)] = VrOnly,
        [typeof(InteractionUIPositionSetter)] = VrOnly,
        [typeof(LoadingSphereController)] = VrOnly,
        [typeof(SliderVR)] = VrOnly,
        [typeof(UIDotController)] = VrOnly,
        [typeof(UIScrollController)] = VrOnly,
        [typeof(VRInteractButton)] = VrOnly,
        [typeof(VRPopupWindowsManager)] = VrOnly,
        [typeof(VRUIWindowsController)] = VrOnly,
        [typeof(LayoutSizeToContentAdjuster)] = "No code holds one, and rows and columns follow their children by themselves.",
        [typeof(UiRaycastPassthrough)] = "An overlay lets the pointer through by itself, unless it asks for it.",
        [typeof(OpenCharacterSelectionOnNewAccount)] = "MainMenuManagerBase opens character creation, which this would cover.",
        [typeof(WeaponStoreExhibit)] = NothingReadsIt,

        // The HUD
        [typeof(InfoSliderController)] = VrOnly,
        [typeof(VRCrosshairController)] = VrOnly,
        [typeof(ChineseIconChanger)] = "Swaps in pictures for Chinese texts, and the game has only English and Spanish ones.",
        [typeof(CanvasSortingFixer)] = "Canvases are sorted whenever one is shown, and need no nudge.",
        [typeof(DailyReward)] = NothingReadsIt,
        [typeof(GenericQuestSetupPanelController)] = NothingReadsIt,
        [typeof(GenericQuestSetupPanelTextsSetter)] = "Belongs to GenericQuestSetupPanelController.",

        // Quests
        [typeof(FirstNextQuestStrategy)] = "The quest manager has one strategy, and follows the quest of the lowest level.",
        [typeof(KillByWeaponTypeAchievement)] = "Nothing arms achievement quests.",
        [typeof(RewardsList)] = NothingReadsIt,
    };
}
