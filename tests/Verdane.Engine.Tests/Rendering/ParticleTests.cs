/*
 * Checks how particles are emitted, moved, sized and removed. Some tests play emitters through
 * simulated time and count what is left; the sizing tests skip the simulation and hand one
 * particle to ParticleShapes, reading its size from the axis lengths of the resulting matrix.
 * Shelters, clear views and the main camera are placed in the stage as ordinary components, and
 * the particle code has to take them into account without being handed them.
 */
namespace Verdane.Engine.Tests.Rendering;

public class ParticleTests : EngineTest
{
    [Theory]
    [InlineData(10)]
    [InlineData(240)]
    public void TheRateDoesNotDependOnTheFrameRate(float fps)
    {
        // 25 a second for 2 seconds makes 50, and a life of 9 outlasts the 3 seconds run, so the
        // count is the number emitted. One may be missing through rounding at frame borders.
        var emitter = new SceneObject("Smoke").Add(new ParticleEmitter(new ParticleStyle { Rate = 25, Duration = 2, Life = 9 }));
        emitter.Play();
        Run(3, fps);
        Assert.InRange(emitter.ParticleCount, 49, 50);
    }

    [Fact]
    public void AnEffectPlaysUntilItsLastLayerHasDied()
    {
        var flash = new SceneObject("Blast").Add(new ParticleEmitter(new ParticleStyle { Burst = 1, Life = 0.1f }));
        flash.Object.Child("Smoke").Add(new ParticleEmitter(new ParticleStyle { Burst = 5, Life = 2 }));
        flash.Play();
        Run(1);
        // The flash's own particle died after 0.1 seconds, but the child's smoke lives for 2, so
        // the effect as a whole still plays. At 2.2 seconds both are gone.
        Assert.Equal((0, true), (flash.ParticleCount, flash.IsPlaying));
        Run(1.2f);
        Assert.False(flash.IsPlaying);
    }

    [Fact]
    public void SmokeGoesWithTheWind()
    {
        // The second component of the wind blows along Z: 2 * 1.5 drift over 2 seconds carries the
        // smoke 6 units, as its own speed is zero.
        Atmosphere.Current.Wind = new Vector2(0, 2);
        var smoke = new SceneObject("Smoke").Add(new ParticleEmitter(new ParticleStyle { Burst = 1, Speed = 0, Life = 9, Drift = 1.5f }));
        smoke.Play();
        Run(2);
        Assert.Equal(6, smoke.Bounds.Max.Z, 1.5f);
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(5, false)]
    public void SmokeBeforeTheFaceLeavesAView(float distance, bool isSmaller)
    {
        var style = new ParticleStyle();
        var smoke = new SceneObject("Smoke").Add(new ParticleEmitter(style));
        var shapes = new ParticleShapes(style, Pose.Identity, new SceneObject("Eye").Transform);
        // The eye stands at the origin, so the puff's Z is its distance from it.
        var puff = new Particle { Position = Vector3.UnitZ * distance, SpinAxis = Vector3.UnitY, Color = Color.White, Size = 1, Life = 1 };
        var width = shapes.Of(puff, smoke).ToWorld.X.Length();
        Assert.Equal(isSmaller, width < style.SizeOverLife.Evaluate(0) - 0.01f);
    }

    [Theory]
    [InlineData(0, 0.5f, BlendMode.Opaque, 0)]
    [InlineData(0.86f, 0.95f, BlendMode.Opaque, 0.1f)]
    [InlineData(1, 0.5f, BlendMode.Opaque, 0.15f)]
    [InlineData(0, 2, BlendMode.Opaque, 0.15f)]
    [InlineData(0, 0.5f, BlendMode.Alpha, 0.15f)]
    public void SolidSmokeShrinksAwayFromBeforeWhatIsRead(float aside, float ahead, BlendMode blend, float width)
    {
        // The board reaches 0.8 to either side at a distance of 1. A puff straight before it
        // vanishes, one at 0.86 is just past the edge and shrinks in part, and one far aside or
        // behind the board keeps its 0.15. Blended smoke keeps its size even in front.
        new SceneObject("Board").At(0, 0, 1).Add(new ClearView { Size = new(1.6f, 0.9f) });
        var style = new ParticleStyle { Material = new Material { Blend = blend } };
        var smoke = new SceneObject("Smoke").Add(new ParticleEmitter(style));
        var shapes = new ParticleShapes(style, Pose.Identity, new SceneObject("Eye").Transform);
        var puff = new Particle { Position = new(aside, 0, ahead), SpinAxis = Vector3.UnitY, Color = Color.White, Size = 0.15f, Life = 1 };
        Assert.Equal(width, shapes.Of(puff, smoke).ToWorld.Y.Length(), 0.001f);
    }

    [Fact]
    public void RainStaysOutOfRooms()
    {
        // The room spans 2 to 4 on X and ends at a height of 3, so only the first emitter is above
        // it.
        new SceneObject("House").At(3, 0, 0).Add(new Shelter { Room = new Bounds(new(-1, 0, -1), new(1, 3, 1)) });
        var style = new ParticleStyle { Burst = 20, Direction = -Vector3.UnitY, Cone = 0, Speed = 4, Life = 2, StaysOutdoors = true };
        var overRoof = new SceneObject("Rain").At(3, 5, 0).Add(new ParticleEmitter(style));
        var besideIt = new SceneObject("Rain").At(0, 5, 0).Add(new ParticleEmitter(style));
        overRoof.Play();
        besideIt.Play();
        // At speed 4 the drops fall from 5 to about 3.4, still above the roof; by 0.7 seconds they
        // are near 2.2, inside the room, and removed.
        Run(0.4f);
        Assert.Equal((20, 20), (overRoof.ParticleCount, besideIt.ParticleCount));
        Run(0.3f);
        Assert.Equal((0, 20), (overRoof.ParticleCount, besideIt.ParticleCount));
    }

    [Theory]
    [InlineData(false, 20)]
    [InlineData(true, 0)]
    public void RainIsNotSeenBeforeARoomThatTheCameraLooksInto(bool isLookedInto, int drops)
    {
        var eye = new SceneObject("Eye") { Tag = Camera.MainTag }.At(0, 12, -8);
        eye.Add(new Camera());
        var room = new Bounds(new(-2, 0, -2), new(2, 3, 2));
        new SceneObject("House").Add(new Shelter { Room = room, IsLookedInto = isLookedInto });
        var style = new ParticleStyle { Burst = 20, Direction = -Vector3.UnitY, Cone = 0, Speed = 1, Life = 2, StaysOutdoors = true };
        // This lies halfway between the eye at (0, 12, -8) and (0, 2, 0) inside the room, so the
        // drops cross the view into it. Six units aside, the same line misses the room.
        var before = new SceneObject("Rain").At(0, 7, -4).Add(new ParticleEmitter(style));
        var aside = new SceneObject("Rain").At(6, 7, -4).Add(new ParticleEmitter(style));
        before.Play();
        aside.Play();
        Run(0.2f);
        Assert.Equal((drops, 20), (before.ParticleCount, aside.ParticleCount));
    }
}
