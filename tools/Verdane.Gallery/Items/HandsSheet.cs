/*
 * Poses first-person hands, empty or gripping a model, and saves the pictures as contact sheets.
 * Draw picks the sheets by the studio's filters, and the helpers build a stage for each subject,
 * shoot it and destroy it. A stage left standing could show up in the next picture. The iterators
 * clear theirs only when read to the end, which the spreads in Draw ensure.
 */
using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;

namespace Verdane.Gallery;

/// <summary>The first-person hands: empty, and on everything that they can hold.</summary>
internal sealed class HandsSheet : ISheet
{
    private static readonly PLMHandPose[] Empty =
        [HandPoses.Open, HandPoses.Default, HandPoses.Hover, HandPoses.Closed, HandPoses.Pointing];

    /// <summary>Second hands, and the parts of weapons that are worked by hand.</summary>
    private static readonly (Model Model, Hold Hold)[] Parts =
    [
        (WeaponModels.AssaultRifle, Holds.ForeEnd(WeaponModels.AssaultRifle.Whole.Mark(ItemMarks.OffHand).Position)),
        (WeaponModels.PumpShotgun, Holds.ForeEnd(WeaponModels.PumpShotgun.Whole.Mark(ItemMarks.OffHand).Position)),
        (WeaponModels.FireAxe, Holds.Handle(WeaponModels.FireAxe.Whole.Mark(ItemMarks.OffHand).Position)),
        (WeaponModels.AssaultRifle.Magazine!, Holds.Magazine(WeaponModels.AssaultRifle.Magazine!)),
        (WeaponModels.Pistol.Magazine!, Holds.Magazine(WeaponModels.Pistol.Magazine!)),
        (WeaponModels.Pistol.Slide!, Holds.Slide(WeaponModels.Pistol.Slide!)),
        (WeaponModels.HuntingBow.Slide!, Holds.String(WeaponModels.HuntingBow.Whole.Mark(ItemMarks.Nock).Position)),
        (WeaponModels.HuntingRifle.Slide!, Holds.Knob(new Vector3(0.06f, 0.083f, 0.03f))),
        (AmmoModels.ShotgunShell, Holds.Knob(new Vector3(0, 0, 0.03f))),
    ];

    public string Name => "hands";

    public void Draw(Studio studio)
    {
        // Five poses from four places make 20 pictures, so four columns give each pose its own
        // row.
        if (studio.Wants("Empty"))
            studio.Save("Empty", [.. Empty.SelectMany(pose => Views(studio, pose))], columns: 4, shrink: 2);
        if (studio.Wants("Seen"))
            studio.Save("Seen", [Seen(studio, null, null), Seen(studio, FoodModels.Soda, WeaponModels.Pistol)], columns: 2);
        if (studio.Wants("Parts"))
            studio.Save("Parts", [.. Parts.SelectMany(part => Holding(studio, part.Model, 1, [part.Hold]))], columns: 6, shrink: 3);

        // Filtering comes before chunking, so sheet numbers count only wanted models: 30 of them
        // give Held 1 with 24 and Held 2 with 6.
        var things = ItemModels.All
            .Where(model => studio.Wants(model.Name) && !model.Name.StartsWith("Baked") && !model.Name.StartsWith("Burned"));
        foreach (var (sheet, models) in things.Chunk(24).Index())
        {
            var pictures = models.SelectMany(model => Holding(studio, model, TrueSizes.ScaleOf(model), []));
            // Each model yields two pictures. Six columns at a third of 1280 pixels come to about
            // 2560, as do two at full size, so small selections keep their detail.
            studio.Save($"Held {sheet + 1}", [.. pictures], columns: models.Length > 8 ? 6 : 2, shrink: models.Length > 8 ? 3 : 1);
        }
    }

    /// <summary>A hand that keeps the pose it is given.</summary>
    private static PLMPosableHand AddHand(SceneObject owner, bool isLeft)
    {
        var hand = HandTemplates.AddTo(owner, isLeft);
        // Each shot steps the engine by a frame, in which a running animator could move the
        // fingers.
        hand.Animator.Disable();
        hand.Sleeve.Tint = Tops.FieldJacket.Color;
        return hand.Hand;
    }

    /// <summary>Both hands as a player sees them in the game.</summary>
    private static Texture Seen(Studio studio, Model? left, Model? right)
    {
        var stage = new SceneObject("Stage");
        foreach (var (side, model) in new[] { (-1, left), (1, right) })
        {
            var owner = stage.Child("Hand").At(0.2f * side, -0.2f, 0.42f).Turned(-10 * side, -14);
            var hand = AddHand(owner, side < 0);
            hand.PoseFingers(HandPoses.Default);
            if (model is null)
                continue;

            var thing = owner.Child("Thing");
            var scale = TrueSizes.ScaleOf(model);
            // The scale goes on this child and into the grab points. The thing itself stays
            // unscaled, as Take places it by position and rotation alone.
            thing.Child("Model").Scaled(scale).Add(model);
            Take(thing, thing.AddGrabPoints(model, scale), hand);
        }

        var picture = studio.Shoot(Vector3.Zero, new(0, -0.12f, 1), 62);
        stage.DestroyNow();
        return picture;
    }

    /// <summary>The hand stays where it is, and the thing comes to it.</summary>
    private static void Take(SceneObject thing, SceneObject points, PLMPosableHand hand)
    {
        var point = points.GetInChildren<PLMPosableGrabPoint>(includeInactive: true)!;
        var pose = point.HandPoser!.PrimaryPose!.Pose!.GetPose(hand.Side)!;
        hand.PoseFingers(pose);
        // The point's position combined with the hand pose is where the hand belongs on the thing.
        // The inverse brings that spot to the parent's origin, where the hand must be. Without
        // rotation, a point at z 0.1 and a pose at z -0.03 give 0.07, so the thing goes to -0.07.
        thing.At((new Pose(point.Transform.LocalPosition, Quaternion.Identity) * new Pose(pose.Position, pose.Rotation)).Inverted);
    }

    /// <summary>The hand as it is where the player carries it, from the eyes and from the far side.</summary>
    private static IEnumerable<Texture> Holding(Studio studio, Model model, float scale, IEnumerable<Hold> holds)
    {
        var stage = new SceneObject("Stage");
        var thing = stage.Child("Thing");
        thing.Child("Model").Scaled(scale).Add(model);
        // Without filters both names are wanted, which gives the right hand. The filters Pistol
        // and Left together show the pistol in the left one.
        var isLeft = studio.Wants("Left") && !studio.Wants("Right");
        Take(thing, thing.AddGrabPoints(model, scale, holds), AddHand(stage.Child("Hand"), isLeft));

        var side = isLeft ? -1 : 1;
        yield return studio.Shoot(new(-0.12f * side, 0.26f, -0.42f), new(0, 0, 0.01f), 32);
        yield return studio.Shoot(new(-0.42f * side, 0.14f, 0.16f), new(0, 0, 0.01f), 32);
        stage.DestroyNow();
    }

    private static IEnumerable<Texture> Views(Studio studio, PLMHandPose pose)
    {
        var stage = new SceneObject("Stage");
        AddHand(stage.Child("Hand"), isLeft: false).Pose(pose);
        // Four places, to match the four columns of the Empty sheet.
        Vector3[] places = [new(0.3f, 0.25f, -0.1f), new(-0.35f, 0.12f, 0), new(-0.1f, 0.38f, -0.12f), new(-0.15f, 0.12f, 0.36f)];
        foreach (var from in places)
            yield return studio.Shoot(from, new(0, 0, 0.01f), 26);
        stage.DestroyNow();
    }
}
