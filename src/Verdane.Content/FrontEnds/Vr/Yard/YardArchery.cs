/*
 * Turns a rack and a loose object, both already placed by the caller, into a bow on a peg that
 * shoots arrows made from the Arrow template. Add dresses the rack, makes the bow something to
 * hold and share, then strings it and gives the string's nock to the arrow loader. The string and
 * the arrow's socket part carry the same type name, which is what pairs them. For friends,
 * SharedArrows gets a mere picture of an arrow.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>A bow to learn on, with arrows that stick in anything but iron.</summary>
internal static class YardArchery
{
    /// <summary>
    /// As a share of the arrow's length, so 0.5 is halfway between notch and tip.
    /// </summary>
    private const float FrontGrip = 0.5f;

    /// <summary>
    /// The arrow falls back on these because it may stab anything. It stands above Arrow, as static
    /// fields are set from top to bottom.
    /// </summary>
    private static readonly PLMStabbableSettings Target = new() { AssetName = "ArrowTarget", RequiredVelocity = 6, UnlockForce = 15 };

    private static readonly Model Rack = new("Yard bow rack", m =>
    {
        m.Block(0.12f, 2.45f, 0.12f, Palette.Wood, 0.015f).Shade().At(0, -0.1f, 0).Solid();
        m.Block(0.5f, 0.05f, 0.1f, Palette.WoodDark).Copy().Turn(y: 90);
        // The pin ends at height 1.4, where Add puts the peg; the two have to move together.
        m.Limb(new(0, 1.36f, 0.05f), new(0, 1.4f, 0.17f), 0.014f, 0.012f, Palette.WoodLight);
        m.Box(0.62f, 0.2f, 0.04f, Palette.WoodDark, 0.012f).At(0, 2.24f, 0.07f);
        m.Text("BOW", 0.13f, Palette.Cream).At(0, 2.24f, 0.092f);
    });

    private static readonly Template Arrow = new("YardArrow", root =>
    {
        var model = AmmoModels.SlimArrow;
        // The arrow runs forward from its origin, where the notch is, so the model's greatest z is
        // both its length and the place of its tip.
        var (end, tip) = (model.Bounds.Max.Z, root.Child("Tip").At(0, 0, model.Bounds.Max.Z));
        root.OnLayer(LayerType.Item).Add(model);
        var point = root.Add(new SphereCollider { Radius = 0.015f, Center = Vector3.Forward * (end - 0.01f) });
        // Covers the shaft from 0 to nine tenths of its length and leaves the front to the small
        // ball, the only collider that stabs. On an arrow of 0.7 the box would end at 0.63 and the
        // ball would reach from 0.675 to 0.705.
        root.Add(new BoxCollider { Size = new(0.02f, 0.02f, end * 0.9f), Center = Vector3.Forward * (end * 0.45f) });
        root.Add(new Body
        {
            Mass = 0.05f, IsContinuous = true, IsInterpolated = true, AngularDrag = 4, Drag = 0.02f, PassesThrough = CollisionLayers.Creatures,
        });
        root.AddGrabPoints(model, 1, Holds.Knob(Vector3.Forward * 0.02f));
        root.Add(new PLMStringSocketable { SocketType = nameof(YardArchery) });
        var whole = root.Add(new PLMGrabbable { HoldType = PLMHoldType.OneHand, RequireLineOfSight = false });
        HandSigns.AddGlow(whole);
        root.Add(new PLMArrow { Notch = root.Child("Notch").Transform });
        root.Add(new PLMStabber
        {
            Base = root.Transform, Tip = tip.Transform, StabbingColliders = [point], StabAnything = true, FallbackSettings = Target,
        }).Stabbed.Wire(() => SFXPlayer.Current?.PlaySFX(Rng.Pick(BowSounds.ArrowHit), tip.Transform.Position));

        // Where a hand takes it off the bow again.
        var front = root.Child("Front").At(0, 0, end * FrontGrip);
        front.Add(new SphereCollider { Radius = 0.04f, IsTrigger = true });
        // Starts out disabled, so that a loose arrow is held by its own grab points.
        front.Add(new PLMArrowPassthrough { Arrow = whole, ForceGrabbable = false, RequireLineOfSight = false, Enabled = false });
    });

    public static void Add(SceneObject rack, SceneObject bow)
    {
        var weapon = WeaponModels.HuntingBow;
        rack.AddSolid(Rack);
        bow.Name = weapon.Whole.Name;
        var shown = bow.Child("Model");
        shown.Add(weapon.Body);
        var slide = shown.Child("String");
        slide.Add(weapon.Slide!);
        bow.Add(new BoxCollider { Size = HeldBows.GripSize });
        bow.Add(new Body { Mass = 0.8f, AngularDrag = 0.5f });
        bow.Add(new ItemResetter());
        bow.AddGrabPoints(weapon.Whole);
        var grip = bow.Add(new PLMGrabbable { HoldType = PLMHoldType.OneHand, TwoHandJointSettings = HandSettings.OneOfTwo });
        HandSigns.AddGlow(grip, weapon.Body);
        grip.ShareWithFriends();
        YardRacks.AddPeg(rack.Child("Peg").At(0, 1.4f, 0.15f).Turned(90), grip);

        var bowString = HeldBows.AddString(
            bow, weapon.Whole.Mark(ItemMarks.Nock).Position, slide,
            new PLMPhysicsBow { StringClip = BowSounds.Creak[0], ReleasedSFX = [.. BowSounds.Release] },
            nameof(YardArchery));
        // Needs the nock that AddString has just made, so the string comes first.
        var loader = bow.Add(new PLMArrowLoader { NockGrabbable = bowString.NockGrabbable, ArrowPrefab = Arrow });
        // Only a model, with no collider or body, and hidden until SharedArrows shows it.
        var shownArrow = bow.Child("Friend's arrow").Inactive();
        shownArrow.Add(AmmoModels.SlimArrow);
        bow.Add(new SharedArrows { loader = loader, shownArrow = shownArrow.Transform });
    }
}
