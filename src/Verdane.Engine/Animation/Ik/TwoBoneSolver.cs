namespace Verdane.Engine.Animation;

/// <summary>Bends an arm or a leg so that its tip reaches a point, or stretches towards it.</summary>
internal readonly record struct TwoBoneSolver(Transform Root, Transform Middle, Transform Tip)
{
    /// <param name="target">Where the tip should be.</param>
    /// <param name="hint">A point for the middle joint to bend towards; without one it bends the way it does already.</param>
    /// <param name="straightBend">The direction a limb that is quite straight bends in.</param>
    /// <param name="journal">Takes the changes.</param>
    public void Reach(Vector3 target, Vector3? hint, Vector3 straightBend, PoseJournal journal)
    {
        var (root, middle, tip) = (Root.Position, Middle.Position, Tip.Position);
        var upper = Vector3.Distance(root, middle);
        var lower = Vector3.Distance(middle, tip);
        var direction = (target - root).Normalized;
        var reach = Scalar.Clamp(Vector3.Distance(root, target), MathF.Abs(upper - lower), upper + lower);
        if (direction == Vector3.Zero || reach == 0)
            return;

        var swing = Quaternion.Between(tip - root, direction);
        var bend = (hint - root ?? swing * (middle - root)).OnPlane(direction);
        bend = (bend.Length() > upper * 0.01f ? bend : (swing * straightBend).OnPlane(direction)).Normalized;
        var along = (upper * upper - lower * lower + reach * reach) / (2 * reach);
        var joint = direction * along + bend * MathF.Sqrt(MathF.Max(0, upper * upper - along * along));

        journal.Turn(Root, Quaternion.Between(swing * (middle - root), joint) * swing * Root.Rotation);
        journal.Turn(Middle, Quaternion.Between(Tip.Position - Middle.Position, direction * reach - joint) * Middle.Rotation);
    }
}
