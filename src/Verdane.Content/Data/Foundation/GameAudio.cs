/*
 * Builds the single static mixer with its tree of buses and hands it to the game's mixer and
 * button-sound controllers. Sources elsewhere play into the public buses, while Expose ties the
 * main ones to SoundType members, so that the controller finds them by type. The static fields
 * depend on each other and run from top to bottom: the mixer first, then parent buses, then their
 * children, then the groups. NewMixerController and AddButtonSounds can only run after that.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;
using SoundType = Verdane.Game.Foundation.MixerController.SoundType;

namespace Verdane.Content.Data;

/// <summary>The mixer and its buses, and the sounds of the user interface.</summary>
internal static class GameAudio
{
    /// <summary>
    /// The snapshots below mute with the controller's own lowest volume, so a muted bus never lies
    /// under the range that the controller works with.
    /// </summary>
    private const float Silent = MixerController.MinVolumeDecibels;

    public static readonly Mixer Mixer = new();
    /// <summary>
    /// The name comes from the SoundType member because Expose parses it back into that enum. A
    /// free-hand name without a matching member would make Enum.Parse throw while this class
    /// initialises.
    /// </summary>
    public static readonly MixerBus Music = Mixer.Master.AddBus(nameof(SoundType.Music));
    public static readonly MixerBus Sound = Mixer.Master.AddBus(nameof(SoundType.Sound));

    /// <summary>Weather, wind and birds, which do not reach everywhere.</summary>
    public static readonly MixerBus Outdoors = Sound.AddBus("Outdoors");

    public static readonly MixerBus NpcTalk = Mixer.Master.AddBus(nameof(SoundType.NPCTalk));
    public static readonly MixerBus VoiceChat = Mixer.Master.AddBus(nameof(SoundType.VoiceChat));
    /// <summary>
    /// A child of NpcTalk, so voices over the radio also follow the volume of NPC speech.
    /// </summary>
    public static readonly RadioBus NpcRadio = AddRadio(NpcTalk, "radio");
    /// <summary>
    /// The numbers start at 1 but the array at 0: PlayerRadios[0] is the bus "playerRadio1" and
    /// PlayerRadios[7] is "playerRadio8".
    /// </summary>
    public static readonly RadioBus[] PlayerRadios = [.. Enumerable.Range(1, 8).Select(number => AddRadio(VoiceChat, $"playerRadio{number}"))];
    public static readonly MixerBus Cutscene = Mixer.Master.AddBus(nameof(SoundType.Cutscene));

    public static readonly Template PooledSound = new("PooledSound", root => root.Add(new SoundSource()));

    /// <summary>
    /// Must stay below the buses it lists, which would still be null otherwise. Outdoors and the
    /// radio buses get no group and are reached only through their parents.
    /// </summary>
    private static readonly List<MixerController.MixerGroup> Groups =
        [.. new[] { Mixer.Master, Music, Sound, NpcTalk, VoiceChat, Cutscene }.Select(Expose)];

    /// <summary>
    /// Each call makes a new controller and new snapshots around the same mixer and the same list
    /// of groups. The cutscene snapshot silences music, sound and NPC talk but sets nothing for
    /// VoiceChat or Cutscene, so players can still talk.
    /// </summary>
    public static MixerController NewMixerController() => new()
    {
        audioMixer = Mixer,
        mixerGroups = Groups,
        audioSnapshots =
        [
            new MixerSnapshot("Default"),
            new MixerSnapshot("Cutscene").With(Music.Volume, Silent).With(Sound.Volume, Silent).With(NpcTalk.Volume, Silent),
        ],
    };

    public static void AddButtonSounds(SceneObject root)
    {
        // The controller is looked up at each click, so a later one is picked up without assigning
        // this again, and a click without one is silent.
        Ui.ClickSound = static () => ButtonSoundController.Current?.PlayClickSound(ButtonType.Normal);
        root.Add(new ButtonSoundController
        {
            buttonsAudio = root.Add(new SoundSource()),
            buttonSounds =
            [
                new(ButtonType.Normal, UiSounds.Normal), new(ButtonType.Alternative, UiSounds.Alternative),
                new(ButtonType.Buy, UiSounds.Buy), new(ButtonType.Close, UiSounds.Close),
                new(ButtonType.Special, UiSounds.Special), new(ButtonType.Switch, UiSounds.Switch),
                new(ButtonType.Dismantle, UiSounds.Dismantle), new(ButtonType.DropItem, UiSounds.DropItem),
                new(ButtonType.EquipItem, UiSounds.EquipItem), new(ButtonType.ClothesEquip, UiSounds.ClothesEquip),
                new(ButtonType.CraftGear, UiSounds.CraftGear), new(ButtonType.CraftConsumable, UiSounds.CraftConsumable),
                new(ButtonType.LearnSkill, UiSounds.LearnSkill), new(ButtonType.SetRiddle, UiSounds.SetRiddle),
                new(ButtonType.EquipWeapon, UiSounds.EquipWeapon), new(ButtonType.LevelUpWeapon, UiSounds.LevelUpWeapon),
                new(ButtonType.RankUpWeapon, UiSounds.RankUpWeapon), new(ButtonType.Hover, UiSounds.Hover),
                new(ButtonType.Eat, UiSounds.Eat), new(ButtonType.Drink, UiSounds.Drink),
            ],
            equipSounds =
            [
                new(ButtonType.EquipWeapon, [ItemType.Weapon, ItemType.Ammo]),
                new(ButtonType.SetRiddle, [ItemType.TreasureHint]),
                new(ButtonType.EquipItem, [ItemType.Usable, ItemType.Food, ItemType.FoodNotEdible, ItemType.Potion, ItemType.Improvement]),
            ],
        });
    }

    /// <summary>
    /// The filters go on the new child bus and not on the shared voices bus, so ordinary speech
    /// stays unfiltered. RadioBus keeps hold of them together with the bus.
    /// </summary>
    private static RadioBus AddRadio(MixerBus voices, string name)
    {
        var bus = voices.AddBus(name);
        return new RadioBus(bus, bus.AddHighPass(10), bus.AddBand(2600, 1.5f), bus.AddBand(200, 2));
    }

    private static MixerController.MixerGroup Expose(MixerBus bus)
    {
        // For the Music bus this parses "Music" into SoundType.Music. The master bus passes
        // through here too, so its name has to be a SoundType member as well.
        var group = new MixerController.MixerGroup(bus, Enum.Parse<SoundType>(bus.Name));
        // Registers the volume under the group's name, which is why the group is made first.
        Mixer.Name(bus.Volume, group.Name);
        return group;
    }
}
