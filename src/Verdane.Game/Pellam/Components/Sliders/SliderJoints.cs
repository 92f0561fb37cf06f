namespace Verdane.Game.Pellam;

/// <summary>
/// Keeps a body on a straight track, and pulls it back to the start. Each of the two joints lets it stray from one end by the length of
/// the track, in both directions, so that together they leave just the track.
/// </summary>
internal sealed class SliderJoints
{
    private readonly SixAxisJoint main;

    public SliderJoints(Body body, PLMAxis axis, Body? connectedBody, Vector3 start, Vector3 end)
    {
        var axisVector = axis.GetVector();
        body.Transform.LocalPosition = start;
        body.HasGravity = false;
        main = Join(start);
        Join(end);

        SixAxisJoint Join(Vector3 anchor)
        {
            var place = body.Transform.Parent?.ToWorldPoint(anchor) ?? anchor;
            return body.Object.Add(new SixAxisJoint
            {
                Axis = axisVector,
                SecondaryAxis = PLMUtilities.OrthogonalVector(axisVector),
                ConnectedBody = connectedBody,
                ConnectedAnchor = connectedBody?.Transform.ToLocalPoint(place) ?? place,
                SlideX = JointFreedom.Limited,
                SlideY = JointFreedom.Locked,
                SlideZ = JointFreedom.Locked,
                Turns = JointFreedom.Locked,
                SlideLimit = new(Vector3.Distance(start, end), ContactDistance: 0.01f),
            });
        }
    }

    public void Drive(float spring, float damper) => main.XDrive = new SpringDrive(spring, damper, spring > 0 ? spring : float.PositiveInfinity);
}
