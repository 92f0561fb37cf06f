namespace Verdane.Content.Scenes;

/// <summary>A faint lamp that goes with the player, so that they and whatever is upon them stand out from the ground at night.</summary>
internal static class NightSight
{
    public static PointLight Add(SceneDraft scene)
    {
        var follower = scene.Child("Night sight");
        follower.Add(new KeepAtLocalPlayer());
        return follower.Child("Lamp").At(0, 3.6f, -1.4f)
            .Add(new PointLight { Color = Color.Hex(0xFFE6C4), Range = 9.5f, Intensity = 0.7f, Enabled = false });
    }
}
