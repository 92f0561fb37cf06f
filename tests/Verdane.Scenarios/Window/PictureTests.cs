/*
 * Builds small scenes on the test shore, draws them in a real window and checks the colours of
 * single places or the number of matching pixels around them. Look draws, and SeenAt and
 * CountAround read the picture at a place in the world, so a change to the scene needs another
 * Look before it can be checked. Limits are mostly ratios or ranges, which leave room for
 * differences in shading.
 */
using System.Runtime.CompilerServices;
using static Verdane.Scenarios.TestShore;

namespace Verdane.Scenarios;

public sealed class PictureTests : WindowTest
{
    /// <summary>
    /// Red at both ends of the gradient, so that a spark can be counted by IsRed at whatever age it
    /// is seen.
    /// </summary>
    private static readonly ParticleStyle RedSparks = new()
    {
        Material = ParticleMaterials.Flat,
        Burst = 20,
        Cone = 90,
        Speed = 3,
        Colors = new Gradient((0, Color.Red), (1, Color.Red)),
    };

    [Theory]
    [InlineData(QualityLevel.Low)]
    [InlineData(QualityLevel.Medium)]
    [InlineData(QualityLevel.High)]
    public void TheShoreIsLitShadowedAndFogged(QualityLevel quality)
    {
        Display.Quality = quality;
        (Atmosphere.Current.FogStart, Atmosphere.Current.FogEnd) = (30, 45);
        Block(OnGround(-4, 0), Color.Gray, height: 3);
        // The column's top is moved four to the left. Below, red is expected at the returned point
        // and not at height 3 straight above the foot, where the top would be without the bend.
        var tip = BentColumn(OnGround(-6, 8), lean: new Vector3(-4, 3, 0));
        new SceneObject("Sparks").At(OnGround(4, 6, 1)).Add(new ParticleEmitter(RedSparks)).Play();
        new SceneObject("Sign").At(OnGround(3, -4, 1))
            .Add(new WorldText { Text = "Shore", Metres = 1.5f, FacesCamera = true, Color = Color.Red });

        // The quality is part of the name, so that one case does not overwrite the picture of
        // another.
        Png.Save(Look(frames: 10), Path.Combine(AppContext.BaseDirectory, "screenshots", $"shore-{quality}.png"));

        var meadow = SeenAt(OnGround(2, 0));
        var sea = SeenAt(new Vector3(22, 0, 8));
        Assert.True(meadow.G > meadow.R && meadow.G > meadow.B && meadow.G > 0.5f, $"The meadow is {meadow}.");
        Assert.True(sea.B > sea.R * 2, $"The sea is {sea}.");
        // Foam is pale, with both red and blue high, which tells it from the green meadow and the
        // blue sea.
        Assert.True(CountAround(new Vector3(12, 0, 2), 12, color => color.R > 0.8f && color.B > 0.8f) > 10, "The shore has no foam.");
        Assert.True(Brightness(SeenAt(OnGround(-7, 0))) < Brightness(meadow) * 0.75f, "The block casts no shadow.");
        Assert.True(Brightness(SeenAt(OnGround(-4, 0, 3))) > Brightness(SeenAt(OnGround(-4, -1, 1.5f))) * 1.2f, "The block is not shaded.");
        Assert.True(AreAlike(SeenAt(OnGround(0, 40)), Atmosphere.Current.FogColor), "The distance is not fogged.");
        Assert.True(CountAround(OnGround(4, 6, 1), 30, IsRed) > 50, "There are no particles.");
        // Too few red pixels mean that the sign is missing, and too many that more than its
        // letters is filled.
        Assert.InRange(CountAround(OnGround(3, -4, 1), 30, IsRed), 200, 1800);
        Assert.True(IsRed(SeenAt(tip)), "The skin does not follow its bone.");
        Assert.False(IsRed(SeenAt(OnGround(-6, 8, 3))), "The skin is still in its modelled pose.");
    }

