namespace Verdane.Scenarios;

/// <summary>
/// Keeps account of what each survivor owns. That changes only while they play or shop: whoever is away, dies or travels from one place to
/// another has afterwards what they had before.
/// </summary>
internal sealed class Ledger
{
    private const int StagesTold = 8;

    private readonly PlayedGame game;
    private readonly SoakNotes notes;
    private readonly List<string> journey = [];
    private readonly Dictionary<PlayerCharacterSave, string> views = [];

    /// <summary>How much the player has got and given since the line was about to die.</summary>
    private readonly Dictionary<(PlayerCharacterSave, Holding), (int Got, int Given)> undoable = [];

    private Dictionary<PlayerCharacterSave, Dictionary<Holding, int>> accounts = [];
    private PlayerCharacterSave? player;
    private bool isOnTheWay;
    private bool isRightPlayer = true;
    private bool isCutOff;

    public Ledger(PlayedGame game, SoakNotes notes)
    {
        (this.game, this.notes) = (game, notes);
        game.FrameEnded += _ => Look();
        Stage.Unloaded += scene =>
        {
            if (IsPlaying)
                Follow($"away from the scene {scene.Name}");
        };
    }

    public bool IsInMenu =>
        Stage.ActiveScene.Name == nameof(SceneName.MainMenu)
        && !LoadingScreenController.IsLoadingScreenEnabled && !LobbyManager.Instance.IsConnectedToGame;

    private static PlayerCharacterSave Current => PlayerSaveController.CurrentPlayerSave;

    /// <summary>What screens make of the record, which should not depend on where they are opened.</summary>
    private static string View =>
        $"room for {BackpackController.Instance.BackpackCapacity} things and {GameItems.Pistol.OwnedRounds(RarityType.Common)} rounds for the pistol";

    private bool IsPlaying =>
        game.IsOnIsland && LobbyManager.Instance.IsConnectedToGame && PlayerIdentity.LocalPlayerInstance.OrNull() is { Health.IsAlive: true };

    /// <summary>Notes where the player goes or what befalls them, to be told with whatever it costs.</summary>
    public void Follow(string stage) => journey.Add(stage);

    /// <summary>The line is about to die, and what the player takes or drops from now on may be undone.</summary>
    public void ExpectUndoing() => isCutOff = true;

    /// <summary>Sees what has changed, as it also does at the end of every frame.</summary>
    public void Look()
    {
        if (!IsPlaying && !IsInMenu)
        {
            isOnTheWay = true;
            if (PlayerIdentity.LocalPlayerInstance.Exists())
                NotePay();
            return;
        }

        var before = accounts;
        var hasArrived = isOnTheWay || Current != player;
        accounts = UserSaveManager.CurrentUserSave.SlotsInUse.SelectMany(slot => slot.PlayerCharacters)
            .Where(record => record.RecivedStartingItems).ToDictionary(record => record, Holding.In);
        foreach (var (record, held) in accounts)
        {
            if (!before.TryGetValue(record, out var former))
                continue;
            if (hasArrived || record != Current)
                Compare(record, former, held);
            if (record == Current)
                CheckDues(former, held);
        }

        // In the menu a survivor can be deleted.
        foreach (var record in before.Keys.Where(record => isOnTheWay && !record.IsPvp && !accounts.ContainsKey(record)))
            Add(Finding.Vanished, record, "is gone");

        CheckPlayer();
        if (hasArrived)
            CheckViews();
        (player, isOnTheWay) = (Current, false);
        if (IsInMenu)
        {
            isCutOff = false;
            undoable.Clear();
        }

        if (isCutOff)
        {
            views.Remove(Current);
            NoteChanges(before);
        }
        else
        {
            views[Current] = View;
        }
    }

    /// <summary>
    /// What burns or ticks on after its player's death still kills, and pays. So does what falls while the player, whose line is given up, is
    /// still there.
    /// </summary>
    private void NotePay()
    {
        if (!accounts.TryGetValue(Current, out var account))
            return;

        foreach (var (holding, amount) in Holding.In(Current))
        {
            if (holding.IsPay)
                account[holding] = Math.Max(account[holding], amount);
        }
    }

