namespace Verdane.Game.Pellam;

public sealed class PLMTagSocketFilter : PLMSocketFilter
{
    public PLMSocketableTag Tags { get; init; } = new();

    /// <summary>One common tag is enough. Otherwise a thing needs all of the filter's.</summary>
    public bool Any { get; set; } = true;

    public override bool IsValid(PLMSocketable socketable)
    {
        if (socketable is not PLMTagSocketable { Tags: { Tags: not null } tags } || tags.Tags != Tags.Tags)
            return false;
        var shared = tags.Mask & Tags.Mask;
        return Any ? shared != 0 : shared == Tags.Mask;
    }
}