    [Theory]
    [InlineData(QualityLevel.Low)]
    [InlineData(QualityLevel.High)]
    public void ALampLightsTheNightWithinItsRangeAndCone(QualityLevel quality)
    {
        Display.Quality = quality;
        Shore.Camera.Focus = new SceneObject("Player").At(OnGround(3, 3)).Transform;
        // With the sun out and little ambient light, a bright place on the ground must be lit by
        // the lamp.
        Shore.Sun.Intensity = 0;
        Atmosphere.Current.AmbientIntensity = 0.05f;
        // The lamp hangs at height 2. The ground at -2 is about 2.8 away and within the range of
        // 7, while the ground at -9 is about 9.2 away and stays dark.
        var lamp = new SceneObject("Lamp").At(OnGround(0, 0, 2)).Turned(yaw: 90, pitch: 45).Add(new PointLight { Range = 7 });
        Look();
        var dark = SeenAt(OnGround(-9, 0));
        Assert.True(Brightness(SeenAt(OnGround(-2, 0))) > Brightness(dark) * 2);

        // The lamp points right and down at 45 degrees, straight at the ground at 2. The ground at
        // -2 lies 90 degrees off that line, so the cone leaves it as dark as the place out of
        // range.
        lamp.ConeAngle = 60;
        Look();
        Assert.True(AreAlike(SeenAt(OnGround(-2, 0)), dark));
        Assert.True(Brightness(SeenAt(OnGround(2, 0))) > Brightness(dark) * 2);
    }

    [Fact]
    public void ARoofOpensOnlyWhereAndWhileItHidesTheFocus()
    {
        var player = Block(OnGround(0, 0), Color.Red, height: 1);
        Block(OnGround(0, -3, 4), Color.Blue, height: 0.2f, new Material { CutAway = true }).Object.Scaled(new Vector3(7, 1, 2));
        Look();
        // Nothing is in focus yet, so the roof stays closed and hides the player.
        Assert.False(IsRed(SeenAt(OnGround(0, 0, 1))));

        Shore.Camera.Focus = player.Transform;
        Look(frames: 10);
        Assert.True(IsRed(SeenAt(OnGround(0, 0, 1))));
        // The roof opens around the player only, and its far end stays blue.
        Assert.True(SeenAt(OnGround(6.5f, -3, 4.2f)).B > 0.8f);

        // The roof's end still hides half of the player, and then no more than an arm.
        player.Transform.Position = OnGround(9, 0);
        Look(frames: 30);
        Assert.True(SeenAt(OnGround(6.6f, -3, 4.2f)).B < 0.8f);
        player.Transform.Position = OnGround(9.3f, 0);
        Look(frames: 60);
        Assert.True(SeenAt(OnGround(6.6f, -3, 4.2f)).B > 0.8f);

        // From here on the roof no longer hides the player, so it has to close again even at the
        // edge nearest to them.
        player.Transform.Position = OnGround(0, 4);
        Look(frames: 30);
        Assert.True(SeenAt(OnGround(0, -1.3f, 4.2f)).B > 0.8f);
    }

    [Fact]
    public void WhatIsSmallOpensWholeAndStaysSoBehindItsGaps()
    {
        // One material serves all three shapes, so what opens has to be decided for each object
        // and not for the material.
        var material = new Material { CutAway = true };
        var player = Block(OnGround(0, 0), Color.Red, height: 1);
        Block(OnGround(0, -3, 4), Color.Blue, height: 0.2f, material).Object.Scaled(new Vector3(4, 1, 0.5f));
        Block(OnGround(0, -5.5f, 4), Color.Blue, height: 0.2f, material).Object.Scaled(new Vector3(5, 1, 1));
        new SceneObject("Spire").At(OnGround(8, -3)).Add(new MeshVisual(TestShapes.Column(2, 0, 5, Color.Blue), material));
        Shore.Camera.Focus = player.Transform;
        Look(frames: 30);
        // This is near the end of the strip, well away from the player. A small thing opens as a
        // whole, where the wide roof of the test before opens only in part.
        Assert.False(IsBlue(OnGround(3.7f, -3, 4.2f)));
        Assert.True(IsBlue(OnGround(0, -5.5f, 4.2f)), "The roof beside it opened too.");

        // Behind the spire, then beside its tip, and then well away from it.
        Assert.Equal([false, false, true], new[] { 9, 10.4f, 14 }.Select(right =>
        {
            // The order counts, as each place starts from what the one before left: the spire
            // opens at 9, is still open at 10.4 and has closed at 14.
            player.Transform.Position = OnGround(right, -1.8f);
            Look(frames: 60);
            return IsBlue(OnGround(8, -3, 4));
        }));

        // The meadow behind is more green than blue, so this tells a closed roof from an open one.
        bool IsBlue(Vector3 place) => SeenAt(place) is var seen && seen.B > seen.G;
    }

