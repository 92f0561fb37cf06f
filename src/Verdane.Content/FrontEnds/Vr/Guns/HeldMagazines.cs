/*
 * Builds the loose objects that a hand carries to a gun: model, colliders, body, grab points and
 * ammo count, tied together by a PLMMagazineController. Box wraps Add in a template that is made
 * once and then reused.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The magazines, clips and rounds that hands put into guns. Each hangs from its own origin.</summary>
internal static class HeldMagazines
{
    private const float SecondsOnGround = 6;

    /// <summary>
    /// The weapon is part of the key because Add writes it into the socket type, so one model used
    /// for two weapons needs two templates.
    /// </summary>
    private static readonly Dictionary<(Model, WeaponTypes), Template> Boxes = [];

    /// <summary>A magazine that goes into the gun as a whole.</summary>
    public static Template Box(Model model, WeaponTypes weapon) =>
        Boxes.GetOrMake((model, weapon), () => new(model.Name, root => Add(root, model, weapon, Holds.Magazine(model))));

    public static PLMMagazineController Add(SceneObject root, Model model, WeaponTypes weapon, Hold hold)
    {
        root.OnLayer(LayerType.Item);
        root.Add(model);
        var solid = root.AddBox(model);
        // Half the diagonal makes the sphere reach every corner of the bounds: a size of 0.03 by
        // 0.12 by 0.04 has a diagonal of 0.13 and a radius of 0.065. It starts disabled and goes
        // to the controller as a grab trigger.
        var touch = root.Add(new SphereCollider
        {
            Center = model.Bounds.Center, Radius = model.Bounds.Size.Length() / 2, IsTrigger = true, Enabled = false,
        });
        root.AddGrabPoints(model, holds: hold);
        var body = root.Add(new Body { Mass = 0.15f, AngularDrag = 0.5f, IsInterpolated = true, PassesThrough = CollisionLayers.Creatures });
        var grabbable = root.Add(new PLMGrabbable { ForceGrabbable = false, RequireLineOfSight = false });
        var ammo = root.Add(new PLMAmmo { EmptyDestroyTimer = SecondsOnGround, DestroyIfEmpty = false });
        root.Add(new SLAmmoSocketable { SocketType = weapon });
        root.Add(new MagazinePouchAttachmentPoint
        {
            magazineRoot = root.Transform, attachmentPoint = root.Child("Foot").At(0, model.Bounds.Min.Y, 0).Transform,
        });
        return root.Add(new PLMMagazineController
        {
            magazine = ammo, rigidbody = body, grabbable = grabbable, contents = root.Transform,
            colliders = [solid], grabTriggers = [touch],
            MagazineSnapPoint = root.Child("Top").At(0, model.Bounds.Max.Y, 0).Transform,
            HighlightElement = GunDraft.Blinking(root),
        });
    }
}
