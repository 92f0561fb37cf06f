namespace Verdane.Game.Enemies;

/// <summary>Keeps the shape that takes the shots with a body that is getting up, since that lies beside the spot where it will stand.</summary>
public sealed class RisingTrunk : Component
{
    [Wired] internal Enemy enemy;
    [Wired] internal CapsuleCollider trunk;
    [Wired] internal Transform chest;

    private Vector3 standing;

    protected override void OnCreate()
    {
        standing = trunk.Center;
        enemy.OnInstantiateDataReceived += () => Enabled = true;
    }

    /// <summary>After the animation, which moves the chest.</summary>
    protected override void OnLateFrame()
    {
        Enabled = enemy.animator.IsRising;
        trunk.Center = Enabled ? standing + Transform.ToLocalPoint(chest.Position).Flat : standing;
    }
}