    [Fact]
    public void OutlinesSurroundAndMarksLieOnAMirroredBlock()
    {
        // A negative scale along one axis turns the triangles' winding round, which would show the
        // inside of the block if culling did not allow for it.
        var block = Block(OnGround(0, 0), Color.Gray).Object.Scaled(new Vector3(-2, 1, 2));
        block.Add(new Engine.Rendering.Outline { Color = Color.Blue, Width = 8 });
        new SceneObject("Mark").At(OnGround(0, 0, 1.8f)).Turned(yaw: 0, pitch: -90)
            .Add(new SurfaceMark { Material = new Material { Color = Color.Red, Blend = BlendMode.Alpha } });
        Look();

        Assert.True(IsRed(SeenAt(OnGround(0, 0, 2))));
        Assert.True(CountLine(right: 2) > 10);
        // These bounds rule out both the red of the mark and the full blue of the outline.
        Assert.True(SeenAt(OnGround(1.2f, 0, 2)) is { R: > 0.45f, B: > 0.45f and < 0.7f }, "The top is not lit grey.");

        // Seen from somebody's eyes, a friend hides the line behind them, and not the one before them.
        BentColumn(OnGround(-1.5f, -2.9f), Vector3.Up * 7);
        var behind = BentColumn(OnGround(2.6f, 1.8f), Vector3.Up * 3);
        Look();
        // The first column stands between the camera and the left edge and hides the line there.
        // The second stands behind the block, so the right line stays.
        Assert.Equal((0, true), (CountLine(right: -2), CountLine(right: 2) > 10));

        // Seen from above, it is a roof that hides it, and not a figure.
        Shore.Camera.Focus = new SceneObject("Player").At(behind).Transform;
        Look();
        Assert.True(CountLine(right: -2) > 10);
        // This block stands before the right edge only, so the right line goes and the left one
        // stays.
        Block(OnGround(2.4f, -1), Color.Gray, height: 6);
        Look();
        Assert.Equal((true, 0), (CountLine(right: -2) > 10, CountLine(right: 2)));

        int CountLine(float right) => CountAround(OnGround(right, 0, 2), 5, color => AreAlike(color, Color.Blue));
    }

    [Fact]
    public void AnIconIsUprightOnATransparentBackground()
    {
        // The camera draws this layer alone, which keeps the shore out of the icon.
        const int studioLayer = 9;
        Block(Vector3.Zero, Color.Red).Object.OnLayer(studioLayer);
        var studio = new SceneObject("Studio").At(0, 0, -5).Inactive().Add(new Camera
        {
            Layers = LayerMask.Of(studioLayer),
            Backdrop = Backdrop.Color,
            BackgroundColor = Color.Clear,
        });
        var icon = new CameraTexture(64, 64);

        studio.DrawInto(icon);

        var saved = Png.Decode(Png.Encode(icon.ReadBack()))!;
        // The block stands on the level of the camera, so it fills the upper half of the icon and
        // leaves the lower half clear. A picture that is upside down would swap the two.
        Assert.True(IsRed(saved[32, 16]) && saved[32, 16].A == 1);
        Assert.Equal(0, saved[32, 48].A);
    }

    [Fact]
    public void SignsAreSharpInACoarseWorldThatStillHidesThem()
    {
        new SceneObject("Sign").At(OnGround(0, 0, 1)).Add(new WorldText { Text = "Shore", Metres = 0.5f, FacesCamera = true, Color = Color.Red });
        Look(frames: 10);
        var reds = CountReds();

        Display.RenderScale = 0.25f;
        Look();
        // The world is drawn at a quarter of the resolution, but the letters have to cover nearly
        // the same pixels: of 1000 red ones, between 950 and 1050 must remain.
        Assert.InRange(CountReds(), reds * 0.95f, reds * 1.05f);

        Block(OnGround(0, -2), Color.Gray, height: 4);
        Look();
        Assert.Equal(0, CountReds());

        int CountReds() => CountAround(OnGround(0, 0, 1), 30, color => AreAlike(color, Color.Red));
    }

    [Fact]
    public void ACameraThatDrewATextureIsForgottenOnceItIsGone()
    {
        var gone = DrawAndDestroy();

        // Draws once more after the camera is destroyed. A reference that outlives this picture
        // keeps the camera from being collected and fails the test.
        Look();

        GC.Collect();
        Assert.False(gone.IsAlive);
    }

