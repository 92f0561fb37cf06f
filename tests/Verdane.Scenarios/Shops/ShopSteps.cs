/*
 * Drives the shops of a running game through extension members on PlayedGame, so that a scenario
 * can write game.Pay or game.TryOn. Give, RaiseLevelTo and StockMerchant change the game's data
 * directly, while the other steps click, press or scroll and wait for the screen to follow. TryOn
 * needs the tailor's window open, which VisitStall sees to, and the view it returns holds the
 * label and button that Pay takes. Nothing is stored here: each step reads the game's singletons
 * and stage afresh.
 */
namespace Verdane.Scenarios;

/// <summary>Getting to the shops and about their lists.</summary>
internal static class ShopSteps
{
    extension(PlayedGame game)
    {
        public BackpackController Backpack => BackpackController.Instance;

        public void Give(params (Item Item, int Amount)[] goods)
        {
            foreach (var (item, amount) in goods)
                game.Backpack.AddItem(item, amount, RewardModifiers.IgnoreLimit);
        }

        public int CountOf(Item item) => game.Backpack.GetAmountOfItem(item.Id);

        public void RaiseLevelTo(int level)
        {
            // The level is read again after each grant, so the loop ends only when the game has
            // really raised it. A level already reached grants nothing.
            while (game.Character.Level < level)
                PlayerSaveController.AddFlatExperience(LevelFunction.GetExpForLevel(game.Character.Level + 1));
        }

        /// <summary>Clicks a button, which must take exactly the gold that the label shows.</summary>
        public async Task Pay(Label price, Button button)
        {
            // Worked out before the click, because buying changes the balance: 5000 gold and a
            // label of 1200 must leave exactly 3800.
            var left = game.Character.CurrencyBasic - price.Number();
            await game.Click(button);
            Assert.Equal(left, game.Character.CurrencyBasic);
        }

        /// <summary>Arranges for the merchant to offer only this until the stock is drawn anew.</summary>
        public async Task StockMerchant(float secondsToRestock, params List<AmountToAsset<Item>> wares)
        {
            PlayerSaveController.SetMerchantItems(MerchantShopLocation.Camp, wares);
            // Back-dates the last restock so that only the wanted part of the cooldown is left:
            // with a cooldown of 3600 and 10 asked for, the stamp lies 3590 before the current
            // timestamp.
            game.Character.MerchantLastRestockTime =
                await CloudDatabase.Instance.GetTimestamp() - (long)(PlayerBalance.Merchant.merchantRefreshCooldown - secondsToRestock);
        }

        public async Task VisitStall(InteractableWindowType type)
        {
            var merchant = Stage.FindAll<NpcInteractionsController>().First(person => person.uiWindowDisplayer?.windowType == type);
            await game.TeleportBeside(merchant.Transform.Position);
            await game.Until(() => merchant.IsPlayerNearby && !NPCTalkController.IsAnyNPCTalking);
            await game.Press(Key.F);

            // A merchant with nothing else to say opens the stall at once.
            await game.Until(() => IsOpen() || ScreenSearch.Matches("Npc_Action_Trade").Count > 0);
            if (!IsOpen())
                await game.Click("Npc_Action_Trade");
            await game.Until(IsOpen);

            bool IsOpen() => UIWindowsController.Instance.IsWindowActive(type);
        }

        /// <summary>Clicks a garment at the tailor's, under the tab of its kind.</summary>
        public async Task<OutfitView> TryOn(Garment garment)
        {
            var (shop, outfit) = (Stage.Find<OutfitsShopView>()!, OutfitOf(garment));
            // With no tab selected the left side is null, which differs from the garment's type,
            // so the tab is clicked then too.
            if (((OutfitCategory?)shop.categoriesController.Selected)?.type != outfit.type)
                await game.Click($"{outfit.type}");
            await game.Pick(shop.itemList, outfit.GetIcon());
            return shop.outfitView;
        }

        public async Task OpenMenuPage(MenuViewType page)
        {
            if (!MainMenuManager.Instance.IsMenuShown)
                await game.Press(Key.Escape);
            await game.Until(() => MainMenuManager.Instance.IsMenuShown);
            await game.Click(Stage.Find<MenuNavigationController>()!.navigationButtons.Find(tab => tab.identificator == page)!.data);
            await game.Until(() => MainMenuManager.Instance.CurrentView == page);
        }

        /// <summary>Clicks the cell of a list that shows this picture.</summary>
        public async Task Pick(RecyclingList list, Sprite? picture)
        {
            Component? Find() => list.Cells.OfType<Component>()
                .FirstOrDefault(cell => cell.Object.GetAllInChildren<Image>().Exists(image => image.Sprite == picture));

            await game.Frames(2);
            // Starts from one end of the list, so that up to 20 notches in a single direction can
            // pass over the cells.
            if (Find() is null)
                list.Fraction = 1;
            for (var notch = 0; notch < 20 && Find() is null; notch++)
            {
                await game.PointAt(list.Rect.ToScreen(new Vector2(0.5f)));
                Inputs.Mouse.Scroll(-Vector2.UnitY);
                await game.Frames(2);
            }

            // A picture that never turned up stops the step here, before the lookup below relies
            // on a cell being found.
            await game.Until(() => Find() is not null);
            await game.Click(Find()!.GetInChildren<Control>()!);
        }
    }

    public static Outfit OutfitOf(Garment garment) => Outfits.Catalogues.GetCurrentOutfitList().GetOutfit(Wardrobe.IdOf(garment))!;

    public static int Number(this Label label) => int.Parse(label.Text, System.Globalization.CultureInfo.InvariantCulture);
}
