/*
 * Makes one scripted walk for each time its object is switched on. OnEnable evens out the spawns
 * and readies the player, OnFrame moves the capsule from point to point, and OnDisable gives back
 * tracking, weapons, needs and skills. Reaching the last point switches the object off, so a
 * finished walk and one that is cut short go through the same clean-up. The player field also
 * marks a walk that has really begun: it is null after a failed start and after the clean-up.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Development;

/// <summary>
/// Walks a player in a headset along a path, the same way on every run, while it is awake. The player cannot die on the way and needs
/// nothing, and what spawns does so as evenly as it can.
/// </summary>
public sealed class PlayerPathTester : Component
{
    private const float maxDistanceToReachPoint = 0.01f;
    private const float cameraHeight = 1.8f;
    private const float controllerHeight = 1;
    private const float ImmortalSeconds = 999999;
    private const float HighestStart = 50;
    private const int HealthPoints = 10000;
    private const int RegenerationPoints = 1000;

    public readonly WiredEvent OnStartRun = new();
    public readonly WiredEvent OnFinish = new();

    /// <summary>Two or more.</summary>
    internal List<Transform> pathPoints = [];

    internal LayerMask ground;

    /// <summary>
    /// The drivers that StopTracking switched off, kept so that OnDisable switches on the same
    /// ones.
    /// </summary>
    private readonly List<PLMTrackedPoseDriver> poseDrivers = [];
    private VRPlayerController? player;
    /// <summary>
    /// The saved character's own values, held from MakeSelfSufficient until OnDisable writes them
    /// back.
    /// </summary>
    private (int MaxHp, int HpRegen, int MovementSpeed) skills;
    private bool neededNothing;
    /// <summary>
    /// The point that is walked to. It starts at 1, because point 0 is only where the player is put
    /// down.
    /// </summary>
    private int pathPointIndex;
    private float verticalVelocity;
    private bool isFirstUpdate;

    private PLMPlayerController Rig => player!.PLMPlayerController;

    protected override void OnEnable()
    {
        player = PlayerIdentity.LocalPlayerInstance as VRPlayerController;
        if (player is null)
        {
            Log.Error("Only a player in a headset can be walked along a path.", this);
            // Leads to OnDisable, which finds no player and so neither restores anything nor
            // raises OnFinish.
            Object.SetActive(false);
            return;
        }

        isFirstUpdate = true;
        MakeSpawnsEven();
        MoveToStart();
        StopTracking();
        player.Inventory.HideWeapons(true);
        pathPointIndex = 1;
        // Comes after MoveToStart, since the direction is taken from where the capsule stands, and
        // after StopTracking, which resets the rotation.
        TurnToPathPoint();
        MakeSelfSufficient();
        OnStartRun.Raise();
    }

    protected override void OnFrame()
    {
        if (isFirstUpdate)
            player!.Health.GiveImmortality(ImmortalSeconds);
        isFirstUpdate = false;

        var capsule = Rig.CharacterController;
        if (capsule.IsGrounded)
            verticalVelocity = 0;
        // Added on the ground too, so the capsule is still pressed down a little: with a gravity
        // of -9.81 and a frame of 0.02 s the speed is about -0.2 and the move about -0.004.
        verticalVelocity += PhysicsWorld.Gravity.Y * Time.Delta;

        var way = (pathPoints[pathPointIndex].Position - capsule.Transform.Position).Flat;
        // The limit keeps the capsule from overshooting: at a speed of 5 and a frame of 0.02 s it
        // may go 0.1, but with 0.04 left it goes 0.04.
        var step = way.LimitedTo(Rig.RunSpeed * Time.Delta);
        capsule.Move(step with { Y = verticalVelocity * Time.Delta });
        // Measured again after the move, as something in the way may have shortened it. Height
        // doesn't count, so a point may hang above the ground.
        if ((pathPoints[pathPointIndex].Position - capsule.Transform.Position).Flat.Length() >= maxDistanceToReachPoint)
            return;

        // With three points the index goes from 1 to 2, and at 3 the walk is over.
        if (++pathPointIndex < pathPoints.Count)
            TurnToPathPoint();
        else
            Object.SetActive(false);
    }

    protected override void OnDisable()
    {
        if (player is null)
            return;

        poseDrivers.ForEach(static driver => driver.Enabled = true);
        player.Inventory.HideWeapons(false);
        player.Health.GiveImmortality(0);
        // Puts back what was set before the walk and not simply false, so a setting that was
        // already on stays on.
        GlobalSettings.disablePlayerNeeds = neededNothing;
        PlayerSaveController.CurrentPlayerSave.Skills.SetSkill(skills.MaxHp, skills.HpRegen, skills.MovementSpeed);
        player = null;
        OnFinish.Raise();
    }

    private static void MakeSpawnsEven()
    {
        foreach (var area in EnemySpawnersController.Current?.randomEnemySpawners ?? [])
        {
            area.EnableDemoSpawning = false;
            area.EnableTestPathSpawning = true;
            area.enemyCountSpawnConfiguration.automaticMaxZombieCount = false;
        }

        foreach (var agent in Stage.FindAll<AgentController>(includeInactive: true))
            agent.patrolDistance = 1;

        foreach (var spawner in Stage.FindAll<RandomCollectibleSpawner>(includeInactive: true))
        {
            foreach (var kind in spawner.itemsToBeSpawned)
            {
                // Both ends become the middle, so 2 to 6 turns into 4 to 4. A later walk finds 4
                // to 4 and leaves it so.
                var amount = (kind.amountToSpawnRange.Min + kind.amountToSpawnRange.Max) / 2;
                kind.amountToSpawnRange = (amount, amount);
            }

            spawner.InitializeSpawnerItems();
        }
    }

    private void MoveToStart()
    {
        // If there is no ground within reach below the first point, the player stays put and walks
        // from there.
        if (Probe.CastRay(new Ray(pathPoints[0].Position, Vector3.Down), out var hit, HighestStart, ground))
            player!.MoveToPosition(hit.Point);
    }

    private void StopTracking()
    {
        poseDrivers.Clear();
        StopTracking(Rig.Camera, cameraHeight);
        StopTracking(Rig.LeftControllerTransform, controllerHeight);
        StopTracking(Rig.RightControllerTransform, controllerHeight);
    }

    private void StopTracking(Transform tracked, float height)
    {
        // A hand lies in its controller, and only that is tracked.
        var driver = tracked.Object.GetInParents<PLMTrackedPoseDriver>()!;
        driver.Enabled = false;
        poseDrivers.Add(driver);
        driver.Transform.SetLocal(Vector3.Up * height, Quaternion.Identity);
    }

    private void MakeSelfSufficient()
    {
        var character = PlayerSaveController.CurrentPlayerSave;
        (neededNothing, GlobalSettings.disablePlayerNeeds) = (GlobalSettings.disablePlayerNeeds, true);
        // Must be read before SetSkill overwrites them, or the walk's values would be put back as
        // the player's own.
        skills = (character.Skills.MaxHp, character.Skills.HpRegen, character.Skills.MovementSpeed);
        character.Skills.SetSkill(HealthPoints, RegenerationPoints, 0);
        player!.PlayerNeedsController.GetController(PlayerStatType.Hunger)?.SatiateFully();
        player.PlayerNeedsController.GetController(PlayerStatType.Thirst)?.SatiateFully();
    }

    private void TurnToPathPoint()
    {
        var direction = (pathPoints[pathPointIndex].Position - Rig.CharacterController.Transform.Position).Flat;
        // A point straight above or below gives no direction to normalize, so the view stays as it
        // is.
        if (direction != Vector3.Zero)
            Rig.Camera.Forward = direction.Normalized;
    }
}
