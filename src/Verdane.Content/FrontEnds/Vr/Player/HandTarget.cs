namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What a hand follows: a place on its controller that a drawn bow may shift, and in it one that shots kick.</summary>
internal sealed class HandTarget
{
    public HandTarget(SceneObject controller)
    {
        // The hand is tied to a body of its own further in, and the regions on the controller need one as well.
        controller.Add(new Body { IsKinematic = true });
        var place = controller.Child("Hand place");
        place.Add(new Rig { Weight = 0 });
        var (rest, kick) = (place.Child("Before the kick").Transform, place.Child("Kick").Transform);
        var target = place.Child("Hand target");
        Transform = target.Transform;
        Recoil = place.Add(new HandRecoilController
        {
            sourceA = rest, sourceB = kick, blendConstraint = target.Add(new BlendRule { From = rest, To = kick }),
        });
    }

    public Transform Transform { get; }

    public HandRecoilController Recoil { get; }
}
