namespace Verdane.Content.Templates;

/// <summary>A melee weapon that is shown, and needs a way to deal blows.</summary>
internal sealed record MeleeParts(SceneObject Root, Item Item, MeleeDesign Design, SceneObject Model, SceneObject Tip)
{
    public SoundClip[] Impacts => Design.DamageType == DamageType.Crushing ? ImpactSounds.BluntOnFlesh : ImpactSounds.BladeInFlesh;

    public SoundClip[] Swings => Design.IsHeavy ? MeleeSounds.HeavySwing : MeleeSounds.LightSwing;
}
