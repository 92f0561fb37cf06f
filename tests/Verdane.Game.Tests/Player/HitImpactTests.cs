/*
 * Checks how a hit bends an IK chain and how many characters can have their rig builder enabled
 * together. The scenes are built by hand; the second test leans on a static count that the
 * controllers share, so the order of activating, releasing and destroying bodies matters.
 */
namespace Verdane.Game.Tests.Player;

public sealed class HitImpactTests : EngineTest
{
    [Fact]
    public void ABentChainGivesWayAlongTheHitAndOneThatCannotTwistIsLeftAlone()
    {
        var root = new SceneObject("Spine");
        // The child offsets add up to a tip at (0, 0.5, 0.2), so the expected z of -0.15 is a
        // shift of 0.35 along the hit.
        var tip = root.Child("Chest").At(0, 0.3f, 0).Child("Head").At(0, 0.2f, 0.2f).Transform;
        var chain = new IkImpactForBone
        {
            chainIKConstraint = new ChainRule { Root = root.Transform, Tip = tip }, maxBoneTwist = 90, rootPositionInfluence = 0,
        };

        AssertNear(new(0, 0.5f, -0.15f), chain.Deflect(Vector3.Back, strength: 0.5f)!.Value.Position, 0.01f);
        Assert.Null(chain.Deflect(Vector3.Back, strength: 0));
        chain.maxBoneTwist = 0;
        Assert.Null(chain.Deflect(Vector3.Back, strength: 0.5f));
    }

    [Fact]
    public void OnlyAFewCharactersAreRiggedAtOnce()
    {
        var bodies = Enumerable.Range(0, 6).Select(_ => new SceneObject("Body"))
            .Select(body => body.Add(new RigBuilderController { rigBuilder = body.Add(new RigStack { Enabled = false }) })).ToList();
        var rig = new SceneObject("Rig").Add(new Rig());

        bodies.ForEach(body => body.ActivateRigInRigbuilder(rig, true));
        Assert.Equal([true, true, true, true, true, false], bodies.Select(body => body.rigBuilder.Enabled));

        bodies[0].ActivateRigInRigbuilder(rig, false);
        bodies[1].Object.Destroy();
        // Two of the five places are now free, one by deactivation and one by destruction; body 5
        // takes one, so the count is 5 - 2 + 1 = 4.
        Step();
        bodies[5].ActivateRigInRigbuilder(rig, true);
        Assert.Equal((1, 4), (bodies[5].ActivatedRigs, RigBuilderController.ActivatedRigBuilders));
    }
}
