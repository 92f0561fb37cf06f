/*
 * Sets up sockets that hold the yard's blades, tins, guns, magazines and other things, and hangs a
 * lantern from a hinge. Each kind of place first gets a filter that decides what it accepts, by
 * tag, by name or by the very object, and then whatever shows a hovering hand its answer.
 * AddSocket comes after these, because it gathers the hover signs already present. Most methods
 * also set the thing's StartingSocket, so that it begins in its place.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Places that take what is let go of there, and give it back to the next hand.</summary>
internal static class YardRacks
{
    /// <summary>
    /// These numbers are both the index of a name in Kinds and the bit that TagOf sets, so each
    /// kind needs a number of its own.
    /// </summary>
    private const int Blade = 0;
    private const int Tin = 1;

    /// <summary>
    /// One table for both sides: the tags on things and the tags in filters refer to this same
    /// object.
    /// </summary>
    private static readonly PLMSocketableTags Kinds = new() { AssetName = "YardKinds", [Blade] = "Blade", [Tin] = "Tin" };

    private static readonly Material Refusing = new() { Name = "Refusing", Overlay = Palette.Red, OverlayAmount = 0.5f };

    private static readonly Model Cradle = new("Yard cradle", m =>
    {
        m.Block(0.03f, 0.04f, 0.08f, Palette.Leather, 0.008f).At(0.07f, 0, 0);
        m.Block(0.03f, 0.04f, 0.08f, Palette.Leather, 0.008f).At(-0.09f, 0, 0);
    });

    /// <summary>Hangs from its mouth.</summary>
    private static readonly Model Sheath = new("Yard holster", m =>
    {
        // Joins two rectangles, the narrower one 0.15 below the wider mouth at y 0. Mouth lists
        // the corners in the same order for both, so that the sides don't twist.
        m.Loft(Palette.Leather, Mouth(0.022f, 0.045f, -0.15f), Mouth(0.028f, 0.065f, 0));
        m.Box(0.062f, 0.014f, 0.136f, Palette.Leather.Tone(0.75f), 0.004f).At(0, -0.006f, 0);
        m.Box(0.012f, 0.1f, 0.05f, Palette.Leather.Tone(0.85f), 0.004f).At(-0.03f, 0.02f, 0);

        static Vector3[] Mouth(float x, float z, float y) => [new(x, y, z), new(x, y, -z), new(-x, y, -z), new(-x, y, z)];
    });

    private static readonly Model Spot = new("Yard tin spot", m => m.Torus(0.045f, 0.004f, Palette.Orange, 16, 4));

    /// <summary>A cradle for a blade, which lies in it at first. The big one takes no other, and the small one all but that.</summary>
    public static void AddCradle(PLMStabber blade, PLMGrabbable machete)
    {
        var thing = blade.Require<PLMGrabbable>();
        blade.Object.Add(new PLMTagSocketable { Tags = TagOf(Blade) });
        // A sibling of the blade, so it stays behind when the blade is taken. The blade needs a
        // parent for this.
        var cradle = blade.Object.Parent!.Child($"{blade.Object.Name} cradle");
        // Taking over the blade's pose makes the blade rest just where it was laid out.
        cradle.Transform.Pose = blade.Transform.Pose;
        cradle.Add(new NetObject());
        // The leather sits on a child with its own shift and roll, so it can be fitted to the
        // blade without turning the socket.
        var shown = cradle.Child("Shown").At(-0.045f, 0, 0).Turned(0, roll: -90);
        shown.Add(Cradle);
        cradle.Add(new PLMTagSocketFilter { Tags = TagOf(Blade) });
        // All cradles ask for the blade tag. On top of that, the machete's cradle admits that one
        // object alone, and every other cradle shuts it out, so smaller blades may swap places
        // among themselves.
        if (thing == machete)
            cradle.Add(new PLMGrabbableSocketFilter { ValidGrabbables = [machete] });
        else
            cradle.Add(new PLMGrabbableSocketExcluder { Excluded = [machete] });
        cradle.Add(new PLMSocketHoverMaterial { Target = shown.Transform, ValidMaterial = HandSigns.Glow, InvalidMaterial = Refusing });
        thing.StartingSocket = AddSocket(cradle, reach: 0.15f);
    }

    /// <summary>A peg for one thing, which hangs there at first.</summary>
    public static void AddPeg(SceneObject peg, PLMGrabbable thing)
    {
        // A plain socketable without tags is enough, since the peg's filter goes by the object
        // itself.
        thing.Object.Add(new PLMSocketable());
        peg.Add(new NetObject());
        peg.Add(new PLMGrabbableSocketFilter { ValidGrabbables = [thing] });
        thing.StartingSocket = AddSocket(peg, reach: 0.2f);
    }

    /// <summary>A holster for one gun, which is drawn small enough to sit in it.</summary>
    public static void AddHolster(SceneObject place, PLMGrabbable gun)
    {
        gun.Object.Add(new PLMSocketable());
        place.Add(new NetObject());
        place.Add(Sheath);
        // The socket has a child of its own, pitched by 90 degrees, so that the gun points down
        // while the sheath on the parent stays as it is.
        var well = place.Child("Well").At(0, 0.035f, 0).Turned(0, pitch: 90);
        well.Add(new PLMGrabbableSocketFilter { ValidGrabbables = [gun] });
        // Sits on the well, where AddSocket looks for it, but colours the whole holster.
        well.Add(new PLMSocketHoverMaterial { Target = place.Transform, ValidMaterial = HandSigns.Glow, InvalidMaterial = Refusing });
        // AddSocket turns scaling off; the next line turns it on again for this socket, so that
        // the gun shrinks to fit.
        var socket = AddSocket(well, reach: 0.12f);
        (socket.ScaleGrabbable, socket.Size) = (true, 0.21f);
    }

    /// <summary>Room in a drawer for a magazine, which slides along with it.</summary>
    public static void AddSlot(SceneObject slot, PLMGrabbable magazine)
    {
        // Compares with the magazine's name at this moment, so the magazine has to be named first.
        // YardGuns.Magazine gives name and socket type the same value.
        slot.Add(new PLMStringSocketFilter { SocketType = magazine.Object.Name });
        magazine.StartingSocket = AddSocket(slot, reach: 0.05f);
    }

    /// <summary>
    /// Without this tag the spots of AddTinShelf refuse a thing.
    /// </summary>
    public static void MakeTin(PLMGrabbable thing) => thing.Object.Add(new PLMTagSocketable { Tags = TagOf(Tin) });

    /// <summary>A shelf where tins find their places by themselves.</summary>
    public static PLMSocket[] AddTinShelf(SceneObject shelf, int places)
    {
        // Returns the sockets in order from -X to +X, for the caller to fill or watch. With 0
        // places the array is empty.
        shelf.Add(new NetObject());
        var container = shelf.Add(new PLMSocketContainer());
        var sockets = new PLMSocket[places];
        for (var place = 0; place < places; place++)
        {
            // Spaces the spots 0.2 apart around the shelf's middle: 5 places lie at -0.4, -0.2, 0,
            // 0.2 and 0.4. Dividing by 2f keeps the half step that an even number of places needs.
            var spot = shelf.Child("Spot").At((place - (places - 1) / 2f) * 0.2f, 0.004f, 0);
            var ring = spot.Child("Ring");
            ring.Add(Spot);
            spot.Add(new PLMTagSocketFilter { Tags = TagOf(Tin) });
            // Only the ring grows under a hovering tin; the socket on its parent keeps its size.
            spot.Add(new PLMSocketHoverScale { Target = ring.Transform, Scale = new(1.3f) });
            // With a reach of 0.08 and spots 0.2 apart, neighbouring spheres don't overlap.
            sockets[place] = AddSocket(spot, reach: 0.08f);
        }

        var air = shelf.Child("Air").At(0, 0.15f, 0);
        // Covers the length of the shelf and the 0.3 above it, so a tin let go anywhere in there
        // can be passed to the container's sockets.
        air.Add(new BoxCollider { Size = new(places * 0.2f, 0.3f, 0.3f), IsTrigger = true });
        air.Add(new PLMSocketContainerGrabber { SocketContainer = container });
        return sockets;
    }

    /// <summary>A lantern that swings below the roof until somebody takes it down, and goes on shining in the hand.</summary>
    public static void HangLantern(SceneObject lantern)
    {
        var model = CampProps.Lantern;
        lantern.Name = model.Name;
        var thing = lantern.AddLoose(model, 0.6f);
        thing.ShareWithFriends();
        lantern.AddGrabPoints(model);
        lantern.Child("Light").At(0, 0.15f, 0).Add(new PointLight { Color = Palette.Lamplight, Range = 6, Intensity = 0.8f });
        // Hinged at the top of the model and turning about Z, it swings along X. The hinge is
        // handed over together with the grabbable, so that a grab can undo it.
        lantern.Add(new OnGrabDeconnector
        {
            grabbable = thing,
            joint = lantern.Add(new HingeJoint { Anchor = Vector3.Up * model.Bounds.Max.Y, Axis = Vector3.UnitZ, Drive = new(0, 0.05f) }),
        });
    }

    /// <summary>
    /// Turns a place into a socket that takes things within the given reach. Filters and hover
    /// signs belong on the same object before this call.
    /// </summary>
    private static PLMSocket AddSocket(SceneObject place, float reach)
    {
        // Sees only the signs on the place itself at this moment; one added later would not be in
        // the list. With none the array is empty, and the place simply gives no sign.
        var signs = place.GetAll<PLMSocketHoverAction>().ToArray();
        place.Add(new SharedSocket());
        place.Layer = LayersConverter.GetLayerNr(LayerType.Item);
        place.Add(new SphereCollider { Radius = reach, IsTrigger = true });
        return place.Add(new PLMSocket
        {
            ScaleGrabbable = false, HoverActions = signs, HandGrabActions = signs,
            AudioGrabbedFallback = PropSounds.Detent, AudioReleasedFallback = PropSounds.Detent,
        });
    }

    /// <summary>
    /// Turns a kind into a mask with one bit set: Blade gives 1, Tin gives 2.
    /// </summary>
    private static PLMSocketableTag TagOf(int kind) => new() { Tags = Kinds, Mask = 1 << kind };
}
