/*
 * Plays interface sounds through one source, on a singleton that asks to be kept across scene
 * loads. Callers name a kind of button and PlayClickSound finds its clip in buttonSounds.
 * PlayEquipSound first turns an item type into such a kind through equipSounds, then takes the
 * same path.
 */
namespace Verdane.Game.UI;

/// <summary>The sounds of the user interface.</summary>
public sealed class ButtonSoundController : SceneSingleton<ButtonSoundController>
{
    [Wired] internal SoundSource buttonsAudio;
    internal List<ButtonSounds> buttonSounds = [];
    internal List<ButtonSoundByItemType> equipSounds = [];

    public enum ButtonType
    {
        Normal = 1,
        Alternative = 2,
        Buy = 3,
        Close = 4,
        Special = 5,
        Switch = 6,
        Dismantle = 7,
        DropItem = 8,
        EquipItem = 9,
        ClothesEquip = 10,
        CraftGear = 11,
        CraftConsumable = 12,
        LearnSkill = 13,
        SetRiddle = 14,
        EquipWeapon = 15,
        LevelUpWeapon = 16,
        RankUpWeapon = 17,
        Hover = 18,
        Eat = 19,
        Drink = 20,
    }

    protected override bool DontDestroySingletonOnLoad => true;

    public void Play(SoundClip? clip) => buttonsAudio.PlayOnce(clip);

    public void PlayClickSound(ButtonType buttonType)
    {
        // The loop does not stop at a match, so a kind listed twice plays both clips, and one not
        // listed is silent.
        foreach (var sound in buttonSounds)
        {
            if (sound.Type == buttonType)
                Play(sound.Clip);
        }
    }

    public void PlayEquipSound(ItemType itemType)
    {
        // The first entry that holds the type wins; a type in no entry plays nothing.
        if (equipSounds.Find(entry => entry.ItemTypes.Contains(itemType)) is { } sound)
            PlayClickSound(sound.ButtonSoundType);
    }

    public sealed record ButtonSounds(ButtonType Type, SoundClip Clip);

    public sealed record ButtonSoundByItemType(ButtonType ButtonSoundType, List<ItemType> ItemTypes);
}
