using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A lookout to climb up to and to slide down from.</summary>
internal static class YardClimbing
{
    public static void Add(SceneObject lookout)
    {
        lookout.AddSolid(YardModels.Lookout);
        foreach (var mark in YardModels.Lookout.MarksNamed("Board"))
            ClimbingHolds.AddStep(lookout.Child("Board", mark), YardModels.ClimbingBoard, SurfaceType.Wood);
        foreach (var mark in YardModels.Lookout.MarksNamed("Rung"))
            ClimbingHolds.AddStep(lookout.Child("Rung", mark), ClimbingHolds.Rung, SurfaceType.Metal);

        foreach (var side in lookout.Child("Slide", YardModels.Lookout.Mark("Slide")).AddSolid(YardModels.Slide).GetAllInChildren<BoxCollider>())
        {
            side.Material = SurfaceMaterial.Frictionless;
            side.Object.Add(new PLMInvalidTeleport());
        }

        AddPole(lookout.Child("Pole", YardModels.Lookout.Mark("Pole")));
    }

    /// <summary>A hand that pulls the trigger loosens its grip, and slides along it.</summary>
    private static void AddPole(SceneObject pole)
    {
        pole.Add(new CapsuleCollider
        {
            Radius = 0.03f, Height = YardModels.LookoutHeight + 1, Center = Vector3.Up * (YardModels.LookoutHeight + 1) / 2,
        });

        // Only a body of its own sets the hand's limits, from end to end.
        pole.Add(new Body { IsKinematic = true });
        ClimbingHolds.AddHold(pole, YardModels.SlidePole, SurfaceType.Metal).BreakDistance = YardModels.LookoutHeight + 1;
        var middle = YardModels.LookoutHeight / 2;
        var point = pole.AddGrabPoints(YardModels.SlidePole, holds: Holds.Handle(Vector3.Up * middle)).GetInChildren<PLMPosableGrabPoint>()!;
        (point.IsLineGrab, point.IsForceGrabbable, point.OneHandOnly) = (true, false, false);
        point.LineStart = point.Object.Child("Start").At(0, 0.2f - middle, 0).Transform;
        point.LineEnd = point.Object.Child("End").At(0, middle + 0.6f, 0).Transform;
    }
}