    [Fact]
    public void ChangesToATextureAndToGeometryReachThePicture()
    {
        // Two red texels, one above the other, with a filter that keeps them from blending once
        // they differ.
        var texture = new Texture(1, 2, [255, 0, 0, 255, 255, 0, 0, 255]) { Filter = TextureFilter.Blocky };
        var sheet = new Mesh
        {
            Positions = [OnGround(-8, 2, 1), OnGround(-4, 2, 1), OnGround(-4, -2, 1), OnGround(-8, -2, 1)],
            Uvs = [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY],
            Indices = [0, 1, 2, 0, 2, 3],
        };
        new SceneObject("Sheet").Add(new MeshVisual(sheet, new Material { Texture = texture, IsLit = false }));
        Look();

        // Turns only the second texel blue. The sheet then moves from between -8 and -4 to between
        // -2 and 2, so its old place must no longer be red. At depth 1 it shows the first quarter
        // of the texture, still red, and at depth -1 the third quarter, now blue.
        texture.Write(0, 1, 1, 1, [0, 0, 255, 255]);
        sheet.Positions = [.. sheet.Positions.Select(corner => corner + Vector3.UnitX * 6)];
        // The new positions are announced by this call, while the texture's Write needs no such
        // call.
        sheet.MarkChanged();
        Look();

        Assert.False(IsRed(SeenAt(OnGround(-6, 1, 1))));
        Assert.True(AreAlike(SeenAt(OnGround(0, 1, 1)), Color.Red));
        Assert.True(AreAlike(SeenAt(OnGround(0, -1, 1)), Color.Blue));
    }

    [Fact]
    public void TheScreenFilterAndRenderScaleCoverAResizedWindowButNoBoard()
    {
        unsafe
        {
            // SDL may resize the window later than it is asked to, so SyncWindow waits for the new
            // size before anything is drawn.
            SDL.SDL3.SDL_SetWindowSize(Window.Handle, 700, 600);
            SDL.SDL3.SDL_SyncWindow(Window.Handle);
        }

        Display.RenderScale = 0.5f;
        ScreenFilter.Current.Greyscale = 1;
        ScreenFilter.Current.Fade = Color.Red.WithAlpha(0.5f);
        var board = new SceneObject("Board").Add(new UiBoard { Height = 0.2f });
        // Puts the board one unit straight ahead of the camera, in the middle of the picture.
        board.Transform.Pose = Shore.Camera.Transform.Pose * new Pose(Vector3.Forward, Quaternion.Identity);
        var sheet = new SceneObject("Window").Add(new UiCanvas { PrefersBoard = true }).Object.Child("Sheet");
        UiRect.Of(sheet).Stretch();
        sheet.Add(new Image { Color = Color.Green });
        var picture = Look();

        Assert.Equal(new Vector2(700, 600), Display.Size);
        // A grey of g under a half red fade becomes 0.5g + 0.5 in red and 0.5g in green and blue.
        // Red therefore leads by 0.5 whatever was there before, and opposite corners show that the
        // whole window is covered.
        Assert.All([picture[0, 0], picture[699, 599]], corner => Assert.True(corner.R > corner.G + 0.45f && corner.G == corner.B));
        Assert.True(AreAlike(picture[350, 300], Color.Green), "The filter covers the board.");
    }

    /// <summary>A method of its own, so that nothing on the stack refers to the camera.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference DrawAndDestroy()
    {
        var camera = new SceneObject("Camera").Add(new Camera());
        camera.DrawInto(new CameraTexture(64, 64));
        camera.Object.DestroyNow();
        return new WeakReference(camera);
    }

    /// <summary>Gives a point on the column's top.</summary>
    private static Vector3 BentColumn(Vector3 place, Vector3 lean)
    {
        // The lean is the upper bone's offset from the foot. The mesh is modelled upright and 3
        // high, so a lean of 7 straight up stretches it.
        var root = new SceneObject("Column").At(place);
        var top = root.Child("Top").At(lean).Transform;
        root.Add(new SkinnedVisual { Mesh = TestShapes.Column(0.7f, 0.7f, 3, Color.Red), Bones = [root.Transform, top] });
        return top.Position;
    }
}
