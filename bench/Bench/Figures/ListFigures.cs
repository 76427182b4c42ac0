/*
 * Plays a journey with a crowded bag and times how the longest lists react to the player. The
 * constructor of Collector fills the bag on the server, opens one window after another through
 * Look, and leaves a time for each in Frames. Take reports these and then calls Scroll, which adds
 * a thousand characters and moves through their ranking. Look and Scroll both measure with
 * SlowestFrame, which keeps the local server running between the timed frames.
 */
using LocalServer;

/// <summary>Measures the windows with the longest lists in the running game.</summary>
static class ListFigures
{
    const int Count = 500, Names = 1000;

    public static IEnumerable<Figure> Take()
    {
        using var player = new Collector();
        foreach (var (window, slowest) in player.Frames)
            yield return new($"{window}: choosing, searching, sorting {Count} things", slowest, "ms", 4);
        yield return new($"Scrolling through a ranking of {Names} names", player.Scroll(), "ms", 4);
    }

    sealed class Collector : FieldJourney
    {
        /// <summary>
        /// Times is the number of measured tries, and as many run before them unmeasured.
        /// FramesAfter counts the frames watched in each try, the one with the action included.
        /// </summary>
        const int Times = 40, FramesAfter = 3;

        public readonly Dictionary<string, double> Frames = [];

        public Collector()
        {
            // Raised before the field is entered, so that the bag can take 500 more things.
            foreach (var (constant, value) in new[] { ("BagLimitBase", "1500"), ("BagWeightBase", "100000") })
                Set(constant, value);
            EnterField();
            Fill();
            OnServer!.Character.Level = 30;
            OnServer.ShowStatus();
            // The level is set on the server, so the client has to hear of it before windows are
            // opened.
            Until(() => Own.playerStatus.level == 30, "the level");

            // Opens the window a few times without measuring, to warm up the compiler and the caches.
            for (var i = 0; i < 3; i++)
                Look("The bag", () => ItemBagController.Create(null));
            Look("The garage", () => GarageController.Create());
            Look("What can be upgraded", () => EquipUpgradeTargetSelectWindowController.Create(isFeatureRingMode: false, null));
            Look("What can grow up", () => EvolutionTargetSelectController.Create(null));
            Look("Several to grow up", EquipBulkEvolutionEquipSelectController.Create);
            // This window shows its list only after a click, here on the add button of the second
            // material list in the page.
            Look("What several are fed", EquipBulkUpgradeSelectController.Create, page => page.GetAllBelow<EquipArousalDetailMaterialItemList>()[1].addButton);
        }

        /// <summary>
        /// Searches anew at each use and takes the last active page, so after a click it can give
        /// another page than before. It is null when none is active.
        /// </summary>
        static FrameContentViewAbstract? Page => Scenes.FindComponents<FrameContentViewAbstract>().FindLast(page => page.Object.ActiveInHierarchy);

        // Fills the bag with items that all differ, so that none of them share a row in the list.
        void Fill()
        {
            // Takes the first material of each evolution recipe that asks for a level below 10.
            // The level 9 given to the things below is then enough for all these recipes.
            var kinds = Server.Tables.clientRecipesData.values.Where(recipe => recipe.recipeType == ClientRecipesElement.RecipeType.Evolution
                && recipe.createMaterialInfos[0].item_level < 10)
                .Select(recipe => Server.Tables.itemData.Find(recipe.createMaterialInfos[0].item_no)!).ToArray();
            for (var i = 0; i < Count; i++)
                OnServer!.Bag.Add(kinds[i % kinds.Length], 1);
            // The running number becomes the experience, 0, 1, 2 and so on, so that two things of
            // the same kind still differ.
            foreach (var (no, item) in Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(item => kinds.Any(kind => kind.itemNo == item.No)).Index())
            {
                item.Level = 9;
                item.Exp = no;
                item.Arousals = 1;
                Server.Items.Save(item);
            }
        }

        void Look(string name, Func<FrameWindowController> open, Func<SceneObject, Button>? next = null)
        {
            var window = open();
            Settle();
            if (next is not null)
            {
                Click(next(Page!.Object));
                Settle();
            }
            // A trade page has two sides, and the left one is measured. Any other kind of page
            // stops the run, with the messages shown so far as a hint.
            var (list, search, order) = Page switch
            {
                ItemTradeListContentView trade => (trade.left.itemList, trade.left.searchInputField, trade.left.sortDropDown),
                ItemListContentView single => (single.itemList, single.SearchInputField, single.SortDropDown),
                _ => throw new InvalidOperationException($"{name}: no list opens. {string.Join(' ', Messages)}"),
            };
            // At least 500, because the bag may hold other things too.
            Until(() => list.displayItemUniqueNoCount >= Count, $"{Count} things in the list: {name}", seconds: 10);
            // Copies the numbers, because the search below changes what the list displays.
            var things = list.displayItemUniqueNoList.ToArray();
            // Actions receive 0 to 79. The search therefore ends on an odd number and leaves the
            // field empty, so that sorting meets the whole list again. The slowest of the three
            // counts, and a later look under the same name replaces it: of the three at the bag,
            // only the last stays.
            Frames[name] = new[]
            {
                SlowestFrame(i => list.SelectItem(things[i * 7 % things.Length], isUpdateDisplay: true)),
                SlowestFrame(i => search.Text = i % 2 == 0 ? "a" : ""),
                SlowestFrame(i => order.Value = i % order.Options.Count),
            }.Max();
            // The window has to be gone before the next one opens, or Page could still find its
            // list.
            window.Object.Destroy();
            Settle();
        }

        public double Scroll()
        {
            // Adds all the names in one transaction instead of a thousand small ones.
            Server.Database.Transact(() =>
            {
                for (var i = 0; i < Names; i++)
                    Server.Characters.Add(new() { Account = OnServer!.Character.Account, Name = $"Kite {i}" });
            });
            RankingController.Create();
            Until(() => Scenes.FindComponent<RankingContentView>()?.smartScrollController.contentCount == Names, "the names");
            var view = Scenes.FindComponent<RankingContentView>()!.smartScrollController.scrollRect;
            // Jumps by 7/40 of the height: 0, 0.175, 0.35, and after 0.875 on to 0.05. Since 7 and
            // 40 have no common divisor, the 40 measured tries visit 40 different places.
            return SlowestFrame(i => view.VerticalNormalizedPosition = i * 7 % Times / (float)Times);
        }

        /// <summary>
        /// Milliseconds of the slowest frame after an action. It is the median of many tries, because other programs may disturb some of
        /// them.
        /// </summary>
        double SlowestFrame(Action<int> action)
        {
            var times = new double[Times];
            // Tries with a negative number only warm up. The action still gets a number from 0 on.
            for (var i = -Times; i < Times; i++)
            {
                var slowest = 0.0;
                for (var frame = 0; frame < FramesAfter; frame++)
                {
                    // The server works before the clock starts, so its time is not charged to the
                    // client.
                    Serve(1 / 60.0);
                    var start = System.Diagnostics.Stopwatch.GetTimestamp();
                    // The action runs inside the first timed frame. The two frames after it catch
                    // work that the game puts off.
                    if (frame == 0)
                        action(i + Times);
                    GameLoop.Step(1 / 60.0);
                    slowest = Math.Max(slowest, System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
                if (i >= 0)
                    times[i] = slowest;
            }
            Array.Sort(times);
            return times[Times / 2];
        }
    }
}
