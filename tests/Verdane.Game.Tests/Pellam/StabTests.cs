/*
 * Throws a knife at a post and checks when the blade sticks, what pulls it out and how firmly it
 * is kept in its line. Knife and Post build the pair, and Throw sets the knife down a short way in
 * front of the post and gives it its speed. The knife has no gravity, so it flies straight until
 * it hits.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public sealed class StabTests : EngineTest
{
    [Theory]
    [InlineData(0.9f, 0, false)]
    [InlineData(4, 0, true)]
    [InlineData(4, 70, false)]
    public void ABladeSticksWhenItHitsFastAndSquarely(float speed, float slant, bool sticks)
    {
        var (knife, post) = (Knife(), Post());
        Throw(knife, speed, slant);
        Run(0.5f);
        Assert.Equal((sticks, sticks), (knife.IsStabbing, post.IsStabbed));
        // The face of the post is at z = 0 and the blade is 0.2 long, so the tip's z is the depth
        // of the stab.
        if (sticks)
            Assert.InRange(knife.Tip.Position.Z, 0.005f, 0.2f);
    }

    [Fact]
    public void ABladeComesOutWhenItIsPulledHardForLongEnough()
    {
        var (knife, post) = (Knife(), Post());
        var events = new List<string>();
        knife.Stabbed.Add(args => events.Add($"in {args.Stabbable == post}"));
        post.UnStabbed.Add((blade, _) => events.Add($"out {blade == knife}"));
        Throw(knife, 6, 0);
        Run(0.5f);

        var body = knife.Require<Body>();
        // 100 newtons are too few even for a whole second, and 500 are too brief at a tenth of
        // one. Only force and time together free the blade.
        Pull(100, 1);
        Assert.True(knife.IsStabbing);
        Pull(500, 0.1f);
        Assert.True(knife.IsStabbing);
        Pull(500, 1.5f);
        Assert.Equal(["in True", "out True"], events);
        Assert.True(knife.Tip.Position.Z < 0);

        void Pull(float newtons, float seconds)
        {
            for (var until = Time.Now + seconds; Time.Now < until && knife.IsStabbing; Step())
                body.Push(Vector3.Back * newtons);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABladeTornAsideIsBackInItsLineAtOnceUnlessTheMaterialLetsItStray(bool mayStray)
    {
        var (knife, post) = (Knife(), Post());
        (post.Settings.OverrideStabberProjection, post.Settings.ProjectionMode) = (mayStray, JointProjectionMode.None);
        Throw(knife, 6, 0);
        Run(0.15f);
        knife.Transform.Position += Vector3.Right * 0.6f;
        Run(0.03f);
        Assert.Equal((true, mayStray), (knife.IsStabbing, knife.Transform.Position.X > 0.011f));
    }

    private static void Throw(PLMStabber knife, float speed, float slant)
    {
        // The slant turns the blade but not its flight, which stays straight at the post, so at 70
        // degrees the knife arrives nearly sideways.
        knife.Object.Turned(0, slant);
        knife.Object.At(0, 0, -0.3f);
        knife.Require<Body>().Velocity = Vector3.Forward * speed;
    }

    private static PLMStabbable Post()
    {
        var post = new SceneObject("Post");
        post.Add(new BoxCollider { Size = new(2, 2, 1), Center = Vector3.Forward * 0.5f });
        return post.Add(new PLMStabbable { Settings = new PLMStabbableSettings { OuterShellDamper = 60, Damper = 100 } });
    }

    private static PLMStabber Knife()
    {
        var knife = new SceneObject("Knife").At(0, 0, -2);
        knife.Add(new Body { Mass = 0.5f, HasGravity = false });
        var blade = knife.Add(new BoxCollider { Size = new(0.03f, 0.01f, 0.2f), Center = Vector3.Forward * 0.1f });
        return knife.Add(new PLMStabber
        {
            Base = knife.Child("Base").Transform, Tip = knife.Child("Tip").At(0, 0, 0.2f).Transform, StabbingColliders = [blade],
        });
    }
}
