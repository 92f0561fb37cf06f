namespace Verdane.Game.Items;

/// <summary>Stops simulating an item that has lain still for a while.</summary>
public sealed class ItemAfterDropStateChanger : Component
{
    [Wired] internal ItemPhysicsController physicsController;
    internal float timeToTurnKinematic = 15;

    /// <summary>The largest squared distance moved in one step that still counts as lying still.</summary>
    internal float positionThreshold = 0.01f;

    /// <summary>When not empty, the item must lie on one of these layers.</summary>
    internal LayerMask turnKinematicMaks;

    internal bool disablePhysicsOnStart;

    private readonly HashSet<Collider> turnKinematicColliders = [];
    private float kinematicTurnTimer;
    private Vector3 previousPosition;

    /// <summary>A locked item keeps simulating.</summary>
    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            if (value)
                physicsController.SetGravity(true);
        }
    }

    protected override void OnStart()
    {
        if (disablePhysicsOnStart)
            physicsController.EnablePhysicsReactions(false);
    }

    protected override void OnDisable()
    {
        turnKinematicColliders.Clear();
        kinematicTurnTimer = 0;
    }

    protected override void OnContactEnter(in Contact contact)
    {
        if (turnKinematicMaks.Contains(contact.Other.Object.Layer))
            turnKinematicColliders.Add(contact.Other);
    }

    protected override void OnContactExit(in Contact contact) => turnKinematicColliders.Remove(contact.Other);

    protected override void OnPhysicsStep()
    {
        if (physicsController.IsRigidbodyKinematic || IsLocked || GameManager.Current is not { IsGameReady: true })
        {
            kinematicTurnTimer = 0;
            return;
        }

        var isStill = Vector3.DistanceSquared(previousPosition, Transform.Position) <= positionThreshold;
        var isSupported = turnKinematicMaks == LayerMask.None || turnKinematicColliders.Count > 0;
        previousPosition = Transform.Position;
        kinematicTurnTimer = isStill && isSupported ? kinematicTurnTimer + Time.Delta : 0;
        if (kinematicTurnTimer >= timeToTurnKinematic)
            physicsController.SetGravity(false);
    }
}
