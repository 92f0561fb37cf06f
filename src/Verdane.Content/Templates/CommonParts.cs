namespace Verdane.Content.Templates;

/// <summary>Small parts that scenes and templates of every area add to their objects.</summary>
internal static class CommonParts
{
    /// <summary>A sphere that blocks nothing and reports what enters it.</summary>
    public static SphereCollider AddTrigger(this SceneObject owner, float radius) =>
        owner.Add(new SphereCollider { Radius = radius, IsTrigger = true });

    /// <summary>An emitter with one sound of its own.</summary>
    public static AudioEmiter AddEmitter(this SceneObject owner, SoundClip clip) =>
        owner.Add(new AudioEmiter { audioSettings = new() { AudioClip = clip } });
}
