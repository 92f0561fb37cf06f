using System.Collections.Concurrent;
using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Gives things the places and finger poses by which hands hold them.</summary>
internal static class GrabPointTemplates
{
    private static readonly ConcurrentDictionary<(Model, float, Hold), Lazy<FittedGrip>> Fitted = new();

    /// <summary>
    /// Adds the grab points for a model that is shown at this object's origin. Without any holds they are those that suit the model.
    /// </summary>
    public static SceneObject AddGrabPoints(this SceneObject root, Model model, float scale = 1, params IEnumerable<Hold> holds)
    {
        var points = root.Child("GrabPoints");
        points.Add(new PLMGrabPoints());
        var isUsual = true;
        foreach (var hold in holds.Any() ? holds : Holds.Of(model, scale))
        {
            var grip = FittedGrip(model, scale, hold);
            AddPoint(points, grip, new Pose(grip.Point, Quaternion.Identity), isUsual);
            for (var yaw = 90; yaw < 360 && hold.Axis is { } axis; yaw += 90)
                AddPoint(points, grip, new Pose(axis, yaw) * new Pose(grip.Point - axis, Quaternion.Identity), isUsual);
            isUsual = false;
        }

        return points;
    }

    /// <summary>Works out the grips of a model ahead of its first use. It takes a few milliseconds and may run on any thread.</summary>
    public static void Prepare(Model model, float scale = 1)
    {
        foreach (var hold in Holds.Of(model, scale))
            FittedGrip(model, scale, hold);
    }

    private static FittedGrip FittedGrip(Model model, float scale, Hold hold) => Fitted.GetOrAdd(
        (model, scale, hold), static key => new(() => Vr.FittedGrip.Of(key.Item1, key.Item2, key.Item3))).Value;

    /// <param name="points">The parent of them all.</param>
    /// <param name="grip">What the hand does there.</param>
    /// <param name="place">Where it is.</param>
    /// <param name="isUsual">Whether a thing that flies into the hand may arrive by it. A rifle does not by its fore-end.</param>
    private static void AddPoint(SceneObject points, FittedGrip grip, Pose place, bool isUsual)
    {
        var point = points.Child(points.Children.IsEmpty ? "Grip" : "Further grip");
        point.Transform.SetLocal(place.Position, place.Rotation);
        var poser = point.Add(new PLMHandPoser { PrimaryPose = new PLMHandPoseBlend { Pose = grip.Pose } });
        if (grip.Pulled is { } pulled)
        {
            poser.Blends.Add(new PLMHandPoseBlend
            {
                Pose = pulled,
                Mask = PLMHandPoseMask.Index,
                Type = BlendType.FloatParameter,
                ButtonParameter = true,
                Button = PLMButtons.Trigger,
            });
        }

        point.Add(new PLMPosableGrabPoint { HandPoser = poser, OneHandOnly = true, IsForceGrabbable = isUsual });
    }
}
