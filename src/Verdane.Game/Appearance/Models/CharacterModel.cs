namespace Verdane.Game.Appearance;

/// <summary>One body of a character, and where the rest of the game finds its head, hands and hit boxes.</summary>
public sealed class CharacterModel : Component
{
    internal PlayerModelType playerModelType;
    [Wired] internal BoneTree avatar;
    [Wired] internal Func<Sprite> takePortrait;
    [Wired] internal Transform head;
    [Wired] internal HandData handDataRight;
    [Wired] internal HandData handDataLeft;
    [Wired] internal Transform rightHand;
    [Wired] internal Transform headHitbox;

    public PlayerModelType PlayerModelType => playerModelType;

    public BoneTree Avatar => avatar;

    /// <summary>A new picture of the body as it is dressed when the picture is first shown.</summary>
    public Sprite Icon => takePortrait();

    public Transform Head => head;

    public HandData HandDataRight => handDataRight;

    public HandData HandDataLeft => handDataLeft;

    public Transform RightHand => rightHand;

    public Transform HeadHitbox => headHitbox;

    public List<Collider> Hitboxes { get; set; } = [];
}