    private void NoteChanges(Dictionary<PlayerCharacterSave, Dictionary<Holding, int>> before)
    {
        if (!before.TryGetValue(Current, out var former) || !accounts.TryGetValue(Current, out var held))
            return;

        foreach (var holding in former.Keys.Union(held.Keys))
        {
            var change = held.GetValueOrDefault(holding) - former.GetValueOrDefault(holding);
            var (got, given) = undoable.GetValueOrDefault((Current, holding));
            undoable[(Current, holding)] = (got + Math.Max(change, 0), given - Math.Min(change, 0));
        }
    }

    private void Compare(PlayerCharacterSave record, Dictionary<Holding, int> former, Dictionary<Holding, int> held)
    {
        List<string> losses = [], gains = [];
        foreach (var holding in former.Keys.Union(held.Keys))
        {
            var (now, last) = (held.GetValueOrDefault(holding), former.GetValueOrDefault(holding));
            var (got, given) = undoable.GetValueOrDefault((record, holding));
            var change = now - Math.Clamp(now, last - got, last + given);

            // The bite that death interrupts has been eaten, the last shot fired, and the menu gives whoever has lost their knife a new one.
            if (change < 0 && !(record == Current && change == -1 && holding.CanBeInUse))
                losses.Add($"{-change} {holding}");
            else if (change > 0 && (record != Current || (holding.IsGoods && holding.Id != GameItems.Knife.Id)))
                gains.Add($"{change} {holding}");
        }

        if (losses.Count > 0)
            Add(Finding.Vanished, record, $"lost {string.Join(", ", losses)}");

        // The day's gift can still be claimed while the menu is left.
        if (gains.Count > 0 && (record != Current || held[Holding.DailyGifts] == former[Holding.DailyGifts]))
            Add(record == Current ? Finding.Doubled : Finding.Misplaced, record, $"gained {string.Join(", ", gains)}");
    }

    /// <summary>What a change of the record brings with it, wherever it happens.</summary>
    private void CheckDues(Dictionary<Holding, int> former, Dictionary<Holding, int> held)
    {
        if (held[Holding.Levels] > former[Holding.Levels] && held[Holding.Gems] <= former[Holding.Gems])
            Add(Finding.Vanished, Current, "got no gift for a new level");

        foreach (var slot in Current.EquipmentSlots.Where(slot => slot.data < 0))
        {
            var last = GameItems.Catalogue.GetItem(PlayerSaveController.GetIdFromPreviousItemInSlot(slot.identificator));
            if (last is not null && PlayerSaveController.HasUsableItem(last.Id, last.Rarity)
                && !PlayerSaveController.GetAllItemsWithId(last.Id).Exists(owned => PlayerSaveController.IsItemInEquipmentSlot(owned.Pointer))
                && !former.Any(entry => entry.Key.IsItem(last.Id) && entry.Value > 0))
            {
                Add(Finding.Vanished, Current, $"has {last.AssetName} again, but not in its slot");
            }
        }
    }

    private void CheckPlayer()
    {
        var isPvp = IsPlaying && RelayNetworkConnection.Runner is { IsSolo: false, RoomInfo: { } room } && new RoomSettings(room.Properties).IsPvp;
        if (Current.IsPvp != isPvp && isRightPlayer)
            Add(Finding.Misplaced, Current, $"is played {(isPvp ? "in a PVP room" : IsInMenu ? "in the menu" : "on an island")}");
        isRightPlayer = Current.IsPvp == isPvp;
    }

    private void CheckViews()
    {
        if (views.TryGetValue(Current, out var former) && former != View)
            Add(Finding.Misplaced, Current, $"had {former}, and now has {View}");
        if (Stage.Find<DailyQuestContainerController>(includeInactive: true)?.notificationNode.Count > Current.DailyQuests.Count)
            Add(Finding.Misplaced, Current, "is told of daily quests that are another's");
        foreach (var errand in GenericQuestsController.Current.OrNull()?.CurrentQuests ?? [])
        {
            if (errand.GenericQuest is GenericDeliveryQuest delivery && errand.Progress != delivery.GetProgress(errand.TargetId))
                Add(Finding.Misplaced, Current, $"owns {delivery.GetProgress(errand.TargetId)} of what an errand counts {errand.Progress} of");
        }
    }

    private void Add(Finding kind, PlayerCharacterSave record, string what)
    {
        var slot = Array.FindIndex(UserSaveManager.CurrentUserSave.SaveSlots, slot => slot?.PlayerCharacters.Contains(record) == true);
        notes.Add(kind, $"The {record.SaveType} survivor {slot + 1} {what}", $": {string.Join(", ", journey.TakeLast(StagesTold))}.");
    }
}
