using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Makes things solid to hands, and has them taken up and thrown.</summary>
internal static class LooseThings
{
    private const float SecondsToCatch = 2;

    /// <summary>A collider round all that is drawn of a model, on the very object, where hands look for it.</summary>
    public static BoxCollider AddBox(this SceneObject owner, Model model) =>
        owner.Add(new BoxCollider { Size = model.Bounds.Size, Center = model.Bounds.Center });

    /// <summary>Something loose that a hand can take.</summary>
    public static PLMGrabbable AddLoose(this SceneObject owner, Model model, float mass)
    {
        owner.AddBox(model);
        var thing = owner.AddLooseWithColliders(model, mass);
        HandSigns.AddGlow(thing);
        return thing;
    }

    /// <summary>Something loose that a hand can take, which has colliders of its own, and more pieces to come.</summary>
    public static PLMGrabbable AddLooseWithColliders(this SceneObject owner, Model model, float mass)
    {
        owner.Add(model);
        owner.Add(new Body { Mass = mass, AngularDrag = 0.5f });
        owner.Add(new ItemResetter());
        return owner.Add(new PLMGrabbable());
    }

    /// <summary>Has a thing come back to its place when it is dropped or thrown further from there than this, unless a hand soon catches it.</summary>
    public static void KeepWithin(this PLMGrabbable thing, float distance)
    {
        var resetter = thing.Object.Add(new ItemResetter { Range = distance });
        thing.Object.Add(new GrabbableHeldDisabler
        {
            grabbable = thing, secondsNotHeldToEnable = SecondsToCatch, objectsToDisable = [resetter],
        });
    }
}
