using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Both hands laid on a thing in the same way.</summary>
/// <param name="Point">Between the two, where the grab point goes. The poses are relative to it.</param>
/// <param name="Pulled">With the first finger bent further, for what has a trigger.</param>
internal sealed record FittedGrip(Vector3 Point, PLMHandPose Pose, PLMHandPose? Pulled)
{
    private const float TriggerTravel = 14;

    public static FittedGrip Of(Model model, float scale, Hold hold)
    {
        var right = GripFitter.Fit(model.Mesh, scale, hold, isLeft: false);
        var left = GripFitter.Fit(model.Mesh, scale, hold, isLeft: true);
        var leftPosition = hold.Mirrored(left.Root.Position);
        var point = (right.Root.Position + leftPosition) / 2;

        PLMHandPose Pose(string name, Func<HandShape, HandShape> change) => new()
        {
            AssetName = name,
            RightHand = HandPoses.Data(change(right.Shape), right.Root with { Position = right.Root.Position - point }, isLeft: false),
            LeftHand = HandPoses.Data(
                change(left.Shape), left.Root with { Position = HandRig.Mirrored(leftPosition - point) }, isLeft: true),
        };

        return new FittedGrip(
            point,
            Pose($"{model.Name} in hand", shape => shape),
            hold.Grip != Grips.Trigger ? null : Pose($"{model.Name} fired", shape => shape with
            {
                Index = shape.Index with { Middle = shape.Index.Middle + TriggerTravel, Tip = shape.Index.Tip + TriggerTravel },
            }));
    }
}
