/*
 * Builds the story's people as shared static objects, each with a name, an icon, a quest site and
 * a pair of social clips, and with a shop, a side activity or a greeting where the person has one.
 * Home and Stall make the sites, so the helper that is called decides what kind of anchor a person
 * stands at. The chapters pass these objects to Talk, Deliver, Cue and Then, which take the talk
 * step and the spoken lines from them.
 */
using static Verdane.Content.Clips.SocialClips;

namespace Verdane.Content.Data;

/// <summary>The twelve people of the story.</summary>
public static class Islanders
{
    public static readonly Islander Riley =
        new(NPCName.Riley, People.Riley, 195, Icons.Flag, Home(Places.Camp, "Riley"), [HandsOnHips, LookingOut])
        {
            Greeting = Saluting,
        };

    public static readonly Islander Camila = new(NPCName.Camila, People.Camila, 215, Icons.Medkit, Stall("Goods"), [Texting, Attentive])
    {
        Shop = InteractableWindowType.MerchantShop,
        Greeting = Beckoning,
    };

    public static readonly Islander Jack = new(NPCName.Jack, People.Jack, 92, Icons.Pistol, Stall("Weapons"), [HandsOnHips, Yawning])
    {
        Shop = InteractableWindowType.WeaponShop,
        Greeting = Saluting,
    };

    public static readonly Islander Mike = new(NPCName.Mike, People.Mike, 85, Icons.Shirt, Stall("Clothing"), [LookingOut, HandsOnHips])
    {
        Shop = InteractableWindowType.OutfitsShop,
        SideActivity = SideActivityType.Climbing,
        Greeting = Beckoning,
    };

    /// <summary>
    /// Antonio opens the same kind of shop window as Camila but stands at a person's anchor in the
    /// town, because Stall would place him in the camp.
    /// </summary>
    public static readonly Islander Antonio =
        new(NPCName.Antonio, People.Antonio, 118, Icons.Cart, Home(Places.Town, "Antonio"), [Arguing, HandsOnHips])
        {
            Shop = InteractableWindowType.MerchantShop,
            Greeting = Beckoning,
        };

    public static readonly Islander Madison =
        new(NPCName.Madison, People.Madison, 230, Icons.Battery, Home(Places.Town, "Madison"), [HandsOnHips, Texting])
        {
            SideActivity = SideActivityType.ShortCircuitSwitchboard,
            Greeting = Bowing,
        };

    public static readonly Islander Max = new(NPCName.Max, People.Max, 160, Icons.Signal, Home(Places.FuelStop, "Max"), [Dancing, Texting])
    {
        SideActivity = SideActivityType.TreasureHunt,
    };

    public static readonly Islander Nathan =
        new(NPCName.Nathan, People.Nathan, 104, Icons.Fish, Home(Places.Lake, "Nathan"), [LookingOut, Yawning])
        {
            Greeting = Bowing,
        };

    public static readonly Islander FatherJoe =
        new(NPCName.FatherJoe, People.FatherJoe, 126, Icons.Book, Home(Places.Graveyard, "FatherJoe"), [Attentive, LookingOut])
        {
            Greeting = Bowing,
        };

    /// <summary>
    /// The field is called Stranger, while the NPC name and the anchor name are both Survivor.
    /// </summary>
    public static readonly Islander Stranger =
        new(NPCName.Survivor, People.Stranger, 134, Icons.Person, Home(Places.Shore, "Survivor"), [LookingOut, Attentive]);

    public static readonly Islander Christie =
        new(NPCName.Christie, People.Christie, 178, Icons.Search, Home(Places.Wreck, "Christie"), [HandsOnHips, LookingOut])
        {
            SideActivity = SideActivityType.MetalDetector,
        };

    public static readonly Islander Bill = new(NPCName.Bill, People.Bill, 98, Icons.Leaf, Home(Places.Farm, "Bill"), [Yawning, HandsOnHips])
    {
        SideActivity = SideActivityType.DestroyingNests,
        Greeting = Saluting,
    };

    /// <summary>
    /// Static fields are filled from top to bottom, so this list must stay below the people: one
    /// declared further down would be stored here as null.
    /// </summary>
    public static readonly IReadOnlyList<Islander> All =
        [Riley, Camila, Jack, Antonio, Madison, Max, Mike, Nathan, FatherJoe, Stranger, Christie, Bill];

    private static QuestSite Home(Place place, string name) => new(place, AnchorKind.Person, name);

    /// <summary>
    /// The stalls share the camp and the merchant kind, so the name alone tells "Goods", "Weapons"
    /// and "Clothing" apart.
    /// </summary>
    private static QuestSite Stall(string name) => new(Places.Camp, AnchorKind.Merchant, name);
}
