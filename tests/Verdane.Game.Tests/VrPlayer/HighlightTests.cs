/*
 * Checks that a highlight blocked by a grab is free again after its object was switched off and
 * on.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.Tests.VrPlayer;

public class HighlightTests : EngineTest
{
    [Fact]
    public void WhatVanishedInAHandCanBeOutlinedWhenItIsUsedAgain()
    {
        var tin = new SceneObject("Tin");
        var grabbable = tin.Add(new PLMGrabbable());
        var look = tin.Add(new PointerTargetHighlighter { outline = tin.Add(new Outline()) });
        tin.Add(new GrabbableItemHighlighter { plmGrabbable = grabbable, highlight = look });
        // The event is raised directly and without a hand, so what listens here has to manage with
        // null.
        grabbable.HandGrabbed.Raise(null!, grabbable);
        Assert.True(look.IsHighlightBlocked);

        // No release is raised: being switched off while held has to lift the block by itself.
        tin.SetActive(false);
        tin.SetActive(true);
        Assert.False(look.IsHighlightBlocked);
    }
}
